import { beforeAll, expect, it } from "vitest";
import { hostagesOf } from "../standin/game/Hostages";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const GOLD_DUST = 10007;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  for (const command of ["pow 3", "kidnap 2", "kidnap 1"]) role.server.command(role, command);
  await client.enter();
});

const rows = () =>
  client.page.evaluate(() => {
    const { list_hostages, list_notices, txt_cost, btn_redeem } = viewOf("PrisonHostageListView").parts;
    return [list_hostages.count, list_notices.count, txt_cost.text, btn_redeem.enabled];
  });

it("captives are offered to their people once", async () => {
  await client.open("PrisonMainView");
  await client.tap("PrisonMainView", "btn_enter");
  await client.tap("PrisonCellView", "btn_batch");
  await client.tap("PrisonCellView", "list/0");
  await client.tap("PrisonCellView", "list/1");
  await client.tap("PrisonCellView", "btn_batchHostage");
  await client.doubleTap("PrisonHostageView", "btn_confirm");
  await expect.poll(() => hostagesOf(role).held.length).toBe(2);
  expect(client.times("CSsendHostageRequest")).toBe(1);
});

it("a ransom that was paid is taken once, though the connection breaks", async () => {
  await client.gone("PrisonHostageView");
  await client.tap("PrisonCellView", "btn_back");
  await client.tap("PrisonMainView", "btn_hostage");
  await expect.poll(rows).toEqual([2, 2, "240", true]);
  const { held } = hostagesOf(role);
  for (const hostage of held) hostagesOf(role).paidFor(hostage);
  role.send("SCreturnAllHostage", hostagesOf(role).list);
  const ransom = held.reduce((sum, { ransomPrice }) => sum + ransomPrice, 0);
  const before = role.bag.count(GOLD_DUST);
  client.cutsAt = "SCreturnReceiveRansom";
  await client.tap("PrisonHostageListView", "btn_onekey");
  await expect.poll(() => role.bag.count(GOLD_DUST) - before).toBe(ransom);
  const taken = () =>
    client.page.evaluate(() => {
      const { list_hostages } = viewOf("PrisonHostageListView").parts;
      return list_hostages.rowsInView.map((row) => row.parts.img_had.visible);
    });
  await expect.poll(taken).toEqual([true, true]);
});

it("people of the player come back for gold, and the factory yields all again", async () => {
  role.bag.give([[GOLD_DUST, 1000]]);
  await client.open("PrisonProductTipsView");
  await client.tap("PrisonProductTipsView", "list/1/btn_detail");
  await client.doubleTap("PrisonHostageRedeemView", "btn_redeem");
  await client.gone("PrisonHostageRedeemView");
  expect(client.times("CSoperateHostage")).toBe(1);
  await expect.poll(() => hostagesOf(role).pending.length).toBe(1);
  await client.close("PrisonProductTipsView");
  await client.tap("PrisonHostageListView", "btn_notices");
  await client.tap("PrisonHostageListView", "btn_redeem");
  await expect.poll(rows).toEqual([2, 2, expect.any(String), false]);
  expect(hostagesOf(role).penalty).toBe(0);
});
