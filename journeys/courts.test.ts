import { beforeAll, expect, it } from "vitest";
import type { MainSceneFuNeiUI } from "../src/game/main/MainSceneFuNeiUI";
import type { MainSceneFuWaiUI } from "../src/game/main/MainSceneFuWaiUI";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const PETS = 8;
/** A feature that opens without an announcement. */
const RELATIONS = 65;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 2 });
  await client.enter();
});

/** Which of the scene's children stand in the middle of the screen. */
const inView = (panel: "MainSceneFuNeiUI" | "MainSceneFuWaiUI", names: readonly string[]) =>
  client.page.evaluate(
    ([view, list]) => {
      const scene = viewOf(view);
      return list.filter((name) => {
        const { x = -1, width = 0 } = scene.getBtn(name)?.rectToStage() ?? {};
        return x > 0 && x + width < App.stage.width;
      });
    },
    [panel, names] as const,
  );

it("shows the houses of the inner estate that are open, and its people always", async () => {
  await client.shows("MainSceneFuNeiUI");
  const shown = () =>
    client.page.evaluate(() => {
      const scene = viewOf("MainSceneFuNeiUI");
      return Object.entries(scene.parts).flatMap(([name, { visible }]) =>
        name.startsWith("btn_") && visible ? [name] : [],
      );
    });
  expect((await shown()).sort()).toEqual(["btn_castle", "btn_child", "btn_ma", "btn_nu", "btn_tst"]);
  expect(await inView("MainSceneFuNeiUI", ["btn_castle", "btn_pets"])).toEqual(["btn_castle"]);
  role.send("SCUpdateSysOpenId", { newOpenSysId: [RELATIONS] });
  await expect.poll(shown).toContain("btn_email");
});

it("brings the pets into view when asked for", async () => {
  await client.page.evaluate((pets) => {
    const scene = viewOf("MainSceneFuNeiUI");
    (scene.constructor as typeof MainSceneFuNeiUI).args = pets;
    scene.doGuide();
  }, PETS);
  await expect.poll(() => inView("MainSceneFuNeiUI", ["btn_castle", "btn_pets"])).toEqual(["btn_pets"]);
});

it("leads through the town outside, where the house that was asked for glows once", async () => {
  await client.page.evaluate(() => {
    findClass("MainSceneFuWaiUI").ModuleID = 4;
  });
  await client.tap("MainDownIconView", "btn_fuwai");
  await client.shows("MainSceneFuWaiUI");
  await expect.poll(() => inView("MainSceneFuWaiUI", ["btn0", "btn4", "btn11"])).toEqual(["btn4"]);
  const asked = () =>
    client.page.evaluate(() => {
      const scene = viewOf("MainSceneFuWaiUI");
      const { ModuleID } = scene.constructor as typeof MainSceneFuWaiUI;
      return [ModuleID, !!scene.getBtn("btn4")?.filters?.length];
    });
  await expect.poll(asked).toEqual([-1, true]);
  await client.tap("MainSceneFuWaiUI", "btn_back");
  await client.shows("MainScene");
  await client.gone("MainSceneFuWaiUI");
});
