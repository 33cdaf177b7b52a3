import { beforeAll, expect, it } from "vitest";
import { EsystemType } from "../src/ui/open/EsystemType";
import { guildsOf } from "../standin/game/Guilds";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const HOME = "GuildMainView";
const YARD = "frame/scene_guild/pane/comp_yard";
const VICE = 2;
/** The id of a tip in `CText`. */
const IS_FULL = 405004;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12, gold: 2000 });
  await client.enter();
});

const enter = () => client.page.evaluate((id) => App.MainUtils.openEnterView(id), EsystemType.Guild);
const header = () =>
  client.page.evaluate(() => {
    const { btn_info, btn_apply } = viewOf("GuildMainView").parts;
    const { txt_name, txt_members } = btn_info.parts;
    return `${txt_name.text} ${txt_members.text.split("/")[0]} ${btn_apply.visible}`;
  });
const members = () =>
  client.page.evaluate(() => {
    const { list } = viewOf("GuildMemberView").parts;
    return list.count;
  });

it("founds a guild once, and lets in new members", async () => {
  const { gold } = role;
  await enter();
  await client.tap("GuildNoGuildView", "frame/comp_square/btn_create");
  await client.shows("GuildCreateView");
  await client.page.evaluate(() => {
    const { txt_name, btn_auto } = viewOf("GuildCreateView").parts;
    txt_name.text = "同舟會";
    btn_auto.selected = false;
  });
  await client.doubleTap("GuildCreateView", "btn_create");
  await client.gone("GuildNoGuildView");
  await expect.poll(header).toBe("同舟會 1 true");
  expect([client.times("CSCreateGang"), gold - role.gold]).toEqual([1, 500]);

  const loners = role.server.neighbours.filter((one) => !one.guild).slice(0, 3);
  for (const one of loners) role.guild?.applicants.add(one);
  await client.tap(HOME, "btn_apply");
  await client.doubleTap("GuildApproveListView", "list/0/btn_agree");
  await expect.poll(() => role.guild?.members.size).toBe(2);
  await client.tap("GuildApproveListView", "btn_refuseAll");
  await expect.poll(() => role.guild?.applicants.size).toBe(0);
  expect(role.guild?.members.size).toBe(2);
  await client.close("GuildApproveListView");
  await expect.poll(header).toBe("同舟會 2 true");
});

it("appoints a member who has done enough for the guild", async () => {
  const [, friend] = [...(role.guild?.members ?? [])];
  if (!friend) throw new Error("nobody has joined");
  await client.tap(HOME, `${YARD}/btn_shcy`);
  await client.tap("GuildMemberView", "list/1/btn_manager");
  await client.tap("GuildManagerView", "btn_2");
  await client.shows("GuildManagerView");
  expect(client.times("CSAppointment")).toBe(0);
  await client.close("GuildManagerView");

  friend[1].total = 9000;
  await client.tap("GuildMemberView", "btn_back");
  await client.gone("GuildMemberView");
  await client.tap(HOME, `${YARD}/btn_shcy`);
  await expect.poll(members).toBe(2);
  await client.tap("GuildMemberView", "list/1/btn_manager");
  await client.tap("GuildManagerView", "btn_2");
  await client.gone("GuildManagerView");
  await expect.poll(() => friend[1].position).toBe(VICE);
  await client.tap("GuildMemberView", "btn_back");
  await client.gone("GuildMemberView");
});

it("a new name is paid for once, also when the connection breaks meanwhile", async () => {
  const { gold } = role;
  await client.tap(HOME, "btn_info");
  await client.tap("GuildMyInfoView", "btn_rename");
  await client.shows("GuildChangeNameView");
  await client.type("GuildChangeNameView", "txt_input", "分號");
  client.cutsAt = "CSUpdateGangMessage";
  await client.doubleTap("GuildChangeNameView", "btn_change");
  await client.gone("GuildChangeNameView");
  await expect.poll(header).toBe("同舟會分號 2 true");
  expect(gold - role.gold).toBe(500);
  await client.close("GuildMyInfoView");
});

it("a new notice keeps a new name that the server hasn't confirmed yet, whatever tip comes meanwhile", async () => {
  const { gold } = role;
  const { game } = client.standins;
  await client.tap(HOME, "btn_info");
  await client.type("GuildMyInfoView", "txt_notice", "風雨同舟");
  await client.tap("GuildMyInfoView", "btn_rename");
  await client.type("GuildChangeNameView", "txt_input", "二");
  await game.holdWhile(async () => {
    role.explain(IS_FULL);
    await client.tap("GuildChangeNameView", "btn_change");
    game.held?.shift()?.();
    await client.tap("GuildMyInfoView", "btn_save");
  });
  await client.gone("GuildMyInfoView");
  await expect.poll(header).toBe("同舟會分號二 2 true");
  expect(role.guild?.details.notice).toContain("風雨同舟");
  expect(gold - role.gold).toBe(500);
});

it("expels a member, and hands the guild over to another one", async () => {
  const { guild, server } = role;
  guild?.add(server.neighbours.find((one) => !one.guild) as Role);
  await client.tap(HOME, `${YARD}/btn_shcy`);
  await client.tap("GuildMemberView", "list/2/btn_manager");
  await client.tap("GuildManagerView", "btn_kick");
  await client.tap("AlertView", "btn_confirm");
  await expect.poll(members).toBe(2);
  await client.tap("GuildMemberView", "list/1/btn_manager");
  await client.tap("GuildManagerView", "btn_1");
  await expect.poll(() => guild?.president).not.toBe(role);
  await client.close("GuildMemberView");
});

it("a player who is expelled while away leaves the guild's chat, and sees the houses of all guilds", async () => {
  const chat = () =>
    client.page.evaluate(() => {
      const { parts, pages } = viewOf("ChatMainView");
      return `${pages.c_channel.selectedPage} ${parts.chatList.count}`;
    });
  await client.page.evaluate(() => App.ViewMgr.openPanel("ChatMainView"));
  await client.tap("ChatMainView", "tab1");
  const before = Number((await chat()).split(" ")[1]);
  await client.type("ChatMainView", "txt_input", "各位早");
  await client.doubleTap("ChatMainView", "btn_send");
  await expect.poll(async () => Number((await chat()).split(" ")[1])).toBeGreaterThan(before);
  expect(client.times("CSChat")).toBe(1);

  role.server.dropAll();
  role.guild?.remove(role);
  await client.gone(HOME);
  expect(await chat()).toMatch(/^world/);
  await client.close("ChatMainView");
  await enter();
  await client.tap("GuildNoGuildView", "frame/comp_square/btn_rank");
  const guilds = guildsOf(role.server).map(({ gang }) => gang);
  guilds.sort((a, b) => (b.moneySpeed ?? 0) - (a.moneySpeed ?? 0));
  const [open, choosy] = [1, 0].map((kind) => guilds.findIndex(({ auto }) => auto === kind));
  await client.tap("GuildApplyListView", `list/${choosy}`);
  await client.tap("GuildInfoView", "btn_apply");
  await expect.poll(() => guildsOf(role.server).some(({ applicants }) => applicants.has(role))).toBe(true);
  await client.doubleTap("GuildApplyListView", `list/${open}/btn_apply`);
  await client.shows(HOME);
  await client.gone("GuildApplyListView");
  await expect.poll(header).toMatch(/ false$/);
  expect(role.guild).toBeTruthy();
});
