import { afterEach, beforeEach, describe, expect, it } from "vitest";
import { RawReply } from "../formServer";
import type { Role } from "../game/Role";
import { TestClient } from "../game/TestClient";
import { type Standins, startStandins } from "../main";

let standins: Standins;

beforeEach(async () => {
  standins = await startStandins();
});
afterEach(() => standins.stop());

async function post(
  url: string,
  form: Record<string, string>,
): Promise<{ code: number; msg: string; data: never }> {
  return (await fetch(url, { method: "POST", body: new URLSearchParams(form) })).json();
}

it("leads an operator's player to the game server", async () => {
  const { account, game } = standins;
  const login = await post(`${account.url}/mg/Login`, { userId: "7", sign: "s", plat: "kelu" });
  const player = { user: "7", token: login.data as string };
  const area = (await post(`${account.url}/mg/PlayLastArea`, player)).data as { tag: string };
  const confirmed = await post(`${account.url}/mg/LoginServer`, { ...player, tag: area.tag });
  expect(confirmed).toMatchObject({
    code: 0,
    data: {
      tag: area.tag,
      accountId: `7@${area.tag}`,
      ip: game.address.host,
      port: String(game.address.port),
    },
  });
  const { accountId: userName, token } = confirmed.data as Record<"accountId" | "token", string>;
  const line = await TestClient.connect(game);
  const isMade = async () =>
    (await line.ask("CSCreateRole", "SCCreateRole", { userName, roleName: "趙七", sex: 1, job: 1 }))
      .resultCode === 1;
  await line.ask("CSLogin", "SCKickRoleOffline", { userName, token: "a guess" });
  expect(await isMade()).toBe(false);
  await line.ask("CSLogin", "SCLogin", { userName, token });
  expect(await isMade()).toBe(true);
  await line.ask("CSLogin", "SCKickRoleOffline", { userName });
  await line.ask("CSLogin", "SCRoleData", { userName, token });
  expect((await post(`${account.url}/mg/PlayAreaList`, player)).data).toMatchObject([{ tag: area.tag }]);
  expect((await post(`${account.url}/mg/AreaList`, { ...player, token: "other", type: "1" })).code).not.toBe(
    0,
  );
});

it("fails where a test wants it to", async () => {
  const { account } = standins;
  account.failures.set("/mg/Login", { code: 9, msg: "維護中" });
  expect(await post(`${account.url}/mg/Login`, { userId: "7", sign: "s" })).toEqual({
    code: 9,
    msg: "維護中",
  });
  account.failures.set("/mg/Login", new RawReply(503));
  expect((await fetch(`${account.url}/mg/Login`)).status).toBe(503);
});

it("keeps the first steps that a client reports", async () => {
  await post(`${standins.log.url}/log/CSLogStep`, { deviceId: "123", step: "2" });
  expect(standins.log.steps).toEqual([{ deviceId: "123", step: 2 }]);
});

describe("a payment", () => {
  const [PACK, GOLD_OF_PACK] = [2, 300];
  let player: TestClient;
  let role: Role;

  beforeEach(async () => {
    player = await TestClient.enter(standins.game, "ann");
    role = standins.game.roles.get("ann") as Role;
  });

  async function pay(): Promise<number> {
    const { url } = standins.account;
    const token = (await post(`${url}/mg/Login`, { userId: "7", sign: "s" })).data as string;
    const form = { user: "7", token, roleid: role.id, extension: btoa(String(PACK)) };
    const orderId = (await post(`${url}/recharge/GetOrderId`, form)).data as string;
    return (await post(`${url}/recharge/Pay`, { orderId })).code;
  }

  it("brings what a direct purchase would, once, however often it's confirmed", async () => {
    standins.game.payments.confirmations = 3;
    const before = role.gold;
    const told = player.next("SCRecharge");
    expect(await pay()).toBe(0);
    expect(await told).toMatchObject({ resultCode: 1, shopId: PACK });
    const gain = role.gold - before;
    expect(gain).toBeGreaterThanOrEqual(GOLD_OF_PACK);
    await player.ask("CSHeartBeat", "SCHeartBeat");
    expect(role.gold).toBe(before + gain);
    // Another order for the same goods counts again.
    standins.game.payments.confirmations = 1;
    const next = player.next("SCRecharge");
    await pay();
    await next;
    expect(role.gold).toBeGreaterThanOrEqual(before + gain + GOLD_OF_PACK);
  });

  it("that comes through while its buyer is away waits for him", async () => {
    const before = role.gold;
    player.socket.close();
    await expect.poll(() => role.session).toBeUndefined();
    await pay();
    expect(role.gold).toBe(before);
    player = await TestClient.enter(standins.game, "ann");
    await expect.poll(() => role.gold).toBeGreaterThan(before);
  });

  it("that is refused brings nothing", async () => {
    standins.game.payments.isRefused = true;
    const before = role.gold;
    expect(await pay()).not.toBe(0);
    await player.ask("CSHeartBeat", "SCHeartBeat");
    expect(role.gold).toBe(before);
  });
});
