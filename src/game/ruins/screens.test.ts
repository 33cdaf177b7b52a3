import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { surround } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { CActivity, CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { HOUR_MS } from "../../platform/time/units";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { CandidateItem } from "../../ui/choose/PeopleChooser";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { useScreens } from "../../ui/widgets/trial";
import { canAttack } from "./canAttack";
import { WorldBossAppoint } from "./WorldBossAppoint";
import { WorldBossMainView } from "./WorldBossMainView";
import { WorldBossModel } from "./WorldBossModel";

const { type_world_boss, type_hunt } = ActivityTypeEnum;
const [OWN, FRIEND] = ["1", "8"];
const [BOSS, HUNT] = [301, 302];
const NOW = 1_000_000_000;
const [ANN, BEA, CAT] = [1, 2, 3];
const powers: Record<number, number> = { [ANN]: 300, [BEA]: 200, [CAT]: 100 };

const heroes = [ANN, BEA, CAT].map((dgId) => ({ dgId, makeMoney: powers[dgId] }));
const servants = { model: { activityList: () => heroes, getGuestInfo: (id: number) => heroes[id - 1] } };
const told = vi.fn();
let tips: string[] = [];
let model: WorldBossModel;
let isOpen = true;

const hero = (dgId: number, more: Partial<proto.DgStruct> = {}) =>
  Object.assign(new proto.DgStruct(), { dgId, limit: 3, ...more });
const tell = (activityId: number, openTime: number, more: Partial<proto.SCHuntingData> = {}) =>
  model.setData(
    Object.assign(new proto.SCHuntingData(), {
      ...{ activity: { activityId, openTime, closeTime: 0 }, monster_hit_point: 5 },
      ...more,
    }),
  );

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens("WorldBoss");
  addClasses({ CandidateItem, PersonHeadItem });
  bindComponents();
  for (const [id, value] of [
    [136, "3"],
    [142, "3"],
  ] as const)
    CPublic.hash.put(id, { id, value } as never, true);
  CActivity.hash.put(BOSS, { id: BOSS, type: 3 } as never, true);
  CActivity.hash.put(HUNT, { id: HUNT, type: 4 } as never, true);
  vi.spyOn(App.TimerMgr, "serverUnixtime", "get").mockReturnValue(NOW);
  vi.spyOn(RoleUtils, "getHeadUrl").mockReturnValue("");
  for (const play of ["playBg", "playEffect"] as const)
    vi.spyOn(App.SoundMgr, play).mockImplementation(() => {});
  vi.spyOn(ActivityUtils, "actIsOpen").mockImplementation(() => isOpen);
  vi.spyOn(App.ControllerMgr, "getCtr").mockImplementation(
    (id: number) => (id === 34 ? { model } : servants) as never,
  );
  tips = surround({
    roleData: { id: OWN },
    GuildUtils: { Model: { myGuildId: "" } },
    LangMgr: { format: String },
  });
  NotificationMgr.addNotification("World_Boss_BattleList_Update", told, {});
});

beforeEach(() => {
  model = new WorldBossModel();
  isOpen = true;
  tips.length = 0;
  told.mockClear();
});

const someone = Object.assign(new proto.SimpleRoleData(), { roleId: FRIEND, name: "Dan" });

it.each<
  [what: string, id: number, open: boolean, inHours: number, more: object, state: string, title: string]
>([
  ["runs", BOSS, true, -1, {}, "running", ""],
  ["has fallen", BOSS, true, -1, { monster_hit_point: 0, repsulor: someone }, "defeated", ""],
  ["comes soon", BOSS, false, 5, {}, "waiting", "05:00:00"],
  ["opens soon for hunters", HUNT, false, 5, {}, "waitingForHunt", ""],
  ["comes much later", BOSS, false, 13, {}, "over", ""],
])("the gate: %s", (_, id, open, inHours, more, state, title) => {
  isOpen = open;
  tell(id, NOW + inHours * HOUR_MS, more);
  const view = WorldBossMainView.make();
  view.draw();
  expect([view.pages.c1.selectedPage, view.parts.btn_state.title]).toEqual([state, title]);
  if (inHours === 5) expect(view.parts.txt_time.text).toBe("准备中:05:00:00");
});

it("the battle with the boss can't go on once the hunt has begun", () => {
  tell(HUNT, NOW);
  const [ann] = model.getAllHero();
  expect([canAttack(type_world_boss, ann), canAttack(type_hunt, ann), tips]).toEqual([
    false,
    true,
    ["421001"],
  ]);
});

function openPicker(...params: [tab?: number]): WorldBossAppoint {
  const picker = WorldBossAppoint.make();
  picker.extraParams = params;
  picker.addEvent();
  picker.initData();
  return picker;
}
const names = ({ parts: { list } }: WorldBossAppoint) =>
  Array.from({ length: list.count }, (_, i) => list.rowAt(i)?.pages.state.selectedPage);
const tapRow = ({ parts }: WorldBossAppoint, index: number) =>
  parts.list.emit("itemClick", { index } as never);

it("a chosen hero counts when the picker closes, and so does another order of the player's heroes", () => {
  tell(BOSS, 0, { dgList: [hero(ANN, { count: 3 })] });
  const picker = openPicker();
  expect([names(picker), picker.parts.btn_help.visible]).toEqual([["chosen", "free", "away"], false]);
  tapRow(picker, 2);
  tapRow(picker, 1);
  expect([names(picker), model.selBattleId]).toEqual([["free", "chosen", "away"], undefined]);
  picker.onDispose();
  expect([model.selBattleId, told.mock.calls.length]).toEqual([`${CAT}_${OWN}`, 1]);

  const again = openPicker();
  again.onDispose();
  expect(told).toHaveBeenCalledTimes(1);
  const third = openPicker();
  third.parts.btn_sort.emit("tap", {} as never);
  third.onDispose();
  expect([model.sortMyOrder, told.mock.calls.length]).toEqual([1, 2]);
});

it("only a limited number of lent heroes can go, and they have an order of their own", () => {
  const lent = (dgId: number, count: number) => hero(dgId, { roleId: FRIEND, fight: dgId, limit: 1, count });
  tell(HUNT, 0, { helperList: [lent(4, 1), lent(5, 0)] });
  const picker = openPicker(1);
  expect([picker.parts.txt_remain.text, names(picker)]).toEqual(["2/3", ["free", "away"]]);
  picker.parts.btn_sort.emit("tap", {} as never);
  picker.onDispose();
  expect([model.sortHelpOrder, told.mock.calls.length]).toEqual([1, 0]);

  tell(HUNT, 0, { helperList: [lent(4, 1), lent(5, 1), lent(6, 1), lent(7, 0)] });
  const spent = openPicker(1);
  tapRow(spent, 0);
  spent.parts.btn_battle.emit("tap", {} as never);
  expect(tips).toEqual(["422005", "无可上阵英雄"]);
});
