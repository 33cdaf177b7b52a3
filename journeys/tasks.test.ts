import { beforeAll, expect, it } from "vitest";
import { rowsOf } from "../src/data/rows";
import { CTask } from "../src/data/tables";
import { TaskEnum } from "../src/game/tasks/TaskEnum";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { bookOf } from "../standin/game/taskBook";
import { Client } from "./Client";

const MILL = 1;
/** The tasks of an income of 100,000, and of a better mill. */
const [RICH, MILL_5] = [2007, 2001];
const LAST_MAIN = 1064;
const strip = "mainTask/com_task1";

let client: Client;
let role: Role;
const claims: number[] = [];

beforeAll(async () => {
  client = await Client.start({
    watch: ({ name, message }) => {
      if (name === "CSGetAward") claims.push((message as { missionId: number }).missionId);
    },
  });
  await client.enter();
  [role] = client.standins.game.roles.values() as Iterable<Role> as [Role];
});

const shown = () =>
  client.page.evaluate(() => {
    const { txt_doc, txt_step } = App.mainView.parts.mainTask.parts.com_task1.parts;
    return [txt_doc.text, txt_step.text];
  });
const isUnfolded = () =>
  client.page.evaluate(() => App.mainView.parts.mainTask.parts.com_taskDetails.visible);
it("claims a task once, however hasty the player is, and goes on to the next", async () => {
  await expect.poll(shown).toEqual(["建造磨坊", "1/1"]);
  await client.doubleTap("MainView", strip);
  await expect.poll(shown).toEqual(["磨坊的夥計達到5人", "0/5"]);
  expect(claims).toEqual([1001]);
});

it("shows after a lost connection what was reached meanwhile", async () => {
  estateOf(role).work(MILL).workers = 5;
  client.standins.game.dropAll();
  await expect.poll(shown).toEqual(["磨坊的夥計達到5人", "5/5"]);
  // No player claims two tasks in half a second.
  await client.page.waitForTimeout(500);
  await client.tap("MainView", strip);
  await expect.poll(() => claims).toEqual([1001, 1002]);
});

it("unrolls the list of all tasks at a higher grade, and follows the one that the player goes for", async () => {
  client.standins.game.command(role, "taskto 1010");
  await expect.poll(shown).toEqual(["完成貿易3次", "0/3"]);
  role.change({ level: 3 });
  await expect.poll(isUnfolded).toBe(true);
  role.change({ moneySpeed: 100_000 });
  client.standins.game.command(role, "taskto 1010");
  const claimable = () =>
    client.page.evaluate(() => App.TaskUtil.Model.branchTaskArr.some(({ state }) => state === 1));
  await expect.poll(claimable).toBe(true);
  await client.doubleTap("MainView", "mainTask/com_taskDetails/list/0");
  await expect.poll(() => claims).toEqual([1001, 1002, RICH]);
  await expect.poll(claimable).toBe(false);
  expect(await isUnfolded()).toBe(true);
  // With the reward the player hears what the new level has opened.
  await client.shows("SystemOpenView");
  await client.close("SystemOpenView");
  // The town is built after the login.
  await client.page.waitForFunction((kind) => App.LayerMgr.mainScene?.findBuildById(kind), MILL);
  // A tap so soon after a claim isn't meant for the next row.
  await client.page.waitForTimeout(500);
  await client.tap("MainView", "mainTask/com_taskDetails/list/0");
  await client.shows("BuildInfoView");
  await expect.poll(isUnfolded).toBe(false);
  expect((await shown())[0]).toBe("磨坊達到5級");
});

it("after the last main task the strip leads to the other tasks, and goes with the last of them", async () => {
  await client.close("BuildInfoView");
  const { claimed } = bookOf(role);
  const tell = () => client.standins.game.command(role, `taskto ${LAST_MAIN}`);
  claimed.add(LAST_MAIN);
  tell();
  await expect.poll(shown).toEqual(["磨坊達到5級", "2/5"]);

  const branches = rowsOf(CTask).filter(({ type }) => type === TaskEnum.Task_branch);
  for (const { id } of branches) if (id !== MILL_5) claimed.add(id);
  for (const mill of estateOf(role).ofKind(MILL)) mill.level = 5;
  tell();
  await expect.poll(shown).toEqual(["磨坊達到5級", "5/5"]);
  await client.tap("MainView", strip);
  await expect.poll(() => claims.at(-1)).toBe(MILL_5);
  const isGone = () => client.page.evaluate(() => App.mainView.parts.mainTask.parent === null);
  await expect.poll(isGone).toBe(true);
});
