import { beforeAll, expect, it } from "vitest";
import { confidantsOf } from "../standin/game/Confidants";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const FRIEND = 3001;
const FIRST_OUTING = 50;

let client: Client;
let role: Role;
let asked: string[] = [];
let logins = 0;

beforeAll(async () => {
  client = await Client.start({
    // Talks keep their speed, for the connection breaks in the middle of one.
    pace: 1,
    watch: ({ from, name }) => {
      if (from !== "client") return;
      if (/TalkHeart|Play$/.test(name)) asked.push(name);
      // The client asks for its bag once it is logged in.
      if (name === "CSGetItemList") logins++;
    },
  });
  role = await client.role();
  // Beginners have no spirit for talks.
  role.change({ level: 5, gold: 1000 });
  role.server.command(role, `meet ${FRIEND}`);
  await client.enter();
});

const open = (panel: "BosomMain" | "BosomTalkHeartPanel" | "BosomPlayPanel") =>
  client.page.evaluate(([name, id]) => App.ViewMgr.openPanel(name, [id]), [panel, FRIEND] as const);
const gain = () => client.page.evaluate(() => viewOf("BosomTalkOneResultPanel").parts.txt_gain.text);
/** Any tap closes the result, once the player has had time to look. */
async function lookAtResult(): Promise<void> {
  await client.shows("BosomTalkOneResultPanel");
  await expect
    .poll(async () => {
      await client.page.mouse.click(370, 300);
      return client.showing();
    })
    .not.toContain("BosomTalkOneResultPanel");
}

it("a talk ends when the connection is lost, and costs nothing", async () => {
  await open("BosomTalkHeartPanel");
  await client.shows("BosomTalkHeartPanel");
  const before = logins;
  client.standins.game.dropAll();
  await client.gone("BosomTalkHeartPanel");
  await expect.poll(() => logins).toBe(before + 1);
  expect(asked).toEqual([]);
});

it("a talk brings fate points", async () => {
  const { spirit } = confidantsOf(role).spirit;
  await open("BosomMain");
  await client.doubleTap("BosomMain", "btn_talk");
  await client.shows("BosomTalkOneResultPanel");
  await client.gone("BosomTalkHeartPanel");
  expect(await gain()).toBe(`+${confidantsOf(role).find(FRIEND)?.fatePoint}`);
  expect([asked, confidantsOf(role).spirit.spirit]).toEqual([["CSTalkHeart"], spirit - 1]);
  await lookAtResult();
});

it("an outing is paid once, and brings a child", async () => {
  asked = [];
  const { gold } = role;
  await open("BosomPlayPanel");
  await client.tap("BosomPlayPanel", "btn_tip0");
  await client.page.mouse.click(375, 30);
  await client.doubleTap("BosomPlayPanel", "btn_play0");
  await client.shows("BosomGetPupilPanel");
  const parent = await client.page.evaluate(() => viewOf("BosomGetPupilPanel").parts.txt_parent.text);
  expect([parent, asked, gold - role.gold]).toEqual(["挚亲:林婉清", ["CSPlay"], FIRST_OUTING]);
  await client.tap("BosomGetPupilPanel", "btn_ok");
  await client.gone("BosomGetPupilPanel");
  await lookAtResult();
});
