import { beforeEach, expect, it, vi } from "vitest";
import { setApp } from "../../core/trial";
import { CActivity, CNewspaper } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { KingBulletinCtrl } from "./KingBulletinCtrl";
import { KingBulletinUtil, PageKind } from "./KingBulletinUtil";

const news = vi.hoisted((): (() => void)[] => []);
vi.mock("../../ui/guide/atLeisure", () => ({ atLeisure: (tell: () => void) => news.push(tell) }));

const [GDP, GOLD, UNKNOWN] = [506, 502, 9];

let ctrl: KingBulletinCtrl;
let panels: string[];

beforeEach(() => {
  CActivity.hash.put(GDP, { id: GDP, type: 21 } as never);
  CActivity.hash.put(GOLD, { id: GOLD, type: 17 } as never);
  for (const [id, type, activity, time] of [
    [11, 1, 0, 1],
    [12, 3, GDP, 1],
    [13, 3, GOLD, 1],
    [14, 2, UNKNOWN, 1],
    [15, 4, 0, 1],
    [16, 2, 0, 2],
  ])
    CNewspaper.hash.put(id as number, { id, type, activity, time, group: 1 } as never);
  panels = [];
  ctrl = new KingBulletinCtrl();
  setApp({
    ControllerMgr: { getCtr: () => ctrl },
    ViewMgr: {
      announcements: { newest: () => (panels[0] ? [panels[0]] : null) },
      bringPanel: (name: string, params: unknown[] | null) =>
        panels.push([name, ...(params ?? [])].join(" ")),
      closePanel: (name: string) => panels.push(`close ${name}`),
    },
  });
  vi.spyOn(console, "warn").mockImplementation(() => {});
});

const entry = (limitRankType: number, ...names: string[]) => ({
  ...{ limitRankType, group: 1, time: 1 },
  simpleRole: names.map((name) => ({ name })),
});
const publish = (mark: number, ...newspaper: object[]) =>
  ctrl.handleMsg(NetMsg.SCNewspaper, { mark, reward: 0, newspaper });
/** Calls what waits until the player is at leisure. */
const rest = () => {
  for (const tell of news.splice(0)) tell();
};

it("an edition has pages for its races, which are read one after the other", () => {
  publish(0, entry(21, "甲", "乙"));
  publish(0, entry(21, "甲", "乙"));
  rest();
  const { model } = ctrl;
  expect([panels, model.idAry]).toEqual([["KingBulletinMainView 11"], [11, 12, 15]]);
  expect(model.getRankDataAry(12).map(({ name }) => name)).toEqual(["甲", "乙"]);
  expect(KingBulletinUtil.openNextPanel(11)).toEqual([12, PageKind.players]);
  expect(KingBulletinUtil.openNextPanel(12)).toEqual([15, PageKind.gift]);
  expect([KingBulletinUtil.openNextPanel(15), model.idAry]).toEqual([undefined, []]);
});

it("an edition that was read before it could be announced isn't announced any more", () => {
  publish(0, entry(21, "甲"));
  ctrl.model.isNews = false;
  rest();
  expect(panels).toEqual([]);
});

it("an edition that was asked for opens no panel, and an empty one closes the newspaper", () => {
  publish(1, entry(21, "甲"), entry(17, "乙"));
  expect([panels, ctrl.model.idAry]).toEqual([[], [11, 12, 13, 15]]);
  publish(1);
  expect(panels).toEqual(["close KingBulletinMainView", "KingBulletinEmptyPanel"]);
  expect(ctrl.model.kingAry).toHaveLength(2);
});

it.each([
  [[], false],
  [[entry(21, "甲")], true],
  [[entry(21, "甲"), entry(17)], false],
  [[entry(21, "甲"), entry(17, "乙"), entry(16)], true],
])("tells whether there are players to report", (entries, isSo) => {
  if (entries.length) publish(1, ...entries);
  expect(ctrl.model.isHavePlayerInRank).toBe(isSo);
});
