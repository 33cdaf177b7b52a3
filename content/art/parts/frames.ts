// Frames around items, heads and people. Their colour tells the quality.
import { begonia, blur, box, clipped, corners, disc, down, glow, lit, oval, put, shape } from "../draw";
import { colours, quality, type Ramp, ramps } from "../look";
import { make, type Part, type PartTable } from "./Part";

const { gold, wood } = ramps;

/** The higher the quality, the more gold on the rim. */
const rimOf = (level: number, ramp: Ramp): Ramp => (level >= 5 ? gold : [ramp[0], ramp[1], ramp[2], ramp[3]]);

function cell(level: number): Part {
  const size = 116;
  const ramp = quality(level);
  const rim = rimOf(level, ramp);
  const shoe = shape(
    "M0 26V6Q0 0 6 0H26L17 8H8V17z",
    lit(gold[0], gold[1], gold[2]),
    `stroke="${gold[3]}" stroke-width="1.5"`,
  );
  return make(
    size,
    size,
    box(5, 8, size - 10, size - 12, 15, colours.shade, `opacity=".4" ${blur(2.5)}`) +
      box(3, 2, size - 6, size - 8, 16, lit(rim[0], rim[1], rim[2]), `stroke="${ramp[3]}" stroke-width="2"`) +
      box(8, 7, size - 16, size - 18, 11, down(ramp[2], ramp[1]), `stroke="${ramp[3]}" stroke-width="1.5"`) +
      oval(size / 2, size * 0.52, 46, 44, glow(`${ramp[0]}f0`, `${ramp[0]}00`)) +
      box(11, 9, size - 22, 10, 5, down("#ffffff70", "#ffffff00")) +
      (level >= 4 ? corners(3, 2, size - 6, size - 8, shoe) : ""),
    30,
  );
}

function emptyCell() {
  return make(
    116,
    116,
    box(3, 2, 110, 108, 16, lit(wood[0], wood[1], wood[2]), `stroke="${wood[3]}" stroke-width="2"`) +
      box(8, 7, 100, 98, 11, down("#cdae7c", "#e5cd9c"), `stroke="${wood[2]}" stroke-width="1.5"`) +
      box(9, 8, 98, 9, 5, down("#4a241455", "#4a241400")),
    30,
  );
}

function head(level: number): Part {
  const size = 132;
  const c = size / 2;
  const ramp = quality(level);
  const knot = shape(
    "M-9 0Q-9 -9 0 -12Q9 -9 9 0Q9 8 0 12Q-9 8 -9 0z",
    lit(ramp[0], ramp[1], ramp[2]),
    `stroke="${gold[3]}" stroke-width="2"`,
  );
  const ring = (r: number, stroke: string, width: number) =>
    disc(c, c, r, "none", `stroke="${stroke}" stroke-width="${width}"`);
  return make(
    size,
    size,
    ring(56, wood[3], 15) +
      ring(56, lit(...gold), 11) +
      ring(56, ramp[2], 4.5) +
      ring(50.5, ramp[0], 1.5) +
      [0, 90, 180, 270].map((turn) => put(`rotate(${turn} ${c} ${c}) translate(${c} 11)`, knot)).join(""),
  );
}

/** The ground behind a person on a card, and the frame that goes over them. */
function cardGround(level: number): Part {
  const ramp = quality(level);
  const [w, h] = [220, 320];
  const rays = Array.from({ length: 9 }, (_, i) =>
    put(`rotate(${i * 22 - 88} 110 150)`, shape("M110 150L92 -120H128z", ramp[0], 'opacity=".16"')),
  ).join("");
  return make(
    w,
    h,
    shape(begonia(5, 5, w - 10, h - 10, 14), down(ramp[2], `${ramp[1]}@55`, ramp[0])) +
      clipped("card", shape(begonia(5, 5, w - 10, h - 10, 14), "#000"), rays) +
      oval(w / 2, 150, 105, 120, glow(`${ramp[0]}d0`, `${ramp[0]}00`)),
    [30, 30, 30, 30],
  );
}

function cardFrame(level: number): Part {
  const ramp = quality(level);
  const rim = rimOf(level, ramp);
  const [w, h] = [220, 320];
  const outline = (grow: number, stroke: string, width: number) =>
    shape(
      begonia(7 - grow, 6 - grow, w - 14 + 2 * grow, h - 14 + 2 * grow, 14),
      "none",
      `stroke="${stroke}" stroke-width="${width}"`,
    );
  const jewel = shape(
    "M-14 0L0 -11L14 0L0 11z",
    lit(ramp[0], ramp[1], ramp[2]),
    `stroke="${gold[3]}" stroke-width="2"`,
  );
  const foot = shape(begonia(11, h - 74, w - 22, 62, 10), down(`${ramp[3]}00`, `${ramp[3]}d8@40`, ramp[3]));
  return make(
    w,
    h,
    foot +
      outline(0, ramp[3], 11) +
      outline(0, lit(rim[0], rim[1], rim[2]), 7) +
      outline(-7, gold[1], 1.5) +
      (level >= 4 ? put(`translate(${w / 2} 8)`, jewel) + put(`translate(${w / 2} ${h - 10})`, jewel) : ""),
    [32, 32, 32, 80],
  );
}

/** The crest on the frame of rare people; the higher the quality, the wider it spreads. */
function cardCrest(level: number): Part {
  const ramp = quality(level);
  const rim = `stroke="${gold[3]}" stroke-width="1.5" stroke-linejoin="round"`;
  const wing = (flip: number, reach: number, drop: number) =>
    put(
      `translate(110 12) scale(${flip} 1)`,
      shape(
        `M8 -6Q${reach * 0.5} -12 ${reach} -5Q${reach + 9} 2 ${reach - 4} 5Q${reach - 10} 3 ${reach - 8} -1Q${reach * 0.5} ${drop - 4} 10 ${drop}z`,
        lit(gold[0], gold[1], gold[2]),
        rim,
      ),
    );
  const wings = (reach: number, drop: number) => wing(1, reach, drop) + wing(-1, reach, drop);
  const gem = shape("M-11 -1L0 -12L11 -1L0 16z", lit(ramp[0], ramp[1], ramp[2]), rim);
  return make(
    220,
    40,
    level < 5 ? "" : (level > 5 ? wings(44, 12) : "") + wings(30, 8) + put("translate(110 14)", gem),
  );
}

function qualityTag(level: number): Part {
  const ramp = quality(level);
  return make(
    120,
    44,
    shape(
      "M6 5H114L104 22L114 39H6L16 22z",
      down(ramp[1], ramp[2]),
      `stroke="${gold[2]}" stroke-width="2.5" stroke-linejoin="round"`,
    ) + box(20, 8, 80, 5, 2.5, "#fff", 'opacity=".35"'),
    [24, 12, 24, 12],
  );
}

const levels = [1, 2, 3, 4, 5, 6];
const graded = (name: string, draw: (level: number) => Part): PartTable =>
  Object.fromEntries(levels.map((level) => [name + level, () => draw(level)]));

export const frames: PartTable = {
  cell: emptyCell,
  ...graded("cell", cell),
  ...graded("head", head),
  ...graded("cardGround", cardGround),
  ...graded("cardFrame", cardFrame),
  ...graded("cardCrest", cardCrest),
  ...graded("quality", qualityTag),
  cellOn: () =>
    make(
      116,
      116,
      box(3, 2, 110, 108, 16, "none", `stroke="#fff3b0" stroke-width="9" opacity=".6" ${blur(2)}`) +
        box(3, 2, 110, 108, 16, "none", `stroke="#ffe16a" stroke-width="5"`),
      30,
    ),
};
