import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { surround } from "../../core/trial";
import { pass, startTrial } from "../../core/view/trial";
import { CStory, CText } from "../../data/tables";
import { proto } from "../../net/proto";
import { useScreens } from "../../ui/widgets/trial";
import { MarketBattleFailView } from "./MarketBattleFailView";
import { MarketBattleView } from "./MarketBattleView";
import { MarketCtrl } from "./MarketCtrl";
import { Talker } from "./Talker";
import { Talkers } from "./Talkers";
import { TalkListeners } from "./TalkListeners";
import { TalkStage } from "./TalkStage";

const SIX_LINES = 1;
const INTRO_MS = 1700;
const seat = Object.assign(new proto.JoinerData(), { seat: 2 });
let ctrl: MarketCtrl;
let happened: string[];

beforeAll(async () => {
  await startTrial({ MarketBattleView, MarketBattleFailView }, ["Market"]);
  await useScreens("Market");
  addClasses({ TalkStage, TalkListeners, Talkers, Talker });
  bindComponents();
  for (let order = 1; order <= 6; order++)
    CStory.hash.put(
      order,
      { id: order, group: SIX_LINES, order, talk: "", type: order % 2 ? 0 : 5 } as never,
      true,
    );
  CText.hash.put(419020, { id: 419020, des: "[0]" } as never, true);
  ctrl = new MarketCtrl();
  vi.spyOn(App.ControllerMgr, "getCtr").mockReturnValue(ctrl as never);
  vi.spyOn(App.SoundMgr, "playEffect").mockReturnValue();
  happened = surround({
    roleData: {
      ...{ id: "1", name: "", selectAdorning: [] },
      ...{ getTitleUrlAndName: () => ["", "", ""], getPlayerSkinUrl: () => "" },
    },
    LangMgr: { format: (_: number, names: string[]) => names.join() },
  });
  NotificationMgr.listen(
    {
      SYNC_MARKET_SEAT_DATA: (joiner) => happened.push(`seat ${joiner.seat}`),
      SYNC_MARKET_RECORD_DATA: () => happened.push("records"),
      SYNC_MARKET_PROJECT_ID_LIST: () => happened.push(`projects ${ctrl.model.projectIdList}`),
    },
    {},
  );
});
beforeEach(() => {
  happened.length = 0;
  ctrl.model.projectIdList = [];
});

const view = () => App.ViewMgr.getView("MarketBattleView") as MarketBattleView;
const isOpen = () => App.ViewMgr.isShow("MarketBattleView");

async function begin(resultCode: number): Promise<void> {
  const outcome = { resultCode, rule: SIX_LINES, projcetId: "p", joinerData: seat };
  const simpleRole = Object.assign(new proto.SimpleRoleData(), { name: "[b]甲" });
  App.ViewMgr.openPanel("MarketBattleView", [
    Object.assign(new proto.SCChallenge(), { ...outcome, simpleRole }),
  ]);
  await pass();
  await pass();
  view().onClickPanel();
  await pass(INTRO_MS);
  await pass(1);
}

it("six lines come in pairs, then the result shows", async () => {
  await begin(1);
  const { comp_talkers, comp_result } = view().parts;
  const sizes = () =>
    [comp_talkers.parts.comp_left, comp_talkers.parts.comp_right].map(({ scaleX }) => scaleX.toFixed(1));
  const said = [ctrl.model.talkComArr.length];
  for (const ms of [300, 1600, 300, 1600, 300]) {
    await pass(ms);
    said.push(ctrl.model.talkComArr.length);
  }
  expect(said).toEqual([1, 2, 3, 4, 3, 4]);
  expect(comp_result.visible).toBe(false);
  await pass(1600);
  expect([comp_result.visible, ...sizes()]).toEqual([true, "1.2", "0.8"]);
});

it("a tap leads to the result, the next one to the seat that was won", async () => {
  await begin(1);
  view().onClickPanel();
  await pass(300);
  expect([view().parts.comp_result.visible, ctrl.model.talkComArr.length, isOpen()]).toEqual([true, 0, true]);
  view().onClickPanel();
  expect([isOpen(), happened]).toEqual([false, ["seat 2", "records", "projects p"]]);
});

it.each([2, 3])("any other outcome (%i) is a defeat, whose panel closes the duel", async (resultCode) => {
  await begin(resultCode);
  view().onClickPanel();
  expect(view().parts.comp_result.parts.img_win.visible).toBe(false);
  view().onClickPanel();
  await pass();
  const told = App.ViewMgr.getView("MarketBattleFailView") as MarketBattleFailView;
  expect([told.parts.txt_desc.text, isOpen()]).toEqual(["[lb]b]甲", true]);
  told.hideImmediately();
  expect([isOpen(), happened]).toEqual([false, []]);
});

it("nobody goes on talking once the duel is closed", async () => {
  await begin(1);
  view().hideImmediately();
  await pass(5000);
  expect(ctrl.model.talkComArr).toEqual([]);
});
