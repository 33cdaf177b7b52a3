import { beforeAll, expect, it } from "vitest";
import { DAY_MS } from "../src/platform/time/units";
import type { Role } from "../standin/game/Role";
import { Client, MOMENT } from "./Client";

const RANKS = 1;

let client: Client;
let role: Role;
let now = MOMENT;

beforeAll(async () => {
  client = await Client.start({
    clock: () => now,
  });
  role = await client.role();
  role.change({ level: 12 });
  await client.enter();
});

const leaders = () =>
  client.page.evaluate(() => {
    const { list_show } = viewOf("RankMainView").parts;
    return [0, 1, 2, 3].map((i) => list_show.rowAt(i)?.parts?.txt_name.text);
  });
/** The first name, the own place, and what the great button says. */
const board = () =>
  client.page.evaluate(() => {
    const { comp_podium, comp_desk } = viewOf("RankDetailsPanel").parts;
    const { item_self, btn_wordship } = comp_desk.parts;
    const first = comp_podium.parts.btn_first.parts.comp_plate.parts.txt_name.text;
    return `${first} ${item_self.parts.txt_rank.text} ${btn_wordship.title}`;
  });

it("tells once how places have changed, and who leads the boards", async () => {
  const { neighbours } = client.standins.game;
  await client.page.evaluate((house) => {
    findClass("MainSceneFuWaiUI").ModuleID = house;
  }, RANKS);
  await client.tap("MainDownIconView", "btn_fuwai");
  await client.tap("MainSceneFuWaiUI", `frame/scene_suburb/btn${RANKS}`);
  await client.shows("RankChangedPanel");
  await client.close("RankChangedPanel");
  await expect.poll(async () => (await leaders())[0]).toBe(neighbours[0]?.name);
  expect((await leaders())[3]).toBe("鴻運商會");
  await client.tap("RankMainView", "btn_back");
  await client.gone("RankMainView");
  await client.open("RankMainView");
  expect(await client.showing()).not.toContain("RankChangedPanel");
});

it("the player who earns most stands on the first plinth", async () => {
  await client.tap("RankMainView", "list_show/0");
  await expect.poll(board).toMatch(/ 暫未\n上榜 一鍵膜拜$/);
  role.change({ moneySpeed: 2 * (role.server.neighbours[0]?.moneySpeed ?? 0) });
  await client.tap("RankDetailsPanel", "comp_desk/btn_servant");
  await client.tap("RankDetailsPanel", "comp_desk/btn_waelth");
  await expect.poll(board).toMatch(/^沈墨白 .*膜拜$/);
});

it("the way back leads to the list of boards", async () => {
  await client.tap("RankDetailsPanel", "comp_desk/btn_back");
  await client.gone("RankDetailsPanel");
  await client.tap("RankMainView", "list_show/0");
  await expect.poll(board).toMatch(/^沈墨白 /);
});

it("a board stays until the one that was chosen last is there", async () => {
  const before = await board();
  await client.standins.game.holdWhile(async () => {
    for (const tab of ["btn_servant", "btn_business", "btn_servant"])
      await client.tap("RankDetailsPanel", `comp_desk/${tab}`);
    expect(await board()).toBe(before);
  });
  await expect.poll(board).not.toMatch(/^(沈墨白|鴻運商會)/);
});

it("respect is paid once a day, also when the connection breaks meanwhile", async () => {
  const { gold } = role;
  client.cutsAt = "CSWorship";
  await client.doubleTap("RankDetailsPanel", "comp_desk/btn_wordship");
  await expect.poll(() => role.gold - gold).toBe(80);
  await client.gone("NetReConnectTip");
  await expect.poll(board).toMatch(/已膜拜$/);

  now += DAY_MS;
  await client.tap("RankDetailsPanel", "comp_desk/btn_servant");
  await expect.poll(board).toMatch(/一鍵膜拜$/);
  await client.doubleTap("RankDetailsPanel", "comp_desk/btn_wordship");
  await client.shows("RankWorshipPanel");
  await client.dismiss("RankWorshipPanel", "comp_base/group_plate");
  await client.dismiss("RankGangWorshipPanel", "txt_name");
  await expect.poll(board).toMatch(/已膜拜$/);
  expect([client.times("CSWorship"), role.gold - gold]).toEqual([2, 160]);
});

it("a new day asks for respect while the board shows", async () => {
  role.send("SCSendRedHot", { redHot: [1, 1, 1, 0] });
  await expect.poll(board).toMatch(/一鍵膜拜$/);
});

it("the way to more influence leads out of the boards, to where it is gained", async () => {
  await client.tap("RankDetailsPanel", "comp_desk/btn_friend");
  await client.tap("RankDetailsPanel", "comp_desk/btn_go");
  await client.shows("BosomMain");
  await client.gone("RankMainView");
  await client.shows("GuideView");
});
