// Road pictures: 1024 × 1024 for 5 across and 10 along; they repeat along.
import { box, dice, down, line, lit, mix, oval } from "../draw";

const S = 1024;
const pickBy = (roll: () => number) => (colours: readonly string[]) =>
  colours[Math.floor(roll() * colours.length)] ?? "";
/** Draws a thing twice where it crosses the end, so that it goes on in the next piece. */
const round2 = (draw: (y: number) => string, y: number, reach: number) =>
  draw(y) + (y - reach < 0 ? draw(y + S) : "") + (y + reach > S ? draw(y - S) : "");
/** The shade that the houses on the left throw: a straight band, soft at its edge. */
export const shadeOf = (colour: string, reach = 300) => {
  const [tone, alpha] = [colour.slice(1, 7), colour.slice(7) || "50"];
  return box(0, 0, reach, S, 0, `url(#h-${tone}${alpha}-${tone}${alpha}.84-${tone}00)`);
};
export interface Stone {
  stones: readonly string[];
  joint: string;
  side: readonly string[];
  kerb: string;
  ruts: string;
  shade: string;
  middle?: readonly string[];
  bits?: readonly string[];
}
export function flags(seed: string, { stones, joint, side, kerb, ruts, shade, middle, bits }: Stone): string {
  const roll = dice(seed);
  const pick = pickBy(roll);
  let s = box(0, 0, S, S, 0, joint);
  const slab = (x: number, y: number, w: number, h: number, colour: string) =>
    box(x + 2.5, y + 1.5, w - 5, h - 3, 6, down(mix(colour, "#ffffff", 0.22), colour)) +
    (roll() < 0.22
      ? line(
          `M${x + w * 0.3} ${y + 4}l${w * 0.12} ${h * 0.4}l${-w * 0.08} ${h * 0.4}`,
          joint,
          2,
          'opacity=".6"',
        )
      : "");
  const bands: [number, number, number, number][] = [
    [198, 392, 8, 2],
    [632, 826, 8, 2],
  ];
  // a path of large slabs in the middle, smaller flags beside it
  for (let r = 0; r < 8; r++) {
    const h = S / 8,
      off = r % 2 ? 0.36 : 0.64;
    const c = middle ?? stones;
    slabRow(392, 632, r * h, h, off, c);
  }
  function slabRow(a: number, b: number, y: number, h: number, cut: number, colours: readonly string[]) {
    const m = a + (b - a) * cut;
    s += slab(a, y, m - a, h, pick(colours)) + slab(m, y, b - m, h, pick(colours));
  }
  for (const [a, b, rows, cols] of bands)
    for (let r = 0; r < rows; r++) {
      const h = S / rows;
      const w = (b - a) / cols;
      const off = r % 2 ? w / 2 : 0;
      for (let c = -1; c <= cols; c++) {
        const x0 = Math.max(a, a + c * w + off),
          x1 = Math.min(b, a + (c + 1) * w + off);
        if (x1 - x0 > 12) s += slab(x0, r * h, x1 - x0, h, pick(stones));
      }
    }
  for (const x of [388, 628]) s += box(x, 0, 8, S, 0, mix(joint, "#3a2418", 0.2), 'opacity=".5"');
  for (const x of [412, 612])
    s += box(x - 30, 0, 60, S, 0, `url(#h-${ruts.slice(1)}00-${ruts.slice(1)}58-${ruts.slice(1)}00)`);
  const bricks = 10,
    bh = S / bricks;
  for (const [a, b] of [
    [0, 178],
    [846, S],
  ] as const)
    for (let r = 0; r < bricks; r++)
      for (let c = 0; c < 5; c++) {
        const w = 60,
          x = a + c * w - (r % 2) * 30;
        const x0 = Math.max(a, x),
          x1 = Math.min(b, x + w);
        if (x1 - x0 > 6) s += box(x0 + 1, r * bh + 1, x1 - x0 - 2, bh - 2, 3, pick(side));
      }
  for (const x of [178, 826])
    for (let r = 0; r < 8; r++)
      s +=
        box(x, r * 128, 20, 127, 4, down(kerb, mix(kerb, "#6d5a40", 0.22))) +
        box(x + 17, r * 128, 5, 128, 0, "#2a1c28", 'opacity=".25"');
  if (bits)
    for (let i = 0; i < 46; i++) {
      const x = 205 + roll() * 610,
        y = roll() * S,
        c = pick(bits);
      const side = Math.abs(x - 512) > 130 || roll() < 0.25;
      if (side) s += round2((yy) => oval(x, yy, 6, 3.4, c), y, 6);
    }
  return s + shadeOf(shade);
}

