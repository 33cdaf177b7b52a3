import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { addClasses } from "../../core/registry/classes";
import { surround } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { CItem, CMerchants, CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { createObject } from "../../platform/kit/Packages";
import { BagGridItem } from "../../ui/items/BagGridItem";
import { BagUtils } from "../../ui/items/BagUtils";
import { SliderComp } from "../../ui/widgets/SliderComp";
import { useScreens } from "../../ui/widgets/trial";
import { placeBooths } from "./hallLayout";
import { MarketCtrl } from "./MarketCtrl";
import { MarketDetailItem } from "./MarketDetailItem";
import { MarketProjectDetailData } from "./MarketProjectDetailData";
import { MarketSignView } from "./MarketSignView";

const OWN = "1";
const CONTRACT = 3011;
const project = {
  id: 4,
  project_name: "絲路商隊",
  type: 4,
  cost: `[[${CONTRACT},2]]`,
} as unknown as CMerchants;
let ctrl: MarketCtrl;
let owned = 0;
let happened: string[];

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens("Market");
  addClasses({ MarketDetailItem, SliderComp, BagGridItem });
  bindComponents();
  CMerchants.hash.put(4, project as never, true);
  CItem.hash.put(CONTRACT, { id: CONTRACT, itemName: "合約書" } as never, true);
  CPublic.hash.put(129, { id: 129, value: "1800" } as never, true);
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => owned);
  happened = surround({
    roleData: { id: OWN },
  });
  ctrl = new MarketCtrl();
  vi.spyOn(App.ControllerMgr, "getCtr").mockReturnValue(ctrl as never);
});
beforeEach(() => {
  happened.length = 0;
  ctrl.model.projectIdList = [];
});

const detail = (...holders: string[]) =>
  new MarketProjectDetailData(
    Object.assign(new proto.SCProjectDetail(), {
      ...{ projcetId: "p", baseProjectId: 4 },
      joinerList: holders.map((roleId, i) =>
        Object.assign(new proto.JoinerData(), {
          seat: i + 1,
          simpleRole: Object.assign(new proto.SimpleRoleData(), { roleId }),
        }),
      ),
    }),
  );

it.each<[who: string, holders: string[], elsewhere: string[], invites: number[]]>([
  ["the founder alone", ["7"], [], [2]],
  ["everybody", ["7", "8", "9", "10", "11"], [], []],
  ["some, and the player works elsewhere", ["7", "8"], ["q"], []],
  ["the player as well", ["7", "8", OWN], [], []],
])("only players without a seat can take the next free one: %s", (_, holders, elsewhere, invites) => {
  ctrl.model.projectIdList = elsewhere;
  const seats = [1, 2, 3, 4, 5].map((seat) => {
    const cell = createObject("ui://Market/MarketDetailItem") as MarketDetailItem;
    cell.setData(detail(...holders), seat);
    if (!holders[seat - 1]) cell.emit("tap", {} as never);
    return cell.parts.group_join.visible ? seat : 0;
  });
  expect(seats.filter(Boolean)).toEqual(invites);
  expect(happened).toEqual(invites.map((seat) => `CSChallenge p,${seat}`));
});

it.each([
  [7, 5, "5/5", "150分鐘", true],
  [3, 5, "3/3", "90分鐘", true],
  [0, 5, "1/1", "30分鐘", false],
])("with %i contracts, of which one project may use %i", (count, maxItemUse, shown, time, mayChoose) => {
  owned = count;
  ctrl.model.contractCntData = Object.assign(new proto.SCMaxContractCount(), { maxItemUse });
  const view = MarketSignView.make();
  view.extraParams = [project];
  view.addEvent();
  view.initData();
  const { sliderComp, txt_time } = view.parts;
  const { slider, btn_left, btn_right, title } = sliderComp.parts;
  expect([title.text, txt_time.text]).toEqual([shown, `項目時長：[color=#dd6b31]${time}[/color]`]);
  expect([slider.touchable, btn_left.enabled, btn_right.enabled]).toEqual([mayChoose, mayChoose, false]);
  view.removeAllNotice();
});

it.each([
  [1000, false],
  [1334, true],
  [1624, true],
])("both booths stand between eave and foot of a screen %i high", (height, passers) => {
  const sizes = [
    { height: 407, spare: 68 },
    { height: 449, spare: 75 },
  ] as const;
  const { far, near, hasPassers } = placeBooths(height, sizes);
  expect(far.top).toBeGreaterThanOrEqual(96);
  expect(near.top).toBeGreaterThanOrEqual(far.top + far.height);
  expect(near.top + near.height).toBeLessThanOrEqual(height - 182);
  expect(hasPassers).toBe(passers);
});
