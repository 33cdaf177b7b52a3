import { beforeEach, describe, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { TimerMgr } from "../../core/time/TimerMgr";
import { setApp, surround } from "../../core/trial";
import { CTask } from "../../data/tables";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { withoutMarkup } from "../../platform/text/markup";
import { TaskEnum } from "../tasks/TaskEnum";
import { gridRows } from "./homePage";
import { MainCtrl } from "./MainCtrl";
import { openAndNext } from "./MainLeftInManorView";
import { runTime } from "./MainMarqueeView";
import { timeAway } from "./MainOfflinePanel";
import { MainSpeedDetailData } from "./MainSpeedDetailData";
import { MarqueeMgr } from "./MarqueeMgr";
import { SilverIncome } from "./SilverIncome";
import { selected, selectTask } from "./strip/selectTask";

it("fills the grid of entries from the right", () => {
  expect(gridRows([1, 2, 3, 4, 5, 6, 7])).toEqual([3, 2, 1, 6, 5, 4, null, null, 7]);
  expect(gridRows([1, 2, 3])).toEqual([3, 2, 1]);
  expect(gridRows([])).toEqual([]);
});

it.each([
  { orders: [1, 2, 3, 4, 5, 6], open: [1, 2, 3], shown: [1, 2, 3, 4, 5] },
  { orders: [1, 2, 3], open: [1, 3], shown: [1, 3] },
  { orders: [10, 20, 30], open: [10], shown: [10] },
  { orders: [1, 2], open: [], shown: [] },
])("shows open features $open and what comes next", ({ orders, open, shown }) => {
  const rows = orders.map((order) => ({ order }) as never);
  const found = openAndNext(rows, ({ order }) => open.includes(order));
  expect(found.map(({ order }) => order)).toEqual(shown);
});

it("follows what can be claimed, then what the player went for, then the main task", () => {
  const [doing, reached] = [2, 1];
  const task = (missionId: number, state = doing) =>
    Object.assign(new proto.MissionData(), { missionId, state });
  for (const [id, type] of [[1, TaskEnum.Task_main], [11], [12]])
    CTask.hash.put(id, { id, type } as never, true);
  const followed = (current: number | null, main: proto.MissionData, ...branches: proto.MissionData[]) => {
    const before = current === null ? null : selected(task(current));
    return selectTask(before, main, branches)?.record;
  };
  const [main, a, b] = [task(1), task(11), task(12)];
  expect(followed(null, main, a, b)).toBe(main);
  expect(followed(12, main, a, b)).toBe(b);
  expect(followed(12, main, a)).toBe(main);
  expect(followed(12, main, task(11, reached), b)?.missionId).toBe(11);
  expect(followed(12, task(1, reached), task(11, reached), b)?.missionId).toBe(1);
});

it("runs announcements by weight, each for whole seconds", () => {
  const queue = new MarqueeMgr();
  for (const [text, weight] of [["c"], ["a", 5], ["d"], ["b", 5]] as const) queue.addNotice(text, weight);
  expect([1, 2, 3, 4, 5].map(() => queue.getContext())).toEqual(["a", "b", "c", "d", undefined]);
  expect(runTime(660)).toBe(6000);
});

it.each([
  [59, "0分59秒"],
  [3725, "1時2分5秒"],
  [90_061, "1天1時1分"],
  [86_400, "1天0時0分"],
])("%i seconds away are %s", (seconds, text) => {
  expect(timeAway(seconds)).toBe(text);
});

describe("the income", () => {
  const clock = {
    now: 0,
    tick: () => {},
    on(_type: "frame", fn: () => void, owner: object): void {
      this.tick = fn.bind(owner);
    },
  };
  let sent: string[];
  const role = { moneySpeed: 100, silver: 0 };
  let isOpen = false;

  beforeEach(() => {
    App.provide({ TimerMgr });
    App.TimerMgr.init(60, clock);
    sent = surround({
      NetManager: { isAwaited: () => sent.length > 0 },
      roleData: Object.assign(role, { moneySpeed: 100, silver: 0 }),
      BuildUtils: { getBankAutoMoneySpeed: () => 5 },
      SysOpenMgr: { checkIsOpen: () => ({ val: isOpen }) },
    });
    new SilverIncome().start();
  });

  const pass = (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      clock.now += 1000;
      clock.tick();
    }
  };

  it("comes from the bank first, then from everything", () => {
    pass(2);
    expect(role.silver).toBe(10);
    isOpen = true;
    NotificationMgr.sendNotification("UPDATE_ROLE_MONEYSPEED");
    pass(1);
    expect(role.silver).toBe(115);
  });

  it("is compared with the server's after 12 seconds that brought something", () => {
    pass(11);
    role.moneySpeed = 0;
    pass(20);
    expect(sent).toEqual([]);
    role.moneySpeed = 1;
    pass(1);
    expect(sent).toEqual(["CSSilver"]);
  });

  it("asks once after a long pause", () => {
    clock.now += 3_600_000;
    clock.tick();
    expect([role.silver > 3599 * 5, sent.length]).toEqual([true, 1]);
  });
});

describe("a message of the server", () => {
  let heard: unknown[];
  const banner = vi.fn();
  const bring = <Name extends MsgName>(name: Name, fields: Partial<Message<Name>>) =>
    new MainCtrl().handleMsg(NetMsg[name], Object.assign(new proto[name](), fields));

  beforeEach(() => {
    heard = [];
    vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name, body) => heard.push(name, body));
    setApp({
      TipsMgr: { showVisitPlus: banner },
      LangMgr: { format: (id: number, [arg]: string[]) => `${id} ${arg}` },
    });
  });

  it("replaces the sources of the income", () => {
    bring("SCMonSpeedDetail", { pupilMonSpeed: 7, visitAdd: -150 });
    bring("SCMonSpeedDetail", { buildingMonSpeed: 3 });
    expect({ ...MainSpeedDetailData }).toMatchObject({ pupilMonSpeed: 0, buildingMonSpeed: 3, visitAdd: 0 });
    expect(heard).toEqual(["SYNC_SPEED_DETAIL", undefined, "SYNC_SPEED_DETAIL", undefined]);
  });

  it("gives the pet of a hero, or none", () => {
    bring("SCRareAnimalObj", {
      resultCode: 1,
      rareAnimal: Object.assign(new proto.RareAnimal(), { rareAnimalLv: 4 }),
    });
    bring("SCRareAnimalObj", { resultCode: 2 });
    expect(heard).toMatchObject(["SYNC_HERO_PET_DATA", { rareAnimalLv: 4 }, "SYNC_HERO_PET_DATA", null]);
  });

  it("tells of visitors, without reading markup in their names", () => {
    const simpleRoleData = Object.assign(new proto.SimpleRoleData(), { name: "[size=99]甲" });
    bring("SCThumbUpOrMischiefMessage", { operationType: 1, simpleRoleData });
    bring("SCThumbUpOrMischiefMessage", { operationType: 2, simpleRoleData });
    bring("SCThumbUpOrMischiefMessage", {});
    expect(banner.mock.calls.map(([title, gain]) => [withoutMarkup(title), withoutMarkup(gain)])).toEqual([
      ["10025 [size=99]甲", "10023  +1%"],
      ["10022 [size=99]甲", "10023  -1%"],
    ]);
  });
});
