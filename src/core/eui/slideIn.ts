import type { Display } from "../../platform/display/Display";
import { type Tween, tween } from "../../platform/time/Tween";

const APART_MS = 40;
const SLIDE_MS = 200;

interface Slide {
  /** Where the row belongs, and where it was put last. */
  x: number;
  y: number;
  shownX: number;
  shownY: number;
  tween?: Tween<{ left: number }>;
}

const slides = new WeakMap<Display, Slide>();

/**
 * Brings rows to their places, one after the other: with `slideIn(list.rowsInView, 60)` they come from 60 pixels to the
 * right. The list may move them meanwhile.
 */
export function slideIn(rows: readonly Display[], fromX = 0, fromY = 0): void {
  for (const [i, row] of rows.entries()) {
    const way = { left: 1 };
    const onStep = () => put(row, fromX * way.left, fromY * way.left, 1 - way.left);
    slides.get(row)?.tween?.stop();
    const slide = onStep();
    slide.tween = tween(way, { onStep })
      .wait(i * APART_MS)
      .to({ left: 0 }, SLIDE_MS, "quadOut");
  }
}

function put(row: Display, awayX: number, awayY: number, alpha: number): Slide {
  const slide = slides.get(row) ?? { x: row.x, y: row.y, shownX: row.x, shownY: row.y };
  if (row.x !== slide.shownX || row.y !== slide.shownY) Object.assign(slide, { x: row.x, y: row.y });
  slide.shownX = slide.x + awayX;
  slide.shownY = slide.y + awayY;
  slides.set(row, slide);
  row.setXY(slide.shownX, slide.shownY);
  row.alpha = alpha;
  return slide;
}
