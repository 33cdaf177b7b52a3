// Where merchants settle a war: a lacquered chess board with a river across it, seen from above by lamplight.
import { box, clipped, dice, disc, down, edge, glow, line, lit, oval, put } from "../draw";
import { ramps } from "../look";
import { serif } from "../parts/places";
import { dust, H, W } from "./common";

const { gold, wood } = ramps;
const CELL = 84;
const LEFT = W / 2 - 4 * CELL;
const [TOP, FOOT] = [732, 892];
const MIDDLE = (TOP + FOOT) / 2;
/** The heights at which the first piece of each side stands. */
const points = [582, 1042];

type Spot = readonly [x: number, y: number];

/** Half a board from its bank on, with the palace at the far end. */
function half(bank: number, away: -1 | 1): string {
  const y = (row: number) => bank + away * row * CELL;
  const x = (column: number) => LEFT + column * CELL;
  const rows = Array.from({ length: 7 }, (_, row) => `M${x(0)} ${y(row)}H${x(8)}`);
  const columns = Array.from({ length: 9 }, (_, column) => `M${x(column)} ${bank}V${y(6)}`);
  return [...rows, ...columns, `M${x(3)} ${y(6)}L${x(5)} ${y(4)}M${x(5)} ${y(6)}L${x(3)} ${y(4)}`].join("");
}

/** The little corners that mark where pieces begin. */
const mark = ([x, y]: Spot) =>
  [-1, 1]
    .flatMap((a) => [-1, 1].map((b) => `M${x + a * 7} ${y + b * 20}V${y + b * 7}H${x + a * 20}`))
    .join("");

const beginnings = [[1, 2], [7, 2], ...[0, 2, 4, 6, 8].map((column) => [column, 1] as const)].flatMap(
  ([column = 0, row = 0]): Spot[] => [
    [LEFT + column * CELL, TOP - row * CELL],
    [LEFT + column * CELL, FOOT + row * CELL],
  ],
);

const wave = (x: number, y: number) =>
  [22, 15, 8].map((r) => `M${x - r} ${y}a${r} ${r} 0 0 1 ${2 * r} 0`).join("");

function river(): string {
  const waves = Array.from({ length: 80 }, (_, i) => {
    const row = Math.floor(i / 16);
    return wave((i % 16) * 50 - 10 + (row % 2) * 25, TOP + 36 + row * 30);
  });
  const bank = (y: number) =>
    box(0, y, W, 8, 0, lit(gold[0], gold[1], gold[3]), 'stroke="#3a1c12" stroke-width="1.6"');
  const word = (text: string, x: number) =>
    serif(text, x, MIDDLE + 25, 70, gold[1], "#0e3038", 8, 'opacity=".95"');
  return [
    box(0, TOP, W, FOOT - TOP, 0, down("#0f3a44", "#2b7c84@30", "#3f9a98@52", "#2a747e@74", "#0e343e")),
    clipped(
      "river",
      box(0, TOP, W, FOOT - TOP, 0, "#000"),
      line(waves.join(""), "#bfeade", 2, 'opacity=".28"'),
    ),
    oval(W / 2, MIDDLE, 330, 84, glow("#fff0b8b0", "#ffd98040@56", "#ffd98000")),
    word("商", 72),
    word("戰", W - 72),
    bank(TOP - 7),
    bank(FOOT - 1),
  ].join("");
}

const point = (y: number) =>
  disc(W / 2, y, 66, glow("#ffe9a060", "#ffe9a000")) +
  disc(W / 2, y, 52, "none", `stroke="${gold[1]}" stroke-width="3" opacity=".7" stroke-dasharray="10 8"`);

export function chessBoard(): string {
  const roll = dice("board");
  const grain = Array.from(
    { length: 90 },
    () => `M${roll() * W} ${roll() * H}q${roll() * 10 - 5} ${60 + roll() * 160} 0 ${120 + roll() * 320}`,
  );
  const lines = half(TOP, -1) + half(FOOT, 1);
  return [
    box(0, 0, W, MIDDLE, 0, lit("#8f3b26", "#6a2218@40", "#3c1014")),
    box(0, MIDDLE, W, H - MIDDLE, 0, lit("#2f5f78", "#1f4560@40", "#10263c")),
    line(grain.join(""), "#0c0408", 2, 'opacity=".16"'),
    put("translate(1.5 2)", line(lines, "#140608", 6, 'opacity=".45"')),
    line(lines, gold[2], 2.6, 'opacity=".8"'),
    line(beginnings.map(mark).join(""), gold[2], 2.4, 'opacity=".8"'),
    river(),
    ...points.map(point),
    // Lamplight from the upper left, dusk at both ends.
    disc(190, 445, 620, glow("#ffd9906e", "#ffb86024@55", "#ffb86000")),
    box(0, 0, W, 330, 0, down("#0c0406d0", "#0c040600")),
    box(0, H - 440, W, 440, 0, down("#04080e00", "#04080ed0")),
    ...[-4, W - 12].map((x) => box(x, 0, 16, H, 0, lit("#c98a54", `${wood[1]}@40`, wood[3]), edge(2))),
    dust("board", 30, 345, 690, 900, 36),
  ].join("");
}
