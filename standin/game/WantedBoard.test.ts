import { afterEach, beforeEach, expect, it } from "vitest";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";
import { boardOf } from "./WantedBoard";
import { warOf } from "./War";

const [ANN, BO] = [2001, 2004];
const [CHASE, BEAT_BACK] = [4, 5];
const [LETTER, GOLD] = [3009, 1002];

let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer());
  role.level = 12;
  for (const hero of heroesOf(role).list) heroesOf(role).harden(hero, 1_000_000_000);
});
afterEach(() => server.leave());

const list = async () => (await player.ask("CSGetWantedList", "SCGetWantedList")).wantedRoleList;
const detail = (wantedId = "") => player.ask("CSGetWantedDetail", "SCGetWantedDetail", { wantedId });
/** Sends a hero against a wanted person or a chaser, and fights. */
async function fight(guestId: number, wantedId = "") {
  await player.ask("CSWantedSendGuest", "SCComMatch", { batleGuestData: [{ guestId, pos: 0 }], wantedId });
  return player.ask("CSComFight", "SCComFight", { selectIndex: 0 });
}

it("a neighbour becomes wanted for one letter, although the answer got lost", async () => {
  const wanted = server.neighbours.find((one) => !boardOf(role).noticeOn(one));
  const want = { wantedRoleId: wanted?.id };
  expect(await player.ask("CSWant", "SCComMatch", want)).toMatchObject({
    type: 6,
    comMatch: [{ simRole: { roleId: wanted?.id } }],
  });
  const letters = role.bag.count(LETTER);
  for (let i = 0; i < 2; i++) {
    const publish = await player.ask("CSPublishWanted", "SCPublishWanted", { ...want, type: 1 });
    expect(publish.resultCode).toBe(1);
  }
  expect(role.bag.count(LETTER)).toBe(letters - 1);
  expect((await list()).at(-1)).toMatchObject({
    simpleRole: { roleId: wanted?.id },
    publisherName: role.name,
  });
  expect(await player.ask("CSWant", "SCTip", want)).toMatchObject({ resultCode: 416044 });
});

it("whoever is wanted can be chased once, for gold", async () => {
  const wantedId = (await list()).at(-1)?.wantedId;
  const chase = () => player.ask("CSChase", "SCChase", { wantedId, type: CHASE });
  expect(await chase()).toMatchObject({ resultCode: 1, type: CHASE });
  const gold = role.bag.count(GOLD);
  const { rewardData } = await fight(ANN, wantedId);
  const { goldReward, chaserRoleList } = await detail(wantedId);
  expect(rewardData.at(-1)).toEqual({ baseId: GOLD, count: goldReward });
  expect(role.bag.count(GOLD) - gold).toBe(goldReward);
  expect(chaserRoleList.at(-1)?.simpleRole?.roleId).toBe(role.id);
  expect((await list()).at(-1)?.pursuit).toBe(1);
  expect((await chase()).resultCode).toBe(2);
});

it("the player is chased, too, and can beat them back a few times", async () => {
  server.command(role, "wanted 2");
  const own = (await list()).find(({ simpleRole }) => simpleRole?.roleId === role.id);
  const { chaserRoleList, wantedRoleData } = await detail(own?.wantedId);
  const chaser = chaserRoleList[0]?.simpleRole?.roleId;
  expect(await player.ask("CSChase", "SCChase", { wantedId: chaser })).toMatchObject({ type: BEAT_BACK });
  await fight(BO, chaser);
  const after = await detail(own?.wantedId);
  expect(after.wantedRoleData?.beatBackTimes).toBe((wantedRoleData?.beatBackTimes ?? 0) - 1);
  expect(after.chaserRoleList[0]?.defeatNum).toBe(0);
});

it("if others take the last places while a player gets ready, his heroes stay fresh, and he reads why", async () => {
  const [notice] = boardOf(role).notices.slice(-1);
  if (!notice) throw new Error("nobody is wanted");
  const batleGuestData = [{ guestId: ANN, pos: 0 }];
  await player.ask("CSWantedSendGuest", "SCComMatch", { batleGuestData, wantedId: notice.id });
  for (const by of server.neighbours)
    if (boardOf(role).isOpenTo(by, notice)) boardOf(role).enter(notice, by, 1);
  const { length } = notice.chasers;
  expect((await player.ask("CSComFight", "SCTip", { selectIndex: 0 })).resultCode).toBe(416045);
  expect([notice.chasers.length, warOf(role).heroes]).toEqual([length, []]);
});
