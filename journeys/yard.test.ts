import { beforeAll, expect, it } from "vitest";
import { type Prison, prisonOf } from "../standin/game/Prison";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const DUST = 10007;
/** Midautumn: the player gives wine or cakes. */
const FEAST = 2;
const yard = "frame/comp_scene/scenePrison";

let client: Client;
let role: Role;
let prison: Prison;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  role.server.command(role, "pow 2");
  role.server.command(role, `gitem ${DUST} 1000`);
  prison = prisonOf(role);
  await client.enter();
});

/** What stands in the yard. */
const standing = () =>
  client.page.evaluate(() => {
    const { scenePrison } = viewOf("PrisonMainView").parts.frame.parts.comp_scene.parts;
    return scenePrison.children.flatMap(({ name, visible, data }) =>
      visible && data ? `${name} ${data}` : [],
    );
  });

/** How many pieces have a stamp, and which level shows. */
const table = () =>
  client.page.evaluate(() => {
    const { list, list_lv } = viewOf("PrisonBuildView").parts;
    return [
      list.children.filter(({ pages }) => pages.c1.selectedPage === "built").length,
      list_lv.selectedIndex + 1,
    ];
  });

it("a hasty finger builds one piece, which is seen in the yard", async () => {
  await client.open("PrisonMainView");
  expect(await standing()).toEqual([]);
  await client.tap("PrisonMainView", "btn_build");
  await client.doubleTap("PrisonBuildView", "btn_build");
  await client.dismiss("PrisonBuildSussView", "loader_photo");
  expect(await standing()).toEqual(["btn_left_door 11", "btn_right_door 11"]);
  expect([client.times("CSbuildingDecoration"), prison.decorations]).toEqual([1, [11]]);
});

it("what was built while the connection broke stands there after it", async () => {
  client.cutsAt = "SCreturnBuildingDecoration";
  await client.tap("PrisonBuildView", "list/1");
  await client.tap("PrisonBuildView", "btn_build");
  await expect.poll(table).toEqual([2, 1]);
  expect(await standing()).toContain("btn_top_2 12");
});

it("a piece that is chosen while the server builds the last one stays chosen", async () => {
  await client.tap("PrisonBuildView", "list/2");
  await client.standins.game.holdWhile(async () => {
    await client.tap("PrisonBuildView", "btn_build");
    await client.tap("PrisonBuildView", "list/3");
  });
  await client.dismiss("PrisonBuildSussView", "loader_photo");
  expect(await table()).toEqual([3, 1]);
  expect(await client.page.evaluate(() => viewOf("PrisonBuildView").parts.list.selectedIndex)).toBe(3);
});

it("the last piece of a level raises the prison", async () => {
  for (const id of [15, 16]) prison.build(id);
  await client.tap("PrisonBuildView", "list/3");
  await client.tap("PrisonBuildView", "btn_build");
  await expect.poll(table).toEqual([0, 2]);
  await client.dismiss("PrisonBuildSussView", "loader_photo");
  await client.tap("PrisonBuildView", "btn_back");
  await client.gone("PrisonBuildView");
});

it("a guard tells of the feast, and a gift is given once", async () => {
  const before = role.bag.count(DUST);
  const guard = await client.page.evaluate(() => {
    const { parts } = viewOf("PrisonMainView").parts.frame.parts.comp_scene.parts.scenePrison;
    const names = ["person0", "person1", "person2"] as const;
    return names.find((name) => parts[name].parts.qipaoGroup.parts.speech.parts.title.text === "中秋之夜");
  });
  // A tap on the man himself counts, too, not only one on what he says.
  await client.tap("PrisonMainView", `${yard}/${guard}/qipaoGroup`, 130);
  await client.tap("PrisonGiftSelectView", "btn_gift1");
  await client.doubleTap("PrisonGiftSelectView", "btn_select");
  await client.dismiss("PrisonEventResultView", "txt_desc");
  expect([client.times("CSoperateEvent"), role.bag.count(DUST) - before]).toEqual([1, 60]);
  expect(prison.events.some(({ id }) => id === FEAST)).toBe(false);
});

it("a deed is rewarded once, and the next one takes its place", async () => {
  const deeds = () =>
    client.page.evaluate(() => {
      const { list } = viewOf("PrisonAchievementView").parts;
      return list.children.map(({ parts }) => parts.txt_title.text).slice(0, 2);
    });
  await client.tap("PrisonMainView", "btn_achievement");
  await expect.poll(deeds).toEqual(["初有俘獲", "略添陳設"]);
  await client.doubleTap("PrisonAchievementView", "list/0/btn_get");
  await client.tap("AwardView", "titleLoad");
  await client.gone("AwardView");
  await expect.poll(deeds).toEqual(["略添陳設", "體察牢情"]);
  expect(client.times("CSreceiveSuccess")).toBe(1);
  await client.tap("PrisonAchievementView", "btn_back");
  await client.gone("PrisonAchievementView");
});

it("the log has the latest news first", async () => {
  const [first] = prison.cells;
  if (first) prison.note(2, first);
  await client.tap("PrisonMainView", "btn_log");
  const notes = () =>
    client.page.evaluate(() => {
      const { list } = viewOf("PrisonLogView").parts;
      return [list.count, list.rowAt(0)?.parts.txt_desc.text];
    });
  await expect.poll(notes).toEqual([3, `${first?.name}被贖回`]);
});
