import { beforeAll, describe, expect, it } from "vitest";
import { followUntil, LOOK_FRAMES } from "./beginner";
import { Client } from "./Client";
import { follow, nextHint } from "./finger";

const FIRST = 1001;
const LAST = 1020;
/** The connection breaks during this task. */
const UNLUCKY = 1008;
/** The player drags the new building of this task where it has no room. */
const CROWDED = 1003;
const [BOX, ROBBER] = [0.9, 0];
/** Before each task the player zooms the map in or out. */
const ZOOMS = [1.5, 1, 0.6];

/** Returns whether there was a new building to drag. */
const dragToCastle = (client: Client) =>
  client.page.evaluate(() => {
    const { newBuilding, chengbao } = App.LayerMgr.mainScene ?? {};
    if (chengbao) newBuilding?.building?.setXY(chengbao.x, chengbao.y);
    return !!newBuilding?.building;
  });

/** What the hand points at mustn't lie below something else, on low and on tall phones. */
describe.concurrent.each([1000, 1624])("on a screen of %i pixels", (height) => {
  let client: Client;
  const claimed: number[] = [];
  let hasTraded = false;

  beforeAll(async () => {
    client = await Client.start({
      beginners: true,
      height,
      // The guide follows what the player sees, so animations keep their speed.
      pace: 1,
      watch({ name, message }) {
        if (name === "CSGetAward") claimed.push((message as { missionId: number }).missionId);
        hasTraded ||= name === "SCExplore";
      },
    });
    await client.enter(true);
  });

  it("removes the guide's marks when the player pans the map instead of tapping there", {
    concurrent: false,
    timeout: 120_000,
  }, async () => {
    await followUntil(client, (at) => at > FIRST);
    let hint = await nextHint(client);
    for (; !hint?.why.startsWith("step"); hint = await nextHint(client)) {
      if (hint) await follow(client, hint);
      await client.frames(LOOK_FRAMES);
    }
    const { x, y } = hint.from;
    await follow(client, { ...hint, to: { x: x - 160, y: y - 130 } });
    expect(await client.page.evaluate(() => App.guideView?.parts.cornerTopLeft.visible)).toBe(false);
  });

  it("shows a beginner what to do next, for the first twenty tasks", {
    concurrent: false,
    timeout: 600_000,
  }, async () => {
    const { game } = client.standins;
    game.random = () => (hasTraded ? BOX : ROBBER);
    let isCut = false;
    let isMisplaced = false;
    await followUntil(
      client,
      (at) => at > LAST,
      async (at) => {
        if (at === UNLUCKY && !isCut) game.dropAll();
        isCut ||= at === UNLUCKY;
        if (at === CROWDED && !isMisplaced) isMisplaced = await dragToCastle(client);
        await client.page.evaluate(
          (zoom) => {
            Object.assign(App.LayerMgr.mainScene ?? {}, { scaleX: zoom, scaleY: zoom });
          },
          ZOOMS[at % ZOOMS.length],
        );
      },
    );
    expect(claimed).toEqual(Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i));
  });
});
