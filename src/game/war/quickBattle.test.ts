import { beforeAll, expect, it } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { questions } from "../../core/module/questions";
import { surround } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { NetMsg } from "../../net/NetMsg";
import { useScreens } from "../../ui/widgets/trial";
import { BusinessWarQuickBattleAppoint } from "./BusinessWarQuickBattleAppoint";

const { CSQuickFight, CSHeartBeat, SCHeartBeat, SCTip } = NetMsg;

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens("BusinessWar");
  bindComponents();
  surround({ NetManager: { isAwaited: (id: number) => questions.isAwaited(id) } });
});

it.each([
  ["a tip has refused it", [SCTip, SCHeartBeat], false],
  ["the server is still at work on it", [SCHeartBeat], true],
  ["the connection is slow, and the tip may be about something else", [SCTip], true],
])("whether the last fight is still waited for when a team is saved: %s", (_, heard, isAwaited) => {
  questions.onLineLost();
  for (const id of [CSQuickFight, CSHeartBeat]) questions.ask(id, {});
  for (const id of heard) questions.onMessage(id);
  const view = BusinessWarQuickBattleAppoint.make();
  view.extraParams = [0];
  view.addEvent();
  view.parts.btn_save.emit("tap", {} as never);
  expect(questions.isAwaited(CSQuickFight)).toBe(isAwaited);
});
