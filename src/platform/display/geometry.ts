export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

export const within = (rect: Rect, x: number, y: number) =>
  x >= rect.x && y >= rect.y && x < rect.x + rect.width && y < rect.y + rect.height;

/** The direction of a step, in degrees: 0 to the right, 90 down. */
export const headingOf = (dx: number, dy: number) => (Math.atan2(dy, dx) * 180) / Math.PI;

/** The smallest upright rectangle around another one after `move` has placed its corners. */
export function around(rect: Rect, move: (x: number, y: number) => Point): Rect {
  const a = move(rect.x, rect.y);
  const b = move(rect.x + rect.width, rect.y);
  const c = move(rect.x, rect.y + rect.height);
  const d = move(rect.x + rect.width, rect.y + rect.height);
  const x = Math.min(a.x, b.x, c.x, d.x);
  const y = Math.min(a.y, b.y, c.y, d.y);
  return {
    x,
    y,
    width: Math.max(a.x, b.x, c.x, d.x) - x,
    height: Math.max(a.y, b.y, c.y, d.y) - y,
  };
}

export function aroundBoth(a: Rect, b: Rect): Rect {
  const x = Math.min(a.x, b.x);
  const y = Math.min(a.y, b.y);
  return {
    x,
    y,
    width: Math.max(a.x + a.width, b.x + b.width) - x,
    height: Math.max(a.y + a.height, b.y + b.height) - y,
  };
}
