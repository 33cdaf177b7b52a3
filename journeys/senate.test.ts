import { beforeAll, expect, it } from "vitest";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToHouse } from "./suburb";

const HOUSE = 8;
const GOLD = 1002;
const COIN = 1025;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  await client.enter();
});

const seatBadges = () =>
  client.page.evaluate(() => {
    const { frame, btn_qingyuan } = viewOf("SenateMainView").parts;
    const { btn_0, btn_1 } = frame.parts.scene_senate.parts.comp_hall.parts;
    return [btn_0, btn_1].map((seat) => seat.parts.redPoint.visible).concat(btn_qingyuan.enabled);
  });
/** Who stands before the seat, and what the great button says. */
const seat = () =>
  client.page.evaluate(() => {
    const { parts } = viewOf("SenateHouseView");
    return `${parts.comp_name.parts.txt_name.text} ${parts.btn_mobai.title}`;
  });

it("a petition is answered once, with gifts and a policy", async () => {
  await goToHouse(client, HOUSE);
  await expect.poll(seatBadges).toEqual([true, true, true]);
  await client.doubleTap("SenateMainView", "btn_qingyuan");
  await client.tap("SenateVishView", "btn_next");
  await client.shows("SenateGuoceEffView");
  expect(client.times("CSsenatePetition")).toBe(2);
  await client.close("SenateGuoceEffView");
  await client.tap("SenateMainView", "btn_guoce");
  const inForce = () =>
    client.page.evaluate(() => {
      const { parts } = viewOf("SenateGuoceView");
      const lines = [parts.txt_guoce1, parts.txt_guoce2, parts.txt_guoce3, parts.txt_guoce4];
      return lines.filter(({ text }) => text.includes("今日剩余")).length;
    });
  await expect.poll(inForce).toBe(1);
  await client.close("SenateGuoceView");
});

it("each new senator is worshipped once, also when the connection breaks meanwhile", async () => {
  const before = role.bag.count(GOLD);
  await client.tap("SenateMainView", "frame/scene_senate/comp_hall/btn_0");
  await expect.poll(seat).toMatch(/ 膜拜$/);
  const first = await seat();
  await client.doubleTap("SenateHouseView", "btn_mobai");
  await client.dismiss("SenateWorshipView", "txt_des");
  await expect.poll(seat).toBe(first.replace("膜拜", "已膜拜"));
  expect([client.times("CSsenateWorship"), role.bag.count(GOLD) - before]).toEqual([1, 20]);

  await client.tap("SenateHouseView", "btn_right");
  await expect.poll(seat).not.toBe(first);
  client.cutsAt = "CSsenateWorship";
  await client.tap("SenateHouseView", "btn_mobai");
  await expect.poll(() => role.bag.count(GOLD) - before).toBe(40);
  await client.gone("NetReConnectTip");
  await expect.poll(seat).toMatch(/已膜拜$/);
  await client.tap("SenateHouseView", "btn_back");
  await client.gone("SenateHouseView");
});

it("an elected senator proclaims a policy, and everybody may cheer", async () => {
  const before = role.bag.count(COIN);
  for (let elections = 0; elections < 2; elections++) {
    role.server.command(role, "elect 401");
    await client.tap("SenateNewTiltleView", "btn_goto");
    await client.tap("SenateHouseView", "btn_back");
    await client.gone("SenateHouseView");
  }
  await client.tap("SenateMainView", "btn_doShow");
  await client.shows("GuoceAlertView");
  await client.page.evaluate(() => {
    viewOf("GuoceAlertView").parts.txt_zc.text = "[b]人人有份";
  });
  await client.doubleTap("GuoceAlertView", "btn_confirm");
  await client.shows("SenateZCView");
  await client.gone("GuoceAlertView");
  const declared = () =>
    client.page.evaluate(() => {
      const { comp_declaration, btn_send } = viewOf("SenateZCView").parts;
      return `${comp_declaration.parts.txt_zc.text} ${btn_send.title}`;
    });
  await expect.poll(declared).toBe("[b]人人有份 發送");
  await client.tap("SenateZCView", "btn_send");
  await client.shows("AwardView");
  await client.gone("SenateZCView");
  expect([client.times("CSdistribute"), client.times("CSdistributeReward")]).toEqual([1, 1]);
  expect(role.bag.count(COIN)).toBeGreaterThan(before);
});
