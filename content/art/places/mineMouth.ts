// Before the mine, when the shift is over: its mouth in the rock, rails, and a cart full of black stone.
import { boulder, moss, shine, stoneEdge } from "../boulders";
import { blur, box, dice, disc, down, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { blackStone } from "../motifs/minerals";
import type { Point } from "../people/curves";
import { hills } from "../scenes/layers";
import { dust, H, lanternBig, W } from "./common";

const { gold, wood } = ramps;
/** The colours of rock at dusk. */
const rock: Ramp = ["#d8a084", "#8f6464", "#5c4054", "#342338"];
const grass: Ramp = ["#9a9a60", "#5c6c4c", "#384844", "#1c2430"];

/** Height of the ground on which people stand, from the picture's lower edge. */
export const ground = 724;
const floor = H - ground;

const plank = lit("#d79a5a", "#8a5230", "#54301f");
const post = (x: number, y: number, w: number, h: number) =>
  box(x, y, w, h, 4, plank, stoneEdge(4)) +
  line(
    `M${x + w * 0.3} ${y + 12}V${y + h - 12}M${x + w * 0.66} ${y + 20}V${y + h - 30}`,
    wood[3],
    2,
    'opacity=".4"',
  );

const heap = (x: number, y: number, places: readonly (readonly [x: number, y: number, scale: number])[]) =>
  places
    .map(([dx, dy, scale]) => put(`translate(${x + dx} ${y + dy}) scale(${scale})`, blackStone()))
    .join("");

const cart = (x: number, y: number): string => {
  const wheel = (cx: number) =>
    disc(cx, 128, 27, lit("#a7a3b4", "#6c6880", "#353246"), stoneEdge(4)) +
    disc(cx, 128, 9, gold[2], stoneEdge(2.4)) +
    line(`M${cx} 103V153M${cx - 25} 128H${cx + 25}`, "#2a283e", 3);
  return put(
    `translate(${x} ${y})`,
    oval(118, 156, 140, 15, "#12060c", `opacity=".55" ${blur(6)}`),
    heap(0, 0, [
      [22, -44, 0.8],
      [130, -46, 0.84],
      [72, -72, 1],
      [40, -30, 0.7],
      [110, -26, 0.72],
    ]),
    shape("M0 20H236L214 116H24z", lit("#c98a52", "#8a5230@50", "#5c331f"), stoneEdge(4)),
    line("M8 52H229M16 84H221", "#4a2818", 3, 'opacity=".6"'),
    line("M44 22L58 114M192 22L178 114", gold[2], 9) + line("M44 22L58 114M192 22L178 114", gold[0], 3),
    box(-8, 12, 252, 18, 6, lit(gold[0], gold[2], gold[3]), stoneEdge(3)),
    wheel(62),
    wheel(176),
  );
};

export function mineMouth(): string {
  const roll = dice("mouth");
  const stars = Array.from({ length: 60 }, () =>
    disc(roll() * W, 90 + roll() * 380, 0.8 + roll() * 1.8, "#fff6d8", `opacity="${0.3 + roll() * 0.6}"`),
  );
  const cliff = (...points: Point[]) => boulder(points, rock, { size: 20, radius: 30 });
  const sleepers = Array.from({ length: 7 }, (_, i) => {
    const [y, half] = [floor - 26 + i * i * 5 + i * 14, 84 + i * 24];
    return box(375 - half, y, 2 * half, 12 + i * 2, 4, plank, stoneEdge(3));
  });
  return [
    box(0, 0, W, H, 0, down("#1a1440", "#43306e@22", "#a0567e@38", "#f0a070@52", "#5a3440@58", "#24122a")),
    ...stars,
    hills(floor - 330, 150, "#5a3f74", "mouth"),
    hills(floor - 250, 120, "#43284c", "nearer"),
    shine(375, floor - 150, 460, "#ffb45a", "90"),
    // The rock, and what grows on it.
    cliff(
      [-60, floor - 330],
      [60, floor - 420],
      [210, floor - 400],
      [240, floor - 240],
      [220, floor + 30],
      [-60, floor + 40],
    ),
    cliff(
      [810, floor - 340],
      [690, floor - 440],
      [540, floor - 400],
      [510, floor - 240],
      [530, floor + 30],
      [810, floor + 40],
    ),
    cliff(
      [150, floor - 400],
      [300, floor - 520],
      [470, floor - 510],
      [610, floor - 392],
      [560, floor - 300],
      [190, floor - 300],
    ),
    moss([182, floor - 424], [320, floor - 512], 34, grass),
    moss([440, floor - 508], [590, floor - 406], 34, grass),
    moss([20, floor - 404], [150, floor - 412], 28, grass),
    moss([600, floor - 416], [720, floor - 400], 28, grass),
    // The way in.
    shape(`M210 ${floor + 10}V${floor - 300}H540V${floor + 10}z`, down("#2a1226", "#5a2c2c@60", "#8a4a30")),
    shine(375, floor - 120, 190, "#ffb04a", "e0"),
    shine(375, floor - 150, 70, "#fff0b0", "c0"),
    box(0, floor - 10, W, H, 0, down("#a87048", "#6a4034@12", "#3a2028@40", "#1c0d1c")),
    ...sleepers,
    line(`M325 ${floor - 30}L214 ${floor + 250}M425 ${floor - 30}L536 ${floor + 250}`, "#2a283e", 15),
    line(`M325 ${floor - 30}L214 ${floor + 250}M425 ${floor - 30}L536 ${floor + 250}`, "#c9c4d8", 7),
    post(196, floor - 300, 42, 316),
    post(512, floor - 300, 42, 316),
    box(166, floor - 340, 418, 52, 8, plank, stoneEdge(5)),
    lanternBig(222, floor - 286, 0.9, 16),
    lanternBig(528, floor - 286, 0.9, 16),
    heap(20, floor - 60, [
      [0, -20, 0.9],
      [70, -6, 0.8],
      [34, 20, 1],
    ]),
    cart(516, floor - 92),
    dust("mouth", 100, floor - 420, 560, 460, 50),
    box(0, 90, W, 60, 0, down("#06082480", "#06082400")),
  ].join("");
}
