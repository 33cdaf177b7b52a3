// A pass of ice under the northern lights, for beasts with thick coats.
import { boulder, crack, slate, stoneEdge } from "../boulders";
import { blur, box, dice, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import type { Ramp } from "../look";
import { points, smooth } from "../people/curves";
import { dust, H, W } from "./common";
import { peak } from "./peaks";
import { stoneGate } from "./stoneGate";

const ice: Ramp = ["#f4fdff", "#a8dcf0", "#5a9cc8", "#2a5484"];
const deepIce: Ramp = ["#d8f4fb", "#7cc0e0", "#3f7cb0", "#1f4272"];
const floor = 770;

/** Curtains of light. */
const lights = () =>
  [
    ["#8affc8", "60,150 200,96 340,190 520,110 700,170", 150],
    ["#9ad0ff", "20,240 220,190 420,270 740,210", 120],
    ["#d0a8ff", "120,120 330,130 560,70 720,110", 90],
  ]
    .map(([colour, way, height]) => {
      const upper = points(String(way));
      const lower = upper.map(([x, y]) => [x + 10, y + Number(height)] as const).toReversed();
      return shape(
        smooth([...upper, ...lower]),
        down(`${colour}00`, `${colour}b0@60`, `${colour}00`),
        blur(14),
      );
    })
    .join("");

export const fir = (x = 0, y = 0, scale = 1) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    oval(10, 2, 46, 9, "#3a5a80", 'opacity=".35"'),
    box(-6, -24, 12, 26, 2, "#5a3a30", stoneEdge(2.4)),
    ...[0, 1, 2, 3].map((i) => {
      const [half, low] = [58 - i * 12, -18 - i * 34];
      return (
        shape(
          `M0 ${low - 58}L${half} ${low}Q0 ${low + 16} ${-half} ${low}z`,
          lit("#7fb8a8", "#3a7a78@50", "#1f4a58"),
          stoneEdge(2.6),
        ) +
        shape(
          `M0 ${low - 58}L${half * 0.7} ${low - 16}Q${half * 0.4} ${low - 4} ${half * 0.2} ${low - 18}Q0 ${low - 2} ${-half * 0.3} ${low - 18}Q${-half * 0.6} ${low - 6} ${-half * 0.76} ${low - 12}z`,
          lit("#ffffff", "#d4e8f8"),
        )
      );
    }),
  );

function snow(): string {
  const roll = dice("snow");
  const steps = Array.from({ length: 12 }, (_, i) => {
    const share = (i / 11) ** 1.6;
    return oval(
      400 - 60 * share + (i % 2 ? 12 : -12) * (0.4 + share),
      floor + 10 + share * 340,
      5 + 12 * share,
      3 + 6 * share,
      "#8fb4d8",
      'opacity=".7"',
    );
  });
  const glints = Array.from({ length: 40 }, () =>
    disc(roll() * W, floor + roll() ** 1.3 * 330, 1.4 + roll() * 2.6, "#ffffff"),
  );
  return [
    shape(
      `M0 ${floor - 14}Q170 ${floor - 52} 370 ${floor - 28}T${W} ${floor - 36}V${H}H0z`,
      down("#ffffff", "#dcecfb@12", "#9cc0e4@28", "#3f6a9c@52", "#162c50"),
    ),
    ...steps,
    ...glints,
  ].join("");
}

/** Clear ice that grew out of the ground. */
const crystal = (x: number, y: number, scale: number, turn: number) =>
  put(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    shape("M-20 0L-26 -84L-4 -128L22 -92L20 0z", lit("#ffffff", "#9fe0f8@45", "#4a94c8"), stoneEdge()),
    shape("M-4 -128L22 -92L20 0H2z", "#3f86bc", 'opacity=".4"'),
    line("M-16 -80L-6 -112", "#ffffff", 4),
  );

export const glacier = (): string =>
  [
    box(0, 0, W, H, 0, down("#14285a", "#2f5a98@16", "#7fb4dc@32", "#eaf8ff@46", "#eaf8ff")),
    lights(),
    disc(390, 430, 340, glow("#ffffff", "#f0fbffd8@40", "#bfe4f870@70", "#bfe4f800")),
    peak(230, 470, floor, 170, 0.1),
    peak(560, 430, floor, 190, 0.3),
    peak(400, 540, floor, 130, 0.05),
    peak(90, 390, floor, 150, 0.7),
    peak(700, 370, floor, 160, 0.8),
    snow(),
    stoneGate([ice, deepIce]),
    crack(points("60,620 80,660 58,700 74,744"), 6),
    boulder(points("584,804 640,780 700,800 706,846 590,850"), slate, { size: 10 }),
    shape(
      "M584 806Q600 776 640 774Q690 776 702 804Q680 796 664 812Q640 796 620 814Q600 798 584 806z",
      "#ffffff",
    ),
    crystal(150, 838, 0.9, -12),
    crystal(194, 850, 0.6, 10),
    fir(640, 786, 0.8),
    fir(84, 984, 1.2),
    fir(690, 1000, 1.1),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#e8fbffa0", "#ffffff10@45", "#0a1a6ab0"))}</g>`,
    box(0, 0, W, 190, 0, down("#0c1a44b0", "#0c1a4400")),
    box(0, 960, W, H - 960, 0, down("#10204400", "#102044c0@40", "#0c1834")),
    dust("glacier", 0, 200, W, 800, 40),
  ].join("");
