// Plays as a beginner does: by nothing but what the game shows.
import type { BaseView } from "../src/core/view/BaseView";
import type { Display } from "../src/platform/display/Display";
import type { Client } from "./Client";
import { follow, nextHint } from "./finger";

/** Longer than the game ever leaves the player alone, or has the same done again. */
const LOST_MS = 60_000;
/** Who has tapped in vain looks a little before the next tap, longer each time. */
export const LOOK_FRAMES = 3;
const MOST_LOOKS = 8;
/** Who is to drag something sees first where to. By then all has come up that could lie over it. */
const LOOKS_BEFORE_DRAG = 3;

/** Whoever is shown nothing for so long has gone astray, by a tap that came late, and goes back. */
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

/** Does what the game shows until that is enough; `onHint` hears at which task something is shown. */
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
    // A hasty player, above all where the same is to be done again and again.
    const more = hint.to ? 0 : again ? 2 : +(way.length % 5 === 0);
    for (let i = 0; i < more; i++) await follow(client, hint, true);
    await client.frames(LOOK_FRAMES * Math.min(again + 1, MOST_LOOKS));
  }
}
