import { beforeAll, expect, it, vi } from "vitest";
import { setApp } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { CAdorning, CIdentitySkin } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { RedPointCtrl } from "../../ui/badge/RedPointCtrl";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { isUsable } from "./decorations";
import { Novelty, seen } from "./profile";
import { offerOf } from "./wardrobe";

beforeAll(() => startTrial({}, []));

it.each([
  ["a dress of a later grade", 3, { title: "錦袍", canWear: false, grade: 5, next: null }],
  ["a fashion to unlock", 101, { title: "踏月0級", canWear: false, next: { id: 101 } }],
  ["an owned one", 10201, { title: "流金1級", canWear: true, isWorn: true, next: { id: 10202 } }],
  ["one at its best", 10302, { title: "聽雪2級", canWear: true, isWorn: false, next: null }],
])("offers %s", (_, id, offer) => {
  const put = (skinId: number, skin_group: number, skinName: string, type: number, lv = 0) =>
    CIdentitySkin.hash.put(
      skinId,
      { id: skinId, skin_group, skinName, type, lv, condition: "[[1,5]]" } as never,
      true,
    );
  put(3, 3, "錦袍", 1);
  put(101, 101, "踏月", 3, 1);
  put(10201, 102, "流金", 2, 1);
  put(10302, 103, "聽雪", 2, 2);
  const next = { id: 10202 } as never;
  const role = {
    lvl: 4,
    curSkinId: 10201,
    identitySkinList: [],
    fashionSkinList: [10201, 10302],
    allSkinVoDict: { 102: { 2: next } },
  };
  const row = CIdentitySkin.take(id) as CIdentitySkin;
  expect(offerOf(role, row)).toMatchObject(offer);
});

const now = Date.now();

it.each([
  ["a frame for ever", 501, { 501: 0 }, true],
  ["one whose time is over", 501, { 501: now - 9 }, false],
  ["one with time left", 501, { 501: now + 60_000 }, true],
  ["another's", 501, {}, false],
  ["the own face", 1, {}, true],
])("knows whether %s can be worn", (_, id, owned, canWear) => {
  CAdorning.hash.put(1, { id: 1, type: 1, sub_type: 0 } as never, true);
  CAdorning.hash.put(501, { id: 501, type: 2, sub_type: 1 } as never, true);
  const adorningDict = Object.fromEntries(
    Object.entries(owned).map(([tId, validityTime]) => [tId, { validityTime }]),
  );
  setApp({
    roleData: { adorningDict, canWear: (row: CAdorning) => row.id in owned },
  });
  expect(isUsable(CAdorning.take(id) as CAdorning)).toBe(canWear);
});

it("asks what is still new after a look at something new", () => {
  const ctrl = new RedPointCtrl();
  const sendMsg = vi.fn();
  setApp({ NetManager: { sendMsg } });
  vi.spyOn(RedPointUtil, "Ctrl", "get").mockReturnValue(ctrl);
  ctrl.model.updateRedPoint([{ module: EsystemType.IdentyUpLv, subModule: [31] }]);
  for (const skin of [3, 4]) seen(Novelty.skin, skin);
  const { CSClearRedDot, CSCheckModuleRedDot } = NetMsg;
  expect(sendMsg.mock.calls.map(([id]) => id)).toEqual([CSClearRedDot, CSCheckModuleRedDot, CSClearRedDot]);
});
