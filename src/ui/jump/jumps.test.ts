import { beforeEach, expect, it } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { keepLog, setApp } from "../../core/trial";
import { frames } from "../../platform/time/Frames";
import { EsystemType } from "../open/EsystemType";
import { JumpUtils } from "./JumpUtils";

const CLOSED = 1000;
const BANK = 100;
const FARMLAND = 11;

class MainSceneFuWaiUI {
  static ModuleID = -1;
}
class MoveHouseMain {
  static TaskStateId = -1;
}
addClasses({ MainSceneFuWaiUI, MoveHouseMain });

const { log, note, took } = keepLog();

const bar = { onTab: (wanted: unknown) => note("tab")(wanted) };
NotificationMgr.addNotification("OPEN_MAIN_DOWN_ICON", bar.onTab, bar);

const views: Record<string, object> = {};
const guild = { myGuildId: "" };

const building = (id: number, type: number) => ({ x: id, y: 1, data: { id, cbuildBasic: { type } } });
const buildings: Record<number, ReturnType<typeof building>> = {
  1: building(1, 2),
  100: building(BANK, 6),
  2001: building(2001, FARMLAND),
};
const estate = {
  isInitMainScene: true,
  visible: true,
  isBuilt: true,
  bankBuild: buildings[BANK],
  findBuildById: (id: number) => buildings[id] ?? null,
  goTo: ({ x }: { x: number }) => note("move")(x),
  doDownBuild: ({ x }: { x: number }) => note("press")(x),
  doOpenBuildInfo: ({ id }: { id: number }) => note("info")(id),
};

beforeEach(() => {
  took();
  guild.myGuildId = "";
  for (const name in views) delete views[name];
  setApp({
    SysOpenMgr: { checkIsOpen: (id: number) => ({ val: id !== CLOSED }) },
    ViewMgr: {
      cleanAndShowScene: note("clear"),
      openPanel: note("open"),
      bringPanel: note("open"),
      isShow: (name: string) => name in views,
      getView: (name: string) => views[name] ?? null,
    },
    TipsMgr: { ScaleTips: note("tip"), ErrorInfo: note("rising") },
    GuildUtils: { Model: guild },
    BusinessWarData: { reqEnter: note("war") },
    LayerMgr: { mainScene: estate },
  });
});

const { Servant, Bag, Inspire, Act, TEMP_BAK, GUILD_JOB, Mail, Guild, Limit_Reward } = EsystemType;
const { Rare_animal, MoveHouse, BusinessWar, DigMine_shop, Senate } = EsystemType;

it.each<[id: number, params: unknown[], done: boolean, log: string[]]>([
  [CLOSED, [], false, []],
  [Act, [], false, []],
  [TEMP_BAK, [], false, ['tip "还没配跳转"']],
  [GUILD_JOB, [], false, ['rising "當前沒有公會"']],
  [Mail, [], false, ["clear", 'tip "暫無"']],
  [Inspire, [], true, ["tab 3", 'open "PassBargainPanel"']],
  [Servant, [], true, ["clear", 'open "ServantMainView"', "tab 2"]],
  [Senate, [], true, ["clear", "tab 4", 'open "SenateMainView"']],
  [Guild, [], true, ["clear", "tab 4", 'open "GuildNoGuildView"']],
  [Bag, ["2"], true, ["clear", 'tab [5,["2"]]']],
  [Limit_Reward, [2], true, ["clear", 'open "LimitRewardMainView" [2]']],
  [DigMine_shop, [], true, ["clear", 'open "ShopExchagenView" [13]']],
  [BusinessWar, [], true, ["clear", "war"]],
  [Rare_animal, [], true, ["clear", "tab 0", 'open "PetMainView"']],
  [Rare_animal, ["x"], true, ["clear", "tab 0"]],
  [MoveHouse, [], true, ["clear", "tab 4", 'open "MoveHouseMain"']],
  [MoveHouse, [1], true, ["clear", "tab 4"]],
])("jumps to %i with %j: %s", (id, params, done, expected) => {
  expect(JumpUtils.jumpToView(id, params)).toBe(done);
  expect(log).toEqual(expected);
});

it("marks what the player should tap", () => {
  JumpUtils.jumpToView(MoveHouse, [1]);
  expect([MainSceneFuWaiUI.ModuleID, MoveHouseMain.TaskStateId]).toEqual([4, 1]);
  views.MainSceneFuNeiUI = { doGuide: note("guide") };
  took();
  JumpUtils.jumpToView(Rare_animal, ["x"]);
  expect(log).toEqual(["clear", "guide"]);
});

it("doesn't disturb a fight, and leads to the player's own guild", () => {
  views.PassBargainPanel = {};
  guild.myGuildId = "7";
  for (const id of [Inspire, GUILD_JOB]) expect(JumpUtils.jumpToView(id)).toBe(true);
  expect(log).toEqual(["clear", 'open "GuildMainView"', 'open "GuildJobView"']);
});

it.each<[id: number, log: string[]]>([
  [1, ["move 1", "press 1", "info 1"]],
  [BANK, ["move 100"]],
  [2001, ["move 2001"]],
  [7, ['open "BuildToolView" [7]']],
])("shows building %i, or where it is built, once the estate is ready", (id, expected) => {
  estate.isInitMainScene = false;
  JumpUtils.moveToBuild(id);
  frames.advance(549);
  expect(log).toEqual([]);
  frames.advance(1);
  expect(log).toEqual(expected);
  estate.isInitMainScene = true;
});

it("waits for an estate that comes late on a slow connection", () => {
  estate.isBuilt = false;
  JumpUtils.moveToBuild(1);
  frames.advance(3000);
  expect(log).toEqual([]);
  estate.isBuilt = true;
  frames.advance(200);
  expect(log).toEqual(["move 1", "press 1", "info 1"]);
});

it("opens the mine once the view has moved to the bank", () => {
  JumpUtils.jumpToView(EsystemType.DigMine);
  frames.advance(200);
  expect(log).toEqual(["clear", "tab 1", "move 100"]);
  frames.advance(400);
  expect(log.at(-1)).toBe('open "DigMineMainView"');
});
