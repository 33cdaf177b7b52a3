// The face below hair and hat: skin, cheeks, nose, ears and the lines of age.
import { glow, oval, round, shape } from "../draw";
import { brush, type Point, smooth } from "./curves";
import { brows, eyes } from "./eyes";
import type { Face, Head } from "./Head";
import { dark, inside } from "./light";
import { mouth } from "./mouth";

const noseTips: Record<Face["nose"], number> = { small: 8, straight: 12, hook: 14, bulb: 13 };

function nose(head: Head): string {
  const { skin, nose: kind } = head.face;
  const { near, far } = head;
  const tip = noseTips[kind];
  const ink = dark(skin, 0.35);
  const low = 26;
  if (kind === "small")
    return shape(
      brush(
        [
          head.on(far * 2.5, low - 5, tip * 0.7),
          head.on(far * 1.5, low, tip),
          head.on(near * 3, low + 2.5, tip * 0.4),
        ],
        2.6,
        0,
      ),
      ink,
    );
  const shade = smooth([
    head.on(near, 4, 3),
    head.on(near * 2, low - 6, tip * 0.7),
    head.on(near * 5, low + 1, 4),
    head.on(0, low + 3, tip * 0.4),
    head.on(far * 3, low, tip * 0.8),
    head.on(far * 3.5, 8, 4),
  ]);
  const hooked = kind === "hook";
  const bridge = [
    head.on(far * 4.5, -4, 2),
    head.on(far * (hooked ? 3.5 : 3), 10, hooked ? 9 : 6),
    head.on(far * 2, low - 3, tip),
    head.on(0, low + 2.5, tip * 0.75),
    head.on(near * 4, low + 2.5, 4),
  ];
  const wing = [
    head.on(near * 6, low - 4, 3),
    head.on(near * (kind === "bulb" ? 10 : 8), low + 0.5, 1),
    head.on(near * 6, low + 3, 1),
  ];
  return (
    shape(shade, skin[2], 'opacity=".38"') +
    shape(brush(bridge, kind === "bulb" ? 3.4 : 3, 0, 0.1), ink) +
    shape(brush(wing, 2.2, 0, 0.2), ink) +
    shape(
      brush([head.on(near * 2, 12, 6), head.on(near * 1.5, low - 5, tip * 0.9)], 2.6, 0),
      "#fff6e6",
      'opacity=".75"',
    )
  );
}

function cheeks(head: Head): string {
  const strength = Math.round(head.face.blush * 150)
    .toString(16)
    .padStart(2, "0");
  return ([1, -1] as const)
    .map((side) => {
      const [x, y] = head.on(side * 28, 24);
      const wide = side === head.near ? 12 : 7.2;
      return oval(x, y, wide, 8, glow(`#e8604a${strength}`, "#e8604a00"));
    })
    .join("");
}

/** Lines of age: beside the mouth first, then at the eyes and on the brow. */
function linesOfAge(head: Head): string {
  const { old, skin } = head.face;
  if (!old) return "";
  const { near, far } = head;
  const stroke = (width: number, opacity: number, ...spots: (readonly [a: number, v: number])[]) =>
    shape(
      brush(
        spots.map(([a, v]): Point => head.on(a, v)),
        width,
        0.1,
      ),
      dark(skin, 0.35),
      `opacity="${opacity}"`,
    );
  const mouthLines =
    stroke(2, 0.35 + old * 0.35, [near * 11, 30], [near * 17, 38], [near * 18, 46]) +
    stroke(1.8, 0.35 + old * 0.3, [far * 13, 31], [far * 18, 38]);
  if (old <= 0.5) return mouthLines;
  return (
    mouthLines +
    stroke(1.6, 1, [near * 34, 4], [near * 39, 1]) +
    stroke(1.6, 1, [near * 34, 8], [near * 40, 9]) +
    stroke(1.8, 0.6, [-14, -27], [0, -29], [14, -27]) +
    stroke(1.5, 0.6, [near * 14, 14], [near * 20, 17], [near * 27, 15])
  );
}

/** An ear at the end of the jaw, on the side of which we see more. */
function ear(head: Head, side: 1 | -1): string {
  const { skin, tilt } = head.face;
  const [x, y] = head.see(side * head.half(8) * 0.98, 9, -10);
  const ink = dark(skin, 0.35);
  const shell = brush(
    [
      [x + side * 2, y - 7],
      [x + side * 3.5, y - 1],
      [x - side, y + 5],
    ],
    2,
    0,
  );
  return (
    oval(
      x,
      y,
      side === head.near ? 8 : 5,
      13,
      round(skin[0], skin[1], skin[2]),
      `stroke="${ink}" stroke-width="2.2" transform="rotate(${side * 10 + tilt} ${x} ${y})"`,
    ) + shape(shell, ink, 'opacity=".6"')
  );
}

interface Worn {
  /** What hair and hat throw on the brow. */
  shade: string;
  beard: string;
  moustache: string;
}

export function face(head: Head, { shade, beard, moustache }: Worn): string {
  const { skin, turn } = head.face;
  const outline = smooth(head.outline());
  const fromTheFront = Math.abs(turn) < 12;
  return (
    (fromTheFront ? ear(head, 1) + ear(head, -1) : "") +
    `<g filter="url(#form-11-34-8a3a4a-30)">${shape(outline, skin[1], `stroke="${dark(skin, 0.35)}" stroke-width="2.6"`)}</g>` +
    inside(outline, cheeks(head), shade) +
    linesOfAge(head) +
    beard +
    nose(head) +
    eyes(head) +
    mouth(head) +
    moustache +
    brows(head) +
    (fromTheFront ? "" : ear(head, head.near))
  );
}
