// Plays as a beginner does, who only follows what the game shows.
import type { BaseView } from "../src/core/view/BaseView";
import type { Display } from "../src/platform/display/Display";
import type { Client } from "./Client";
import { follow, nextHint } from "./finger";

/** The game never takes this long to show the player something new to do. */
const LOST_MS = 60_000;
/** The player looks for this many frames before the next tap, and for longer after each tap in vain. */
export const LOOK_FRAMES = 3;
const MOST_LOOKS = 8;
/** The player first looks where to drag something. By then everything that could lie over it has appeared. */
const LOOKS_BEFORE_DRAG = 3;

/** A player who is shown nothing for this long has got lost by a late tap, and goes back. */
const ASTRAY_MS = 15_000;

const goBack = (client: Client) =>
  client.page.evaluate(() => {
    const { ViewLayer, viewTopLayer } = App.LayerMgr;
    const isOpen = (child: Display): child is BaseView =>
      "clsName" in child && child.isSeen && child.clsName !== "MainDownIconView";
    [...ViewLayer.children, ...viewTopLayer.children].findLast(isOpen)?.hide();
  });

const task = (client: Client) =>
  client.page.evaluate(() => App.TaskUtil.getServMainTaskData()?.missionId ?? 0);

/** Does what the game shows until `isOver`; `onHint` is told the current task each time something is shown. */
export async function followUntil(
  client: Client,
  isOver: (at: number) => boolean,
  onHint?: (at: number) => Promise<void>,
): Promise<void> {
  const way: string[] = [];
  let again = 0;
  let ledAt = Date.now();
  let lostAt = Date.now() + LOST_MS;
  for (let at = await task(client); !isOver(at); at = await task(client)) {
    const hint = await nextHint(client);
    if (Date.now() > lostAt) throw new Error(`nobody leads the player on after ${way.slice(-8).join(", ")}`);
    if (!hint) {
      await client.frames(2);
      if (Date.now() > ledAt + ASTRAY_MS) {
        await goBack(client);
        ledAt = Date.now();
      }
      continue;
    }
    ledAt = Date.now();
    way.push(`${at} ${hint.why}`);
    again = way.at(-1) === way.at(-2) ? again + 1 : 0;
    if (!again) lostAt = Date.now() + LOST_MS;
    await onHint?.(at);
    if (!hint.to || again >= LOOKS_BEFORE_DRAG) await follow(client, hint);
    // The player is hasty and taps again, above all where the same has to be done several times.
    const more = hint.to ? 0 : again ? 2 : +(way.length % 5 === 0);
    for (let i = 0; i < more; i++) await follow(client, hint, true);
    await client.frames(LOOK_FRAMES * Math.min(again + 1, MOST_LOOKS));
  }
}
