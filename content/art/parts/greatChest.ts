// The best chest, drawn for a screen of its own: planks, rivets, a lock, and more treasure than fits in.
import { dice, disc, down, edge, glow, line, lit, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { cashCoin, ingot } from "../motifs/money";
import { form, inside } from "../people/light";
import { make, type Part } from "./Part";

const { gold, cinnabar, jade, sky, rose } = ramps;

const front = "M48 226H372L364 366Q362 384 344 384H76Q58 384 56 366z";
const lid = "M36 214V150Q36 40 140 30H280Q384 40 384 150V214z";

/** Planks of red lacquer, each a little different. */
function planks(outline: string, rows: readonly number[], bend: number): string {
  const roll = dice(outline);
  const seam = (y: number) => `M30 ${y}Q210 ${y - bend} 390 ${y}`;
  const grain = rows.flatMap((y) =>
    [0, 1, 2, 3].map(() => {
      const [x, gy, w] = [50 + roll() * 260, y + 8 + roll() * 22, 30 + roll() * 60];
      return `M${x} ${gy - bend * 0.6}q${w / 2} ${-3 - bend * 0.06} ${w} 0`;
    }),
  );
  return (
    shape(outline, lit("#f07a58", `${cinnabar[1]}@35`, cinnabar[2]), edge(5)) +
    inside(
      outline,
      line(grain.join(""), cinnabar[3], 2.4, 'opacity=".38"'),
      line(rows.map(seam).join(""), cinnabar[3], 4.5, 'opacity=".85"'),
      line(rows.map((y) => seam(y + 4)).join(""), "#ffb08a", 2, 'opacity=".7"'),
    )
  );
}

const rivet = (x: number, y: number) => disc(x, y, 6.5, round(gold[0], gold[1], gold[3]), edge(1.8));

/** A band of metal with its rivets. */
const band = (d: string, rivets: readonly (readonly [number, number])[]) =>
  shape(d, lit(gold[0], `${gold[1]}@40`, gold[2]), edge(4)) + rivets.map(([x, y]) => rivet(x, y)).join("");

const box = () =>
  form(
    12,
    planks(front, [262, 302, 342], 0) +
      band("M96 226H136V384H96z", [
        [116, 250],
        [116, 304],
        [116, 360],
      ]) +
      band("M284 226H324V384H284z", [
        [304, 250],
        [304, 304],
        [304, 360],
      ]) +
      band("M56 340Q84 342 86 384H76Q58 384 56 366z", [[70, 368]]) +
      band("M364 340Q336 342 334 384H344Q362 384 364 366z", [[350, 368]]),
  );

const rim = () =>
  form(
    7,
    band(
      "M30 204H390V232H30z",
      [48, 116, 304, 372].map((x) => [x, 218]),
    ),
  );

/** In the form of a lucky cloud, with a jade over the keyhole. */
const lock = (y: number) =>
  form(
    7,
    put(
      `translate(210 ${y})`,
      shape(
        "M-34 -22Q-50 -22 -48 -4Q-46 12 -32 12Q-30 44 0 58Q30 44 32 12Q46 12 48 -4Q50 -22 34 -22z",
        lit(gold[0], `${gold[1]}@45`, gold[2]),
        edge(4),
      ),
      disc(0, -2, 13, round(jade[0], jade[1], jade[3]), edge(2.6)),
      shape("M-6 20a6 6 0 1 1 12 0L9 42H-9z", "#3a1408"),
    ),
  );

const closed = () =>
  box() +
  form(
    12,
    planks(lid, [92, 140, 182], 26) +
      band("M92 214V66Q94 42 122 33L146 30Q134 40 132 66V214z", [
        [113, 74],
        [112, 130],
        [112, 184],
      ]) +
      band("M328 214V66Q326 42 298 33L274 30Q286 40 288 66V214z", [
        [307, 74],
        [308, 130],
        [308, 184],
      ]),
  ) +
  rim() +
  lock(214);

const gem = (x: number, y: number, [light, main, deep]: Ramp) =>
  form(
    4,
    put(
      `translate(${x} ${y})`,
      shape("M-18 -6L-9 -18H9L18 -6L0 18z", lit(light, main, deep), edge(3)),
      line("M-18 -6H18M-6 -6L0 16L6 -6", "#ffffff", 1.8, 'opacity=".7"'),
    ),
  );

/** Coins that lie every which way, a heap of them; those behind first. */
function hoard(): string {
  const roll = dice("hoard");
  const heap = Array.from({ length: 46 }, () => {
    const x = 62 + roll() * 296;
    const top = 128 + ((x - 210) / 150) ** 2 * 58;
    return [x, top + roll() * (212 - top)] as const;
  }).toSorted((a, b) => a[1] - b[1]);
  const coins = heap.map(([x, y]) =>
    put(
      `translate(${x.toFixed(0)} ${y.toFixed(0)}) rotate(${(roll() * 120 - 60).toFixed(0)}) scale(1.5 ${(0.55 + roll() * 0.9).toFixed(2)})`,
      cashCoin(14, gold),
    ),
  );
  const treasures = [
    put("translate(120 84) rotate(-14) scale(.9)", ingot(gold)),
    put("translate(238 92) rotate(16) scale(.8)", ingot(gold)),
    gem(108, 176, sky),
    gem(322, 182, rose),
    gem(226, 196, jade),
  ];
  return [...coins.slice(0, 20), ...treasures.slice(0, 2), ...coins.slice(20), ...treasures.slice(2)].join(
    "",
  );
}

const opened = () =>
  [
    form(
      10,
      shape(
        "M22 176Q24 26 120 14H300Q396 26 398 176L380 210H40z",
        lit(gold[0], `${gold[1]}@40`, gold[2]),
        edge(5),
      ),
    ),
    shape(
      "M46 180Q50 46 130 36H290Q370 46 374 180L364 210H56z",
      down("#6a1a1c", "#a8342a@60", "#7a2018"),
      edge(3),
    ),
    // quilted silk
    line(
      "M70 150L190 40M110 190L270 38M180 196L340 66M250 198L362 116M350 150L230 40M310 190L150 38M240 196L80 66M170 198L58 116",
      "#e8865a",
      2,
      'opacity=".4"',
    ),
    disc(210, 150, 150, glow("#fff3b0e0", "#ffd25a80@45", "#ffb03a00")),
    hoard(),
    box(),
    rim(),
    lock(232),
    // two that fell over the rim
    put("translate(64 236) rotate(-24) scale(1.5 1.3)", cashCoin(14, gold)),
    put("translate(340 240) rotate(30) scale(1.5 1)", cashCoin(14, gold)),
    put("translate(386 384) rotate(8) scale(1.5 .7)", cashCoin(14, gold)),
    put("translate(30 386) rotate(-8) scale(1.5 .7)", cashCoin(14, gold)),
  ].join("");

export const greatChest = (isOpen: boolean): Part =>
  make(420, 406, oval(216, 384, 190, 18, "#0d0402", 'opacity=".5"') + (isOpen ? opened() : closed()));
