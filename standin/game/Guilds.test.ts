import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

const [PRESIDENT, VICE, MEMBER] = [1, 2, 4];
const [APPLY, ANY] = [1, 2];
const [AGREE, REFUSE_ALL] = [1, 4];

let now = 1e12;
let server: GameServer;
let ann: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player: ann, role } = await onePlayer(() => now));
  role.change({ gold: 5000 });
});
afterEach(() => {
  vi.useRealTimers();
  return server.leave();
});

const guilds = async () => (await ann.ask("CSGangList", "SCGangList")).gList;
const own = async (who = ann) => (await who.ask("CSGangMessage", "SCGangMessage")).gang;
const join = (type: number, gangId = "") => ann.ask("CSJoinInGang", "SCJoinInGang", { type, gangId });
const exit = async () => (await ann.ask("CSExitGang", "SCExitGang")).resultCode;
const found = (gName: string, auto: number) =>
  ann.ask("CSCreateGang", "SCCreateGang", { headId: 1, gName, auto });
const members = async (gangId = "") =>
  (await ann.ask("CSGangMemberList", "SCGangMemberList", { gangId })).gmStructList;

it("some guilds take whoever comes, others think about it", async () => {
  const list = await guilds();
  const open = list.find(({ auto }) => auto === 1);
  const choosy = list.find(({ auto }) => auto === 0);
  expect((await members(open?.gId)).slice(0, 2).map(({ primission }) => primission)).toEqual([
    PRESIDENT,
    VICE,
  ]);
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  await join(APPLY, choosy?.gId);
  expect(await own()).toBeFalsy();
  vi.advanceTimersByTime(20_000);
  expect((await own())?.gId).toBe(choosy?.gId);

  expect((await join(APPLY, open?.gId)).resultCode).toBe(2);
  expect([await exit(), (await join(ANY)).resultCode, await exit()]).toEqual([1, 1, 1]);
  // After leaving a guild a second time, a player has to wait.
  expect((await join(ANY)).resultCode).toBe(2);
  now += 3_600_000;
  expect((await join(ANY)).resultCode).toBe(1);
});

it("who founds a guild decides who belongs to it and what they may do", async () => {
  const { gold } = role;
  const results = [await found("鴻運商會", 0), await found("ours", 0), await found("more", 0)];
  expect([results.map(({ resultCode }) => resultCode), gold - role.gold]).toEqual([[2, 1, 2], 500]);
  const { gId = "" } = (await own()) ?? {};
  let bob = await TestClient.enter(server, "bob");
  const bobsRole = server.role("100002") as Role;
  const apply = () => bob.ask("CSJoinInGang", "SCJoinInGang", { type: APPLY, gangId: gId });
  const answer = (type: number, theRoleId?: string) =>
    ann.ask("CSApprovalJoinInApplication", "SCApprovalJoinInApplication", { type, theRoleId });
  await apply();
  await answer(REFUSE_ALL);
  expect(await own(bob)).toBeFalsy();
  await apply();
  bob.socket.close();
  await expect.poll(() => bobsRole.session).toBeUndefined();
  await answer(AGREE, bobsRole.id);
  bob = await TestClient.connect(server);
  expect((await bob.ask("CSLogin", "SCTip", { userName: "bob" })).text).toEqual(["ours"]);
  expect((await own(bob))?.gId).toBe(gId);

  const appoint = () =>
    ann.ask("CSAppointment", "SCAppointment", { theRoleId: bobsRole.id, jurisdiction: VICE });
  expect((await appoint()).resultCode).toBe(2);
  Object.assign(role.guild?.members.get(bobsRole) ?? {}, { total: 9000 });
  expect((await appoint()).resultCode).toBe(1);
  expect([await exit(), (await ann.ask("CSDissolutionGang", "SCDissolutionGang")).resultCode]).toEqual([
    2, 2,
  ]);
  await ann.ask("CStransferPresident", "SCtransferPresident", { theRoleId: bobsRole.id });
  expect((await members(gId)).map(({ primission }) => primission)).toEqual([MEMBER, PRESIDENT]);
  const expelled = ann.next("SCClearGangMessage");
  bob.send("CSKickMember", { roleId: role.id });
  await expelled;
  expect(await own()).toBeFalsy();
  expect((await bob.ask("CSDissolutionGang", "SCDissolutionGang")).resultCode).toBe(1);
  expect(await guilds()).toHaveLength(8);
});
