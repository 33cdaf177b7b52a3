import { beforeAll, expect, it } from "vitest";
import { type Captive, prisonOf } from "../standin/game/Prison";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

/** The row of good reasons, which cost nothing. */
const REASONS = 5;

let client: Client;
let role: Role;
let captive: Captive;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  // No captive gives in by chance.
  role.server.random = () => 0.5;
  role.server.command(role, "pow 3");
  await client.enter();
});

const scene = () =>
  client.page.evaluate(() => {
    const { parts } = viewOf("PrisonPersuadeView");
    return [parts.txt_count.text, parts.pro_spirit.title, parts.talk_group.visible];
  });
const told = (persuasions: number) => [`使用次數：${persuasions}/10`, `精神:${captive.sp}/100`, true];

it("a captive is persuaded once by a hasty finger, and answers", async () => {
  await client.open("PrisonMainView");
  await client.doubleTap("PrisonMainView", "btn_enter");
  await client.tap("PrisonCellView", "list/0");
  await client.shows("PrisonPersuadeView");
  const name = await client.page.evaluate(() => viewOf("PrisonPersuadeView").parts.txt_name.text);
  captive = prisonOf(role).cells.find((one) => one?.name === name) as Captive;
  await expect.poll(scene).toEqual(told(10));
  await client.tap("PrisonPersuadeView", `list/${REASONS}`);
  await client.doubleTap("PrisonPersuadeView", "btn_quanxiang");
  await expect.poll(() => captive.sp).toBeLessThan(100);
  await expect.poll(scene).toEqual(told(9));
  expect(client.times("CSpersuade")).toBe(1);
});

it("shows a persuasion whose answer got lost, once the connection is restored", async () => {
  const before = captive.sp;
  client.cutsAt = "SCreturnPersuade";
  await client.tap("PrisonPersuadeView", "btn_quanxiang");
  await expect.poll(() => captive.sp).toBeLessThan(before);
  await expect.poll(scene).toEqual(told(8));
});

it("a captive who gives in leaves the cell", async () => {
  captive.sp = 1;
  await client.tap("PrisonPersuadeView", "btn_quanxiang");
  await client.tap("PrisonPersuadeSussView", "comp_table/btn_confirm");
  await client.shows("PrisonCellView");
  const cells = () => client.page.evaluate(() => viewOf("PrisonCellView").parts.txt_cells.text);
  await expect.poll(cells).toBe("牢房:2/6");
  expect(prisonOf(role).workers).toEqual([captive]);
});

it("the next captive can be talked to", async () => {
  await client.tap("PrisonCellView", "list/0");
  await client.shows("PrisonPersuadeView");
});