export interface Water {
  deep: string;
  main: string;
  light: string;
  glint: string;
  shade: string;
  lamps?: readonly string[];
  bits?: (x: number, y: number) => string;
}
/** Ripples lie across; the middle is lighter, the banks mirror what stands on them. */
export function water(seed: string, { deep, main, light, glint, shade, lamps, bits }: Water): string {
  const roll = dice(seed);
  let s = box(
    0,
    0,
    S,
    S,
    0,
    `url(#h-${deep.slice(1)}-${main.slice(1)}.30-${light.slice(1)}.50-${main.slice(1)}.70-${deep.slice(1)})`,
  );
  const ripple = (x: number, y: number, w: number, colour: string, t: number, o: number) =>
    line(`M${x - w} ${y}Q${x - w * 0.5} ${y - 9} ${x} ${y}T${x + w} ${y}`, colour, t, `opacity="${o}"`);
  for (let i = 0; i < 150; i++) {
    const x = roll() * S,
      y = roll() * S,
      w = 22 + roll() * 46;
    s += round2((yy) => ripple(x, yy, w, deep, 7, 0.35), y, 12);
  }
  for (let i = 0; i < 170; i++) {
    const x = roll() * S,
      y = roll() * S,
      w = 14 + roll() * 46;
    s += round2((yy) => ripple(x, yy, w, roll() < 0.3 ? glint : light, 3 + roll() * 3, 0.75), y, 12);
  }
  // lamps mirror in columns of short strokes near the banks
  if (lamps)
    for (const side of [-1, 1])
      for (let n = 0; n < 9; n++) {
        const cx = 512 + side * (268 + (n % 3) * 52 + roll() * 16),
          c = lamps[n % lamps.length] ?? "";
        for (let i = 0; i < 34; i++) {
          const y = (n * 211 + i * 30) % S,
            w = (10 + roll() * 22) * (0.5 + 0.5 * Math.sin((i / 34) * Math.PI * 4) ** 2);
          s += round2(
            (yy) =>
              oval(cx + (roll() - 0.5) * 10, yy, w, 4.6, c, `opacity="${(0.45 + roll() * 0.5).toFixed(2)}"`),
            y,
            0,
          );
        }
      }
  for (let i = 0; i < 40; i++) {
    const x = 512 + (roll() + roll() - 1) * 190,
      y = roll() * S,
      w = 14 + roll() * 34;
    s += round2((yy) => oval(x, yy, w, 3.2, glint, 'opacity=".85"'), y, 4);
  }
  if (bits)
    for (let i = 0; i < 12; i++) {
      const x = 190 + roll() * 644,
        y = roll() * S;
      if (Math.abs(x - 512) > 150) s += round2((yy) => bits(x, yy), y, 30);
    }
  return s + shadeOf(shade, 250);
}
interface Earth {
  light: string;
  main: string;
  dark: string;
  edge: readonly string[];
  rut: string;
  shade: string;
  bits?: readonly string[];
}
/** Trodden ground between grass or snow, with two ruts. */
export function earth(seed: string, { light, main, dark, edge, rut, shade, bits }: Earth): string {
  const roll = dice(seed);
  const pick = pickBy(roll);
  let s = box(
    0,
    0,
    S,
    S,
    0,
    `url(#h-${dark.slice(1)}-${main.slice(1)}.28-${light.slice(1)}.50-${main.slice(1)}.72-${dark.slice(1)})`,
  );
  for (let i = 0; i < 240; i++) {
    const x = roll() * S,
      y = roll() * S,
      w = 10 + roll() * 44;
    const c = roll() < 0.5 ? light : dark;
    s += round2((yy) => oval(x, yy, w, w * 0.32, c, 'opacity=".28"'), y, w);
  }
  for (const x of [410, 614]) {
    s += box(x - 26, 0, 52, S, 0, `url(#h-${rut.slice(1)}00-${rut.slice(1)}a0-${rut.slice(1)}00)`);
    for (let i = 0; i < 26; i++) {
      const y = roll() * S,
        l = 10 + roll() * 22;
      s += round2((yy) => box(x - 13 + roll() * 6, yy, 24, l, 6, rut, 'opacity=".3"'), y, 40);
    }
  }
  for (const side of [-1, 1])
    for (let i = 0; i < 120; i++) {
      const x = 512 + side * (322 + roll() * 190 + (i % 9 === 0 ? -34 : 0)),
        y = roll() * S,
        r = 18 + roll() * 26,
        c = pick(edge);
      s += round2((yy) => oval(x, yy, r, r * 0.5, down(mix(c, "#ffffff", 0.2), c)), y, r);
    }
  for (let i = 0; i < 34; i++) {
    const x = 230 + roll() * 564,
      y = roll() * S,
      r = 5 + roll() * 8;
    s += round2(
      (yy) =>
        oval(x + 2, yy + 2, r, r * 0.6, dark) +
        oval(x, yy, r, r * 0.6, lit(mix(light, "#ffffff", 0.4), main)),
      y,
      r + 3,
    );
  }
  if (bits)
    for (let i = 0; i < 50; i++) {
      const x = 180 + roll() * 664,
        y = roll() * S,
        c = pick(bits);
      s += round2((yy) => oval(x, yy, 7, 4, c), y, 7);
    }
  return s + shadeOf(shade);
}
