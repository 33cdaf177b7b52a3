// Heads and trunks are stacks of oval sections. What is described once from the front can be turned to any side.

/** Half width, front and back at one height. */
export type Oval = readonly [half: number, front: number, back: number];
type Section = readonly [at: number, half: number, front: number, back: number];

/** The oval at any height; `beyond` tells how far the last two may be drawn on. */
export function ovalAt(sections: readonly Section[], at: number, beyond = 1): Oval {
  let i = 0;
  while (i < sections.length - 2 && at > (sections[i + 1] as Section)[0]) i++;
  const [a, b] = [sections[i] as Section, sections[i + 1] as Section];
  const share = Math.max(0, Math.min(beyond, (at - a[0]) / (b[0] - a[0])));
  const value = (k: 1 | 2 | 3) => a[k] + (b[k] - a[k]) * share;
  return [value(1), value(2), value(3)];
}

export const grown = ([half, front, back]: Oval, by: number): Oval => [half + by, front + by, back - by];

/** Where the contour of a turned oval runs, to the left (-1) or the right (1). */
export function contour([half, front, back]: Oval, sin: number, cos: number, to: 1 | -1) {
  const [middle, depth] = [(front + back) / 2, (front - back) / 2];
  const width = Math.hypot(half * cos, depth * sin) || 1;
  return [(to * half * half * cos) / width, middle + (to * depth * depth * sin) / width] as const;
}

/** The half of an oval that we see, from left to right. */
export function visible([half, front, back]: Oval, sin: number, cos: number, steps: number) {
  const [middle, depth] = [(front + back) / 2, (front - back) / 2];
  const nearest = -Math.atan2(depth * sin, half * cos);
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = (i / steps) * Math.PI - Math.PI / 2 + nearest;
    return [half * Math.sin(angle), middle + depth * Math.cos(angle)] as const;
  });
}

/** How far ahead the surface lies, `a` aside of the middle. */
export function surface([half, front, back]: Oval, a: number): number {
  return (front + back) / 2 + ((front - back) / 2) * Math.sqrt(Math.max(0, 1 - (a / Math.max(1, half)) ** 2));
}
