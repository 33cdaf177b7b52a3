import { expect, it } from "vitest";
import { MailTypeEnum } from "../../src/game/mail/mails";
import { DAY_MS } from "../../src/platform/time/units";
import { mailsOf } from "./letters";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";

const GOLD_1280 = 4;
const [ACTIVITY, SEVEN_DAYS] = [1029, 1030];

it.each<[of: string, reach: (role: Role) => void, days: number, letters: number]>([
  ["a day's purchases", (role) => role.server.deliver(role, GOLD_1280), 1, 1],
  ["a day's and a round's purchases", (role) => role.server.deliver(role, GOLD_1280), 7, 3],
  ["a round's efforts", (role) => role.server.command(role, "efforts 1000"), 7, 2],
  ["a day's tasks", (role) => role.bag.give([[ACTIVITY, 100]]), 1, 1],
  ["the seven days", (role) => role.bag.give([[SEVEN_DAYS, 1000]]), 8, 1],
])("the rewards of %s come by letter to whoever forgot them, once", async (_, reach, days, letters) => {
  let now = new Date(2024, 9, 1, 12).getTime();
  const { server, player, role } = await onePlayer(() => now);
  await player.ask("CSgetAllRewardInfo", "SCrewardModuleResult");
  reach(role);
  for (const passed of [days, 1]) {
    now += passed * DAY_MS;
    await player.ask("CSgetAllRewardInfo", "SCrewardModuleResult");
  }
  const forgotten = mailsOf(role, MailTypeEnum.sys).filter(({ title }) => title === "您忘領的賞賜");
  expect(forgotten.map(({ item_list }) => item_list.length > 0)).toEqual(Array(letters).fill(true));
  await server.leave();
});
