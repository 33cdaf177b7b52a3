// The day's work begins on the terrace of the bank: a sundial with the twelve hours, the sun just over the roofs.
import { blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { facade, hills, type Mood } from "../scenes/layers";
import { letter } from "../volume";
import { dust, W } from "./common";

const { gold, cinnabar, jade, clay, night } = ramps;

/** Down to the edge of the desk, and a little below it. */
export const height = 560;
const terrace = 440;
const dial = { x: 375, y: 292, r: 172 };
const hours = [..."午未申酉戌亥子丑寅卯辰巳"];
/** The hour that the dial shows: when shops open. */
const now = "辰";
const mood: Mood = { sky: [], sun: "#fff6d6", far: "#a8cfd0", near: "#6f9fa0", haze: "#fff1cc" };

const on = (hour: number, radius: number) => {
  const angle = (hour * Math.PI) / 6;
  return [Math.sin(angle) * radius, -Math.cos(angle) * radius] as const;
};

function sundialFace(): string {
  const { r } = dial;
  const marks = hours.map((hour, i) => {
    const [x, y] = on(i, r - 31);
    const seal = disc(
      x,
      y,
      22,
      lit("#ff9a78", cinnabar[1], cinnabar[2]),
      `stroke="${gold[1]}" stroke-width="3"`,
    );
    return (hour === now ? seal : "") + letter(hour, x, y, 28, hour === now ? "#fff6d0" : "#7a4f2c");
  });
  const ticks = Array.from({ length: 96 }, (_, i) => {
    const isBorder = i % 8 === 4;
    return `M${on(i / 8, isBorder ? r - 58 : r - 10).join(" ")}L${on(i / 8, r - 4).join(" ")}`;
  });
  const shade = on(hours.indexOf(now), r - 58);
  return [
    disc(12, 16, r + 12, "#2a2438", `opacity=".4" ${blur(9)}`),
    disc(0, 7, r + 13, lit("#a5703c", "#6e4220")),
    disc(0, 0, r + 13, lit(gold[0], gold[1], gold[3]), edge(2.6)),
    disc(0, 0, r + 4, "#8a5a2c"),
    disc(0, 0, r, lit("#fffdf2", "#f7e8c8@45", "#d9b98a")),
    line(ticks.join(""), "#a8794a", 1.8, 'opacity=".7"'),
    disc(0, 0, r - 58, "none", 'stroke="#a8794a" stroke-width="2.4"'),
    disc(0, 0, r - 64, lit("#fff8e4", "#f0dcb4", "#cfa974")),
    disc(-34, -40, 90, glow("#ffffffb0", "#ffffff00")),
    ...marks,
    shape(`M-8 8L${shade.join(" ")}L6 -12z`, "#3a2448", `opacity=".72" ${blur(1)}`),
    // the rod
    disc(0, 0, 21, lit(gold[0], gold[1], gold[3]), edge(2.2)),
    line("M0 0L34 -62", "#3a1c12", 13),
    line("M0 0L34 -62", gold[2], 8),
    line("M-2 -2L31 -62", gold[0], 2.6),
    disc(36, -66, 9, lit("#ff9d78", cinnabar[1], cinnabar[2]), edge(2)),
    disc(0, 0, 9, lit("#ff9d78", cinnabar[1], cinnabar[2]), edge(2)),
  ].join("");
}

const roofs = () =>
  [
    put("translate(92 446) scale(.98)", facade(0, 0, 200, 2, jade, mood, 0.34)),
    put("translate(664 448) scale(1.04)", facade(0, 0, 200, 3, clay, mood, 0.34)),
    put("translate(236 448) scale(.6)", facade(0, 0, 170, 1, night, mood, 0.5)),
    put("translate(536 448) scale(.56)", facade(0, 0, 170, 1, jade, mood, 0.52)),
  ].join("");

const cloudBank = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    shape(
      "M-130 0Q-128 -22 -100 -22Q-92 -48 -62 -42Q-44 -72 -8 -58Q22 -78 48 -50Q80 -56 88 -28Q126 -30 130 0Q60 8 -130 0z",
      down("#ffffff", "#ffffffb0", "#ffffff00"),
    ),
  );

/** A plinth with room for a chest, and below it for the points that open the chest. */
const plinth = (x: number) =>
  put(
    `translate(${x} 470)`,
    oval(12, 4, 112, 14, "#2a1a24", `opacity=".4" ${blur(5)}`),
    box(-98, -22, 196, 60, 3, lit("#fff8e6", "#e6cfa6@40", "#b98f64"), edge(2.4)),
    box(-106, -34, 212, 16, 4, lit("#ffffff", "#f6e4c0", "#d2ab78"), edge(2.4)),
  );

const joints =
  "M-20 452H770M-20 476H770M60 452L30 476M190 452L176 476M320 452L316 476M450 452L456 476M580 452L596 476M700 452L730 476";

export const sundial = () =>
  [
    box(0, 0, W, height, 0, down("#3f9cb8", "#8fcbd0@29", "#d9ead2@58", "#fff0c4@80")),
    disc(92, 196, 260, glow("#fffdf0", "#fff0b090@40", "#fff0b000")),
    disc(92, 196, 42, "#fffef6"),
    cloudBank(560, 190, 0.9),
    cloudBank(250, 150, 0.6),
    cloudBank(690, 250, 0.7),
    hills(410, 130, "#9fc8cc", "dial"),
    roofs(),
    box(0, 330, W, 120, 0, down("#fff1cc00", "#fff1ccb0")),
    box(0, terrace, W, height - terrace, 0, down("#f7e2b4", "#dcb27a@50", "#a87c50")),
    line(joints, "#a87444", 2, 'opacity=".6"'),
    put(
      `translate(${dial.x} ${dial.y + dial.r - 20})`,
      shape("M-70 20H70L96 60H-96z", lit("#fff3d6", "#d9b98a", "#9c7046"), edge(2.4)),
    ),
    put(`translate(${dial.x} ${dial.y})`, sundialFace()),
    `<g style="mix-blend-mode:screen">${shape("M60 120L200 110L560 520H180z", lit("#fff4c860", "#fff0c000"), blur(16))}</g>`,
    [132, 375, 618].map(plinth).join(""),
    dust("dial", 40, 110, 680, 340, 46),
    box(0, 90, W, 50, 0, down("#06303c90", "#06303c00")),
  ].join("");
