// The ground of the estate: one wide meadow between forest and river, cut into cells.
import { dice, disc, drawing, glow, line, oval, put } from "../draw";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import type { Point } from "./iso";
import { bamboo, blossom, pine, rock, tree, willow } from "./props";

const cell = { width: 750, height: 1000 } as const;
/** The whole picture; outside the meadow it is forest. */
const land = { width: 8000, height: 8000 } as const;

const meadow = { x: land.width / 2, y: land.height / 2, rx: 3700, ry: 3700 } as const;
const { leaf } = ramps;

const farOut = (x: number, y: number) => Math.hypot((x - meadow.x) / meadow.rx, (y - meadow.y) / meadow.ry);

/** The river runs past the meadow on the lower left. */
const river = { course: "M-300 5250C500 5700 800 6400 1150 6850S2200 7600 2500 8400", width: 300 } as const;
const bends: readonly Point[] = [
  [-300, 5250],
  [150, 5560],
  [520, 5980],
  [820, 6430],
  [1150, 6850],
  [1560, 7230],
  [2000, 7650],
  [2330, 8050],
  [2500, 8400],
];

/** Whether a place lies nearer to the river's middle than this. */
const byRiver = (x: number, y: number, within: number) =>
  bends.slice(1).some(([bx, by], i) => {
    const [ax, ay] = bends[i] ?? [bx, by];
    const [dx, dy] = [bx - ax, by - ay];
    const along = Math.min(1, Math.max(0, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)));
    return Math.hypot(x - ax - along * dx, y - ay - along * dy) < within;
  });

const water = () =>
  line(river.course, "#dcca90", river.width + 44) +
  line(river.course, "#b99f68", river.width + 12) +
  line(river.course, "#86c7cd", river.width) +
  line(river.course, "#64adc2", river.width * 0.72) +
  line(river.course, "#4d98b4", river.width * 0.36);

const ripple = () => line("M-26 0q7 -7 14 0t14 0t14 0M-4 12q6 -6 12 0t12 0", "#d4f2f2", 3);

interface Mark {
  x: number;
  y: number;
  draw: () => string;
  afloat?: boolean;
}

const flowers = ["#fff4f0", "#ffd34f", "#f58fa0", "#c79be8"];

function tuft(roll: () => number): string {
  const colour = roll() < 0.5 ? "#7da644" : "#cfe08a";
  return line("M-7 0Q-6 -6 -9 -10M-2 0Q-1 -8 -2 -13M3 0Q4 -7 8 -11", colour, 2.4, 'opacity=".75"');
}

function flower(roll: () => number): string {
  const colour = flowers[Math.floor(roll() * flowers.length)] ?? "";
  return [0, 9, -8]
    .map((x, i) => disc(x, -4 - i * 4, 2.6, colour) + disc(x, -4 - i * 4, 1, "#a8701c"))
    .join("");
}

/** What grows in one square of 250 px; the same whoever asks for it. */
function growth(column: number, row: number): Mark[] {
  const roll = dice(`${column}|${row}`);
  const marks: Mark[] = [];
  const spot = () => ({ x: (column + roll()) * 250, y: (row + roll()) * 250 });
  for (let i = 0; i < 7; i++) {
    const [place, kind] = [spot(), roll()];
    const body = kind < 0.75 ? tuft(roll) : flower(roll);
    marks.push({ ...place, draw: () => body });
  }
  for (let i = 0; i < 3; i++) {
    const place = spot();
    if (byRiver(place.x, place.y, 110)) marks.push({ ...place, afloat: true, draw: ripple });
  }
  const middle = farOut((column + 0.5) * 250, (row + 0.5) * 250);
  const trees = middle > 1.12 ? 7 : middle > 1 ? 4 : 0;
  const kinds = [tree, pine, () => tree(leaf, "forest"), blossom, bamboo, willow, () => rock("wood", 1.2)];
  for (let i = 0; i < trees; i++) {
    const kind = kinds[Math.floor(roll() ** 1.6 * kinds.length)] ?? tree;
    const size = 1.3 + roll() * 0.7;
    marks.push({ ...spot(), draw: () => put(`scale(${size.toFixed(2)})`, kind()) });
  }
  return marks;
}

export function landCell(column: number, row: number): Picture {
  const [left, top] = [column * cell.width, row * cell.height];
  const patches: string[] = [];
  const marks: Mark[] = [];
  for (let x = Math.floor(left / 250) - 1; x <= (left + cell.width) / 250 + 0.5; x++) {
    for (let y = Math.floor(top / 250) - 1; y <= (top + cell.height) / 250 + 1; y++) {
      const roll = dice(`patch${x}|${y}`);
      const warm = roll() < 0.5 ? "#cbdc86" : "#8db254";
      patches.push(
        oval(
          (x + roll()) * 250,
          (y + roll()) * 250,
          130 + roll() * 160,
          70 + roll() * 90,
          glow(`${warm}a0`, `${warm}00`),
        ),
      );
      marks.push(...growth(x, y));
    }
  }
  const seen = marks.filter(
    ({ x, y, afloat }) =>
      (afloat || !byRiver(x, y, 190)) &&
      x > left - 70 &&
      x < left + cell.width + 70 &&
      y > top - 10 &&
      y < top + cell.height + 170,
  );
  const wet = byRiver(left + cell.width / 2, top + cell.height / 2, 1100);
  const body =
    `<rect x="${left}" y="${top}" width="${cell.width}" height="${cell.height}" fill="#a9c769"/>` +
    patches.join("") +
    (wet ? water() : "") +
    seen
      .sort((a, b) => a.y - b.y)
      .map(({ x, y, draw }) => put(`translate(${Math.round(x)} ${Math.round(y)})`, draw()))
      .join("");
  return {
    ...cell,
    svg: drawing(cell.width, cell.height, body, `${left} ${top} ${cell.width} ${cell.height}`),
  };
}
