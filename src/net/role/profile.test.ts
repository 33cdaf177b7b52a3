import { beforeAll, expect, it } from "vitest";
import { setApp } from "../../core/trial";
import { CAdorning, CIdentityGrade, CIdentitySkin, CItem, CSystemOpen } from "../../data/tables";
import { RoleProfile } from "./RoleProfile";
import { RoleUtils } from "./RoleUtils";

class Role extends RoleProfile {
  fashionSkinList: number[] = [];
  adorningIdArr: number[] = [];
}

const role = new Role();
const put = (table: { hash: { put(id: number, row: never): void } }, rows: object[]) => {
  for (const [i, row] of rows.entries()) table.hash.put(i + 1, { id: i + 1, ...row } as never);
};

const grade = { talk_limit: 0, talk_recovery: 0, train_limit: 0, train_basic: "[5,0]", merchants_add: 0 };

beforeAll(() => {
  CItem.hash.put(5, { id: 5, Icon: 55 } as never);
  put(CIdentityGrade, [
    { ...grade, reward2: "[5,10]", merchants_add: 500, talk_limit: 3 },
    {
      ...grade,
      reward2: "[5,10]",
      merchants_add: 750,
      talk_limit: 3,
      train_basic: "[5,8]",
      talk_recovery: 60,
    },
  ]);
  put(CIdentitySkin, [
    { type: 3, skin_group: 9 },
    { type: 1, skin_group: 1 },
    { type: 3, skin_group: 7 },
    { type: 3, skin_group: 7 },
    { type: 3, skin_group: 9 },
  ]);
  put(CSystemOpen, [
    { id_display: "1", condition: "[[1,5]]", systemName: "mine" },
    { id_display: "0", condition: "[[1,5]]", systemName: "hidden" },
    { id_display: "1", condition: "", systemName: "always" },
  ]);
  put(CAdorning, [
    { type: 1, sub_type: 0, condition: "[]", painting: "player" },
    { type: 1, sub_type: 0, condition: "[]" },
    { type: 1, sub_type: 1, condition: "[[1,2001]]" },
    { type: 1, sub_type: 1, condition: "[[1,2002]]" },
    { type: 3, sub_type: 2, condition: "[]", adorning_name: "Lord", painting: "a", painting2: "b" },
    { type: 3, sub_type: 2, condition: "[]" },
  ]);
  setApp({
    ServantUtil: { getSetvantInfo: (id: number) => (id === 2002 ? { isAct: true } : null) },
  });
});

it("tells what a grade brings, and marks what is better than before", () => {
  const icon = "resource/assets/image/itemIcon/55.png";
  const plain = (text: string) => `[color=#EFF3E4]${text}[/color]`;
  const old = (text: string) => `[color=#CFBC9A]${text}[/color]`;
  const better = (text: string) => `[color=#32A758]${text}[/color]`;
  expect(role.getRolePreviewInfo(1)).toEqual([
    [1, "每日獎勵：", icon, plain("10")],
    [2, "貴族約會上限：", plain("3")],
    [6, "集市立項加成：", plain("+5%")],
  ]);
  expect(role.getRolePreviewInfo2(2)).toEqual([
    [1, "每日獎勵：", icon, old("10"), old("10")],
    [2, "贵族談心上限：", old("3"), old("3")],
    [3, "贵族談心恢復：", old("0秒"), better("60秒")],
    [5, "后裔基礎培養：", icon, old("+0"), old("+8")],
    [6, "集市立項加成：", old("+5%"), better("+7.5%")],
  ]);
});

it("shows one skin of each fashion, the owned ones first", () => {
  const ids = () => role.fashionSkinVoArr.map(({ id }) => id);
  expect(ids()).toEqual([1, 3]);
  role.fashionSkinList = [4];
  expect(ids()).toEqual([4, 1]);
});

it("names what opens at a level", () => {
  expect([role.getUnlockInfo(5), role.getUnlockInfo(6)]).toEqual([["mine"], []]);
});

it("groups adornments, those that can be worn first and the others as in the table", () => {
  const ids = (type: number) => role.getDecorateCfg(type).map((group) => group.map(({ id }) => id));
  role.adorningIdArr = [6];
  expect(ids(1)).toEqual([
    [1, 2],
    [4, 3],
  ]);
  expect(ids(3)).toEqual([[6, 5]]);
});

it.each([
  ["Lord", "title", 5],
  ["【title】", "title", -1],
  ["", "", -1],
])("calls a player %j", (text, title, effectTitle) => {
  expect(RoleUtils.getTitleByPlayerInfo({ title, effectTitle })).toBe(text);
});
