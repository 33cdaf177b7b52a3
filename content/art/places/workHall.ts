// Where members of a guild work for all, after their own day: a wide gate, and the lamps of the town behind it.
import { blur, box, clipped, dice, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { facade, moods } from "../scenes/layers";
import { dust, W } from "./common";

const { gold, cinnabar, wood, jade, clay, stone } = ramps;

export const height = 1100;
/** Where the wall stands on the floor; the lower edge lies at the desk. */
const floor = 930;
const arch = "M146 930V606A229 229 0 0 1 604 606V930z";

const boards = () => {
  const joints = Array.from({ length: 13 }, (_, i) => `M${i * 62 + 8} 0V${floor}`).join("");
  return (
    box(0, 0, W, floor, 0, lit("#6d3c2a", "#482318@50", "#260f0e")) +
    line(joints, "#1d0a08", 3, 'opacity=".5"') +
    line(joints, "#b9754a", 1.2, 'opacity=".3" transform="translate(2.4 0)"')
  );
};

/** The evening outside. */
const town = () => {
  const roll = dice("work hall");
  const stars = Array.from({ length: 26 }, () =>
    disc(150 + roll() * 450, 380 + roll() * 200, 1 + roll() * 1.6, "#fff6d8"),
  );
  return clipped(
    "workGate",
    `<path d="${arch}"/>`,
    box(120, 370, 510, 570, 0, down("#141b52", "#2f3d8c@44", "#7a5aa0@70", "#f0a878")),
    ...stars,
    disc(486, 470, 92, glow("#fff3c4a0", "#fff3c400")),
    disc(486, 470, 34, "#fff6d8"),
    put("translate(214 836) scale(.86)", facade(0, 0, 210, 2, jade, moods.night, 0.2)),
    put("translate(540 840) scale(.9)", facade(0, 0, 210, 2, cinnabar, moods.night, 0.2)),
    put("translate(376 830) scale(.98)", facade(0, 0, 220, 3, gold, moods.night, 0.3)),
    box(120, 824, 510, 120, 0, down("#8a5a6c", "#c98a62")),
    oval(375, 850, 210, 26, glow("#ffd58aa0", "#ffd58a00")),
  );
};

export function workHall(): string {
  const planks = [0, 22, 52, 92, 144].map((d) => `M0 ${floor + d}H${W}`).join("");
  const runs = Array.from({ length: 13 }, (_, i) => {
    const x = i - 6;
    return `M${375 + x * 64} ${floor}L${375 + x * 104} ${height}`;
  }).join("");
  return [
    boards(),
    disc(375, 620, 420, glow("#ffb86a70", "#ff9a4a24@55", "#ff9a4a00")),
    put(
      "translate(10 12)",
      shape(arch, "none", `stroke="#140606" stroke-width="30" opacity=".4" ${blur(8)}`),
    ),
    town(),
    shape(arch, "none", `stroke="${wood[3]}" stroke-width="30"`),
    shape(arch, "none", `stroke="${clay[1]}" stroke-width="22"`),
    shape(arch, "none", `stroke="${gold[1]}" stroke-width="3.4"`),
    box(0, 300, W, 34, 0, lit("#b9734a", wood[1], wood[3]), edge(2.4)),
    box(0, 304, W, 4, 0, "#ffdca8", 'opacity=".6"'),
    [120, 630]
      .map(
        (x) =>
          box(x - 19, 0, 38, floor, 0, lit(cinnabar[1], cinnabar[2], cinnabar[3]), edge(2.6)) +
          box(x - 24, 334, 48, 24, 2, lit(gold[0], gold[1], gold[3]), edge(2)) +
          box(x - 28, floor - 26, 56, 34, 4, lit(stone[0], stone[1], stone[3]), edge(2.4)),
      )
      .join(""),
    box(0, floor, W, height - floor, 0, down("#a8683e", "#5c2f1d@60", "#2c130d")),
    line(planks + runs, "#3a1a10", 2.6, 'opacity=".5"'),
    shape("M170 930H580L690 1100H60z", down("#ffd58a70", "#ffd58a00"), blur(6)),
    oval(375, 1010, 250, 44, glow("#ffe2a0b0", "#ffe2a000")),
    dust("work hall", 150, 420, 450, 560, 44),
  ].join("");
}
