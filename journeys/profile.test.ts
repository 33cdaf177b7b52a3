import { beforeAll, expect, it } from "vitest";
import { boxOf } from "../standin/game/letters";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

/** What the ribbon over the painting says. */
const titleWorn = () =>
  client.page.evaluate(() => {
    const { group_title } = viewOf("RoleMainView").parts;
    return group_title.visible ? group_title.parts.txt_title.text : "";
  });

beforeAll(async () => {
  client = await Client.start();
  await client.enter();
  await client.page.evaluate(() => Object.assign(App.NetManager.times, { pauses: [0, 0, 0] }));
  role = await client.role();
});

const nameOnPlate = () => client.page.evaluate(() => viewOf("RoleMainView").parts.txt_name.text);
const written = () => client.page.evaluate(() => viewOf("RoleRenameView").parts.txt_input.text);

it("has another name at once, and pays for it once", async () => {
  await client.tap("MainView", "mainTop/btn_head");
  await client.tap("RoleMainView", "btn_rename");
  await client.shows("RoleRenameView");
  const old = role.name;
  await client.tap("RoleRenameView", "btn_random");
  await expect.poll(written).not.toBe(old);
  const name = await written();
  await client.doubleTap("RoleRenameView", "btn_rename");
  await expect.poll(nameOnPlate).toBe(name);
  expect([role.name, client.times("CSUpdateRoleName"), role.bag.count(3005)]).toEqual([name, 1, 19]);
});

it("has the name that the server has, though its answer got lost", async () => {
  await client.tap("RoleRenameView", "btn_random");
  await expect.poll(written).not.toBe(role.name);
  client.cutsAt = "SCUpdateRoleName";
  await client.tap("RoleRenameView", "btn_rename");
  const name = await written();
  await expect.poll(nameOnPlate).toBe(name);
  expect([role.name, role.bag.count(3005)]).toEqual([name, 18]);
  await client.close("RoleRenameView");
});

it("chooses a home town once, and gets a letter from there", async () => {
  await client.tap("RoleMainView", "btn_pos");
  await client.tap("RolePosView", "list_city/1");
  await client.tap("RolePosView", "list_place/1");
  await client.doubleTap("RolePosView", "btn_ok");
  await client.gone("RolePosView");
  expect([client.times("CSUpdateLocation"), boxOf(role).mails.at(-1)?.sender]).toEqual([1, "杭州會館"]);
  await client.tap("RoleMainView", "btn_pos");
  await client.shows("RolePosView");
  expect(await client.page.evaluate(() => viewOf("RolePosView").pages.state.selectedPage)).toBe("settled");
  await client.close("RolePosView");
});

it("leaves the figure alone on the screen while nobody touches it", async () => {
  const page = () => client.page.evaluate(() => viewOf("RoleMainView").pages.c1.selectedPage);
  await client.hold("RoleMainView", "btn_body", 1300);
  expect(await page()).toBe("figure");
  await client.tap("RoleMainView", "btn_body");
  expect(await page()).toBe("profile");
});

it("pays once for a fashion, which stays chosen, and wears it after a lost connection", async () => {
  const shown = () => client.page.evaluate(() => viewOf("RoleSkinView").parts.txt_title.text);
  await client.tap("RoleMainView", "btn_skin");
  await client.tap("RoleSkinView", "btn_fashion");
  await client.tap("RoleSkinView", "list/1");
  await expect.poll(shown).toBe("流金0級");
  await client.doubleTap("RoleSkinView", "btn_up");
  await expect.poll(shown).toBe("流金1級");
  expect([role.fashionSkins, role.bag.count(8202)]).toEqual([[10201], 19]);
  client.cutsAt = "SCChangeSkin";
  await client.tap("RoleSkinView", "btn_clothing");
  await expect.poll(() => client.page.evaluate(() => App.roleData.curSkinId)).toBe(10201);
  expect(role.skinId).toBe(10201);
  await client.tap("RoleSkinView", "btn_up");
  await expect.poll(shown).toBe("流金2級");
});

it("wears a title that the player has, but no other one", async () => {
  const obj = { tId: 202, validityTime: 0 };
  role.adornings.push(obj);
  role.send("SCActivityAdorning", { obj });
  await client.close("RoleSkinView");
  await client.tap("RoleMainView", "btn_decorate");
  await client.tap("RoleDecorateView", "btn_title");
  await client.tap("RoleDecorateView", "list/1/list/0");
  await client.doubleTap("RoleDecorateView", "btn_use");
  await expect.poll(titleWorn).toBe("金牌掌櫃");
  await client.tap("RoleDecorateView", "list/0/list/0");
  const canWear = () => client.page.evaluate(() => viewOf("RoleDecorateView").parts.btn_use.visible);
  expect([await canWear(), client.times("CSUpdateAdorning"), role.worn[2]]).toEqual([false, 1, 202]);
});
