import type { KitPart } from "../../platform/kit/KitObject";

interface Desk {
  img_bg: KitPart;
  group_head: KitPart;
}

/**
 * Gives the rows of a `Desk` that `fits` as much room as they need: its edge rises or sinks, and whatever stands there
 * goes with it.
 */
export function fitDesk(
  { img_bg, group_head }: Desk,
  rows: KitPart,
  room: number,
  standing: KitPart[],
): void {
  const more = room - rows.height;
  for (const part of [img_bg, rows]) part.height += more;
  for (const part of [img_bg, rows, group_head, ...standing]) part.y -= more;
}
