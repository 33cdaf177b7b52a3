import { afterEach, beforeEach, expect, it } from "vitest";
import { DAY_MS, HOUR_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { marketOf, type Project } from "./Market";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const CONTRACT = 3011;
const [POETRY, SHIP] = [1, 8];
const EXPERIENCE = 1011;
const [SCHOLARS_BOARD, SCHOLARS] = [8, 1];

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = 20_000 * DAY_MS;
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ level: 10 });
});
afterEach(() => server.leave());

const contract = (baseProjectId: number, useItemCount: number) =>
  player.ask("CSContractProject", "SCContractProject", { baseProjectId, useItemCount });
const list = () => player.ask("CSProjectList", "SCProjectList");
const detail = (projcetId: string) => player.ask("CSProjectDetail", "SCProjectDetail", { projcetId });
const challenge = (projectId: string, seat: number) =>
  player.ask("CSChallenge", "SCChallenge", { projectId, seat });
const others = (fits: (project: Project) => boolean) =>
  marketOf(role).all.find((project) => project.founder !== role && fits(project)) as Project;

it("the town has projects of all types, with free and with taken seats, and others when they are over", async () => {
  const { projectList, projectIdList } = await list();
  expect([new Set(projectList.map(({ baseProjectId }) => baseProjectId)).size, projectIdList]).toEqual([
    9,
    [],
  ]);
  expect(new Set(projectList.map(({ curJoinerNum }) => curJoinerNum)).size).toBe(5);
  now += 9 * HOUR_MS;
  const later = new Set((await list()).projectList.map(({ projectId }) => projectId));
  expect(projectList.some(({ projectId }) => later.has(projectId))).toBe(false);
});

it("contracts are counted and paid for, and yield experience until the time is over", async () => {
  const owned = role.bag.count(CONTRACT);
  const { maxCount, quaData } = await player.ask("CSMaxContractCount", "SCMaxContractCount");
  expect([maxCount, quaData?.totalQua]).toEqual([1, 110]);
  expect((await contract(POETRY, 0)).resutlCode).toBe(2);
  const { resutlCode, projcetId, curCount } = await contract(POETRY, 2);
  expect([resutlCode, curCount, owned - role.bag.count(CONTRACT)]).toEqual([1, 1, 2]);
  expect((await contract(SHIP, 2)).resutlCode).toBe(2);
  expect((await detail(projcetId)).endTime).toBe((now + 2 * HOUR_MS) / 1000);
  const finish = player.next("SCProjectFinish");
  now += 3 * HOUR_MS;
  expect((await list()).projectIdList).toEqual([]);
  expect((await finish).rewardData[0]).toMatchObject({ baseId: EXPERIENCE, count: 120 * 110 });
  expect(role.bag.count(EXPERIENCE)).toBe(120 * 110);
});

it("a free seat is taken at once, but only the next one, and nobody has two", async () => {
  const free = others(({ isFull }) => !isFull);
  const faster = server.neighbours.find((one) => !marketOf(one).of(one).length) as Role;
  const wanted = free.nextSeat;
  free.sit(faster, wanted, now);
  expect((await challenge(free.id, wanted)).simpleRole).toBeUndefined();
  free.seats.pop();
  const seat = free.nextSeat;
  expect((await challenge(free.id, seat + 1)).resultCode).toBe(2);
  expect(await challenge(free.id, seat)).toMatchObject({ resultCode: 1, simpleRole: undefined });
  expect((await detail(free.id)).joinerList.at(-1)).toMatchObject({ seat, simpleRole: { name: "ann" } });
  const full = others(({ isFull }) => isFull);
  expect((await challenge(full.id, 2)).resultCode).toBe(2);
});

it("experience wins seats in duels, but never the founder's; after a lost duel the player has to rest", async () => {
  const { id, row } = others(({ isFull }) => isFull);
  expect((await challenge(id, 1)).simpleRole).toBeUndefined();
  const rivals: string[] = [];
  let outcome = await challenge(id, 2);
  while (outcome.resultCode !== 1) {
    expect([outcome.joinerData, (await challenge(id, 2)).simpleRole]).toEqual([undefined, undefined]);
    server.command(role, `experience ${row.type} 9000000`);
    now += 60_000;
    outcome = await challenge(id, 2);
    rivals.push(outcome.simpleRole?.name ?? "");
  }
  expect(outcome).toMatchObject({ joinerData: { seat: 2, simpleRole: { name: "ann" } }, projcetId: id });
  expect(outcome.recordList.at(-1)).toMatchObject({ eventType: 3, roleName: "ann" });
});

it("neighbours fight for the player's seat: he gets reports, and keeps what a lost seat has yielded", async () => {
  const free = others(({ isFull }) => !isFull);
  await challenge(free.id, free.nextSeat);
  now += 10 * 60_000;
  const lost = player.next("SCDefeatTip");
  while (free.seatOf(role)) server.command(role, "rival 1");
  const { time, rewardData, simpleRole } = await lost;
  expect([time, rewardData[0]?.count]).toEqual([600, role.bag.count(free.row.qualifications)]);
  const { reportList } = await player.ask("CSReportList", "SCReportList");
  expect(reportList[0]).toMatchObject({ win: 2, projectId: free.id, simpleRole: { name: simpleRole?.name } });
  expect(reportList.slice(1).every(({ win }) => win === 1)).toBe(true);
});

it("last week's best can be liked once, and anybody's project be found", async () => {
  const ask = { type: SCHOLARS_BOARD, projectType: SCHOLARS };
  const board = player.next("SCGetRankMessage");
  const { simpleRole, likeState, lastWeekQualifications } = await player.ask(
    "CSFamousRank",
    "SCFamousRank",
    ask,
  );
  expect([!!simpleRole, lastWeekQualifications > 1000, likeState]).toEqual([true, true, 1]);
  expect((await board).rankList.length).toBeGreaterThan(50);
  const like = () => player.ask("CSlikeLastWeek", "SClikeLastWeekResult", { projectType: SCHOLARS_BOARD });
  expect([(await like()).resultCode, (await like()).resultCode]).toEqual([1, 2]);
  expect((await player.ask("CSFamousRank", "SCFamousRank", ask)).likeState).toBe(0);
  const { founder, id } = others(() => true);
  const find = (roleId: string) => player.ask("CSSearch", "SCSearch", { roleId });
  expect((await find(founder.id)).projectList.map(({ projectId }) => projectId)).toContain(id);
  expect((await find("nobody")).resultCode).toBe(2);
});
