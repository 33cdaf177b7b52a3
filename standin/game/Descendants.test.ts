import { afterEach, beforeEach, expect, it } from "vitest";
import { MINUTE_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [SILVER, PILL] = [1001, 2002];
const BOOKS = [4001, 4002, 4003, 4004, 4005];

let now = 1_000_000;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => now));
  role.level = 5;
  server.command(role, "meet 3001");
});
afterEach(() => server.leave());

const list = async () => (await player.ask("CSPupilSoltList", "SCPupilSoltList", {})).soltArray;
const name = (pupilName: string[], eduLv = 1) =>
  player.ask("CSNameGiving", "SCNameGiving", { index: 1, eduLv, pupilName });
const teach = () => player.ask("CSEducation", "SCEducation", { index: 1 });

it("a child gets its name, learns for silver and spirit, and leaves with a profession", async () => {
  server.command(role, "gpupil");
  const [first] = await list();
  const [child] = first?.pupils ?? [];
  expect([first?.open, child?.noName, first?.curSpirit]).toEqual([1, 0, 60]);
  expect([await teach(), await name(["somebody"]), await name([child?.pupilName ?? ""], 3)]).toMatchObject(
    Array(3).fill({ resultCode: 2 }),
  );
  await name([child?.pupilName ?? ""]);
  role.bag.give([[SILVER, 1_000_000]]);
  const { knowledge, moneySpeed } = role;
  const { solt } = await teach();
  expect([solt?.progruess, solt?.curSpirit]).toEqual([100, 59]);
  expect([role.knowledge > knowledge, role.moneySpeed >= moneySpeed]).toEqual([true, true]);
  expect(await player.ask("CSAdult", "SCAdult", { index: 1 })).toMatchObject({ resultCode: 2 });

  server.command(role, "addPupilEducationMultiple 100");
  const books = () => BOOKS.reduce((sum, id) => sum + role.bag.count(id), 0);
  const before = books();
  const { p1, solt: left } = await player.ask("CSAdult", "SCAdult", { index: 1 });
  expect([p1.length, p1[0]?.pupilName, left?.pupils, books() > before]).toEqual([
    1,
    child?.pupilName,
    [],
    true,
  ]);
});

it("spirit returns by the minute up to the grade's limit; pills go beyond", async () => {
  server.command(role, "gpupil 1");
  await name((await list())[0]?.pupils.map(({ pupilName }) => pupilName) ?? []);
  role.bag.give([[SILVER, 1_000_000]]);
  for (let i = 0; i < 3; i++) await teach();
  now += MINUTE_MS;
  const spirit = async () => (await list())[0]?.curSpirit;
  expect(await spirit()).toBe(58);
  now += 60 * MINUTE_MS;
  expect(await spirit()).toBe(60);
  await player.ask("CSUseItemRecovery", "SCUseItemRecovery", { index: 1, useCount: 2 });
  expect([await spirit(), role.bag.count(PILL)]).toEqual([80, 18]);
});

it("an outing brings nobody while every seat is taken", async () => {
  server.command(role, "gpupil");
  server.command(role, "gpupil");
  expect((await list()).map(({ pupils }) => pupils.length)).toEqual([1, 0, 0, 0, 0]);
});
