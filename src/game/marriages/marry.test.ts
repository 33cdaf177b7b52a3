import { beforeEach, expect, it, vi } from "vitest";
import { messagesTo, setApp } from "../../core/trial";
import { proto } from "../../net/proto";
import { onlineText } from "../../ui/players/onlineText";
import { MarryCtrl } from "./MarryCtrl";
import { MarrySort, MarryUtils } from "./MarryUtils";
import { sidesOf } from "./MarryVo";

const [BOY, GIRL] = [1, 2];
const ME = "100001";

let ctrl: MarryCtrl;
const tip = vi.fn();
const panel = { isShowing: true, extraParams: [{ index: 1 }], hide: vi.fn() };

const child = (fields: Partial<proto.pupil> = {}) => Object.assign(new proto.pupil(), fields);
const entry = (index: number, fields: Partial<proto.pupil> = {}) => ({ index, ps: child(fields) });
const couple = (fig: number, time: number) =>
  Object.assign(new proto.pupilMarriage(), { fig, p1: child({ time }), p2: child() });
const bring = messagesTo(() => ctrl);

beforeEach(() => {
  ctrl = new MarryCtrl();
  tip.mockClear();
  panel.hide.mockClear();
  setApp({
    ControllerMgr: { getCtr: () => ctrl },
    TimerMgr: { timeIn: (ms: number) => 1000 + ms },
    TipsMgr: { ScaleTips: tip },
    ViewMgr: { viewClzObj: () => panel, closePanel: vi.fn(), openPanel: vi.fn() },
    roleData: { id: ME },
  });
});

it("separates children who can marry from those who stay single, and counts a couple once", () => {
  const ups = [
    entry(1),
    entry(2, { single: 1, moneySpeed: 7 }),
    entry(3, { single: 5 }),
    { index: 4, ps: undefined },
  ];
  bring("SCPuilUnmarriage", { ups: ups as never, marriage_list: [couple(10, 1)] });
  const { unMarryList, singleList } = ctrl.model;
  expect([unMarryList, singleList].map((list) => list.map(({ index }) => index))).toEqual([[1], [2]]);
  expect([MarryUtils.getPupilNum(), MarryUtils.getMarryPupilNum(), MarryUtils.getPupilMoney()]).toEqual([
    3, 2, 17,
  ]);
});

it("orders couples by what they earn or by their wedding; equals keep their order", () => {
  const [a, b, c] = [couple(5, 1), couple(9, 1), couple(7, 8)];
  bring("SCPuilUnmarriage", { marriage_list: [a, b, c] });
  expect([...MarryUtils.getMarryList(MarrySort.power)]).toEqual([b, c, a]);
  expect([...MarryUtils.getMarryList(MarrySort.time)]).toEqual([c, b, a]);
});

it.each([
  ["made", 1, "聯姻成功!"],
  ["withdrawn", 0, "取消成功!"],
  ["in another state", 4, undefined],
])("a proposal that is %s changes the child, and closes the panel that shows it", (_, state, says) => {
  bring("SCPuilUnmarriage", { ups: [entry(1, { pupilName: "a" }), entry(2)] as never });
  bring("SCProposalTo", { resultCode: 1, index: 1, p: child({ state, time: 500 }) });
  expect(ctrl.model.unMarryList[0]).toMatchObject({ endMs: 1500, pupil: { pupilName: "a", state } });
  bring("SCProposalTo", { resultCode: 1, index: 2, p: child({ state: 4 }) });
  expect([tip.mock.calls.flat()[0], panel.hide.mock.calls.length]).toEqual([says, 1]);
});

it("only free children of the other sex can answer a proposal", () => {
  const ups = [
    entry(1, { sex: GIRL }),
    entry(2, { sex: BOY }),
    entry(3, { sex: GIRL, state: 1 }),
    entry(4, { sex: GIRL, state: 4 }),
  ];
  bring("SCPuilUnmarriage", { ups: ups as never });
  expect(MarryUtils.getUnMarryListBySex(GIRL).map(({ index }) => index)).toEqual([1]);
});

it("finds the player's own child in a couple", () => {
  const [own, other] = [child({ roleId: ME }), child({ roleId: "9" })];
  const sides = [
    { p1: own, p2: other },
    { p1: other, p2: own },
  ].map((two) => sidesOf(two as proto.pupilMarriage));
  expect(sides).toEqual([
    [own, other],
    [own, other],
  ]);
});

it("tells since when a family is away", () => {
  const now = 10_000_000;
  const ago = [0, 59, 60, 3599, 24 * 3600, 25 * 3600].map((s) => onlineText(s && (now - s) * 1000, now));
  expect(ago).toEqual(["在線", "剛剛", "1分鐘前", "59分鐘前", "24小時前", "1天前"]);
});
