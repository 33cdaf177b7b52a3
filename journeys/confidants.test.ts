import { beforeAll, expect, it } from "vitest";
import type { ViewName } from "../src/core/view/ViewMgr";
import type { TextField } from "../src/platform/text/TextField";
import { confidantsOf } from "../standin/game/Confidants";
import type { GameServer } from "../standin/game/GameServer";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const [LIN, SU] = [3001, 3002];
const SKILL_ITEM = 2009;

let client: Client;
let game: GameServer;
let role: Role;
const lin = () => confidantsOf(role).find(LIN) ?? expect.fail("nobody was met");

beforeAll(async () => {
  client = await Client.start();
  game = client.standins.game;
  role = await client.role();
  // Confidants open at a higher rank.
  role.level = 12;
  confidantsOf(role).meet(SU);
  await client.enter();
});

const title = (panel: ViewName) =>
  client.page.evaluate(
    (name) => (App.ViewMgr.getView(name) as unknown as { title: TextField }).title.text,
    panel,
  );
const wall = () =>
  client.page.evaluate(() => {
    const { rowsInView } = viewOf("BosomMain").parts.list_show;
    type Row = {
      parts: { list_item?: { children: { ID: number; pages: { c1: { selectedPage: string } } }[] } };
    };
    return (rowsInView as unknown as Row[]).flatMap(
      (row) => row.parts.list_item?.children.map((card) => `${card.ID} ${card.pages.c1.selectedPage}`) ?? [],
    );
  });

it("announces a new confidant, whose picture then hangs among the others", async () => {
  await client.open("BosomMain");
  await expect.poll(wall).toContain(`${LIN} missing`);
  game.command(role, `meet ${LIN}`);
  await client.shows("BosomGetPanel");
  await client.dismiss("BosomGetPanel", "comp_name");
  await expect.poll(async () => (await wall()).slice(0, 2)).toEqual([`${LIN} owned`, `${SU} owned`]);
});

it("introduces somebody who is still to be met, and tells the way there", async () => {
  await client.doubleTap("BosomMain", "list_show/2/list_item/0");
  await client.shows("BosomIntroducePanel");
  const name = await title("BosomIntroducePanel");
  await client.tap("BosomIntroducePanel", "btn_right");
  await expect.poll(() => title("BosomIntroducePanel")).not.toBe(name);
  await client.tap("BosomIntroducePanel", "btn_back");
  await client.gone("BosomIntroducePanel");

  await client.tap("BosomMain", "btn_condition");
  await client.shows("BosomConditionPanel");
  await expect.poll(() => client.textOf("BosomConditionPanel", "txt_condition")).toContain("(0/8)");
  const first = await title("BosomConditionPanel");
  // While the answer is late, the condition of the previous person doesn't stay.
  game.weather.delayMs = 1000;
  await client.tap("BosomConditionPanel", "btn_right");
  expect(await title("BosomConditionPanel")).not.toBe(first);
  expect(await client.textOf("BosomConditionPanel", "txt_condition")).toBe("");
  game.weather.delayMs = 0;
  await expect.poll(() => client.textOf("BosomConditionPanel", "txt_condition")).toContain("(0/10)");
  await client.tap("BosomConditionPanel", "btn_back");
  await client.gone("BosomConditionPanel");
});

it("raises a title once for two taps, and shows what the server has after a lost connection", async () => {
  Object.assign(lin(), { fovar: 160, charm: 90 });
  role.send("SCUpdateConfidantDate", { updateObj: lin() });
  await client.open("BosomBeautyPanel", [LIN]);
  await expect.poll(() => client.textOf("BosomBeautyPanel", "txt_now")).toBe("碧玉");
  game.weather.delayMs = 500;
  await client.doubleTap("BosomBeautyPanel", "btn_up");
  await expect.poll(() => client.textOf("BosomBeautyPanel", "txt_now")).toBe("閨秀");
  expect([client.times("CSUpBeautyGoodName"), lin().beauty]).toEqual([1, 2]);

  await client.tap("BosomBeautyPanel", "btn_up");
  await expect.poll(() => lin().beauty).toBe(3);
  for (const session of game.sessions) session.drop();
  game.weather.delayMs = 0;
  await expect.poll(() => client.textOf("BosomBeautyPanel", "txt_now")).toBe("淑媛");
  await client.close("BosomBeautyPanel");
});

it("raises skills for silver, an item or fate points, and turns to the next confidant", async () => {
  const page = "comp_page/BosomSkillPanel";
  role.change({ silver: 100_000 });
  await client.open("BosomSkillMainView", [LIN]);
  await client.tap("BosomSkillMainView", `${page}/list_show/0/btn_row`);
  game.weather.delayMs = 500;
  await client.doubleTap("BosomSkillMainView", `${page}/list_show/0/btn_up`);
  game.weather.delayMs = 0;
  await expect.poll(() => lin().skillList[0]?.upCount).toBe(1);
  expect(client.times("CSUpBeautyEarnSkill")).toBe(1);

  const items = role.bag.count(SKILL_ITEM);
  await client.tap("BosomSkillMainView", `${page}/list_show/0/btn_sel_0`);
  await client.tap("BosomSkillMainView", `${page}/list_show/0/btn_up`);
  await expect.poll(() => role.bag.count(SKILL_ITEM)).toBe(items - 1);

  lin().fatePoint = 10;
  role.send("SCUpdateConfidantDate", { updateObj: lin() });
  await client.tap("BosomSkillMainView", "list_tab/1");
  await client.tap("BosomSkillMainView", "comp_page/BosomServantPanel/list_show/0/btn_up");
  await expect.poll(() => lin().fatePoint).toBe(0);
  await client.tap("BosomSkillMainView", "btn_right");
  await expect.poll(() => client.textOf("BosomSkillMainView", "txt_name")).toBe("蘇雲袖");

  // The other page shows her now, too, and starts with silver again.
  await client.tap("BosomSkillMainView", "list_tab/0");
  await client.tap("BosomSkillMainView", `${page}/list_show/0/btn_row`);
  await client.tap("BosomSkillMainView", `${page}/list_show/0/btn_up`);
  await expect.poll(() => confidantsOf(role).find(SU)?.skillList[0]?.upCount).toBe(1);
  expect(role.bag.count(SKILL_ITEM)).toBe(items - 1);
  await client.close("BosomSkillMainView");
});
