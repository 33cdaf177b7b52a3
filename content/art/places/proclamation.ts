// The night on which a policy is proclaimed: fireworks over the round roofs of the senate, a carpet down its steps.
import { across, blur, box, dice, disc, down, edge, glow, line, lit, mix, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { facade, type Mood } from "../scenes/layers";
import { dust, H, W } from "./common";

const { gold, cinnabar, clay, jade, night, sky } = ramps;
const cx = 375;
const mood: Mood = { sky: [], sun: "#ffe9ab", far: "#3a3470", near: "#23285c", haze: "#8a7ac0", night: true };

/** A ball of sparks that still spreads. */
function firework(x: number, y: number, r: number, [light, main]: Ramp, seed: string): string {
  const roll = dice(seed);
  const rays = Array.from({ length: 34 }, (_, i) => {
    const angle = ((i + roll() * 0.4) / 34) * Math.PI * 2;
    const [c, s] = [Math.cos(angle), Math.sin(angle)];
    const far = r * (0.84 + roll() * 0.16);
    const at = (k: number, fall = 0): [number, number] => [x + c * far * k, y + s * far * k + fall];
    const tip = at(1, r * 0.07);
    return (
      line(`M${at(0.34)}Q${at(0.7)} ${tip}`, mix(main, light, roll() * 0.6), r * 0.014 + 1, 'opacity=".85"') +
      disc(...tip, r * 0.014 + 1.6, light) +
      disc(...at(0.5 + roll() * 0.3, roll() * 8), r * 0.008 + 1, "#fffbe6", 'opacity=".9"')
    );
  });
  return disc(x, y, r * 1.25, glow(`${light}70`, `${main}2c@50`, `${main}00`)) + rays.join("");
}

/** A ring of tiles that hangs down at its rim; `y` is the rim. */
function roof(y: number, half: number, top: number, rise: number): string {
  const tiles = sky;
  const outline = `M${cx - half} ${y}Q${cx - top - (half - top) * 0.34} ${y - rise * 0.34} ${cx - top} ${y - rise}H${cx + top}Q${cx + top + (half - top) * 0.34} ${y - rise * 0.34} ${cx + half} ${y}Q${cx} ${y + half * 0.13} ${cx - half} ${y}z`;
  const ribs = Array.from({ length: 21 }, (_, i) => {
    const t = Math.sin(((i - 10) / 20) * Math.PI);
    return `M${cx + t * top} ${y - rise}Q${cx + t * (top + (half - top) * 0.34)} ${y - rise * 0.34} ${cx + t * half} ${y + Math.sqrt(1 - t * t) * half * 0.065}`;
  });
  const rim = `M${cx - half} ${y}Q${cx} ${y + half * 0.13} ${cx + half} ${y}`;
  return (
    shape(outline, across(tiles[2], `${tiles[1]}@32`, `${tiles[2]}@64`, tiles[3]), edge(2.6)) +
    line(ribs.join(""), tiles[3], 3, 'opacity=".6"') +
    line(rim, gold[3], 11) +
    line(rim, gold[1], 6)
  );
}

/** Columns around a lit room. */
function storey(y: number, half: number, height: number): string {
  const wall = `M${cx - half} ${y - height}H${cx + half}V${y}Q${cx} ${y + half * 0.1} ${cx - half} ${y}z`;
  const columns = Array.from({ length: 9 }, (_, i) => {
    const t = Math.sin(((i - 4) / 8) * Math.PI);
    const w = 7 + 15 * Math.sqrt(1 - t * t);
    const foot = y + Math.sqrt(1 - t * t) * half * 0.05;
    return box(
      cx + t * (half - 8) - w / 2,
      y - height,
      w,
      foot - y + height,
      2,
      across("#ee7452", "#b5322a@30", "#5c1014"),
      edge(1.8),
    );
  });
  return (
    shape(wall, down("#ffb45a", "#ffe0a0@60", "#ffc870"), edge(2.2)) +
    line(
      Array.from(
        { length: 22 },
        (_, i) => `M${cx - half + (i + 0.5) * (half / 11)} ${y - height}v${height}`,
      ).join(""),
      "#b5541e",
      2.4,
      'opacity=".5"',
    ) +
    columns.join("")
  );
}

function steps(): string {
  const count = 12;
  const stairs = Array.from({ length: count }, (_, i) => {
    const [y, half] = [1112 + i * (14 + i * 2.2), 250 + i * 24];
    const high = 16.2 + i * 4.4;
    const carpet = half * 0.42;
    return (
      box(cx - half, y, 2 * half, high, 0, "#76688c", edge(1.4)) +
      box(cx - half, y, 2 * half, high * 0.45, 0, "#cfc0b8", edge(1.4)) +
      box(cx - carpet, y, 2 * carpet, high, 0, "#a32a2c") +
      box(cx - carpet, y, 2 * carpet, high * 0.45, 0, "#ef6a4c") +
      line(`M${cx - carpet + 8} ${y}v${high}M${cx + carpet - 8} ${y}v${high}`, gold[1], 3)
    );
  });
  return stairs.join("");
}

export function proclamation(): string {
  const roll = dice("night of proclamation");
  const stars = Array.from({ length: 90 }, () =>
    disc(roll() * W, roll() * 800, 0.8 + roll() * 1.8, "#fff6d8", `opacity="${0.3 + roll() * 0.6}"`),
  );
  return [
    box(
      0,
      0,
      W,
      H,
      0,
      down("#0c1038", "#1c1c58@22", "#4a2c76@44", "#a04a78@60", "#e88a6a@68", "#2a1838@76", "#120a20"),
    ),
    ...stars,
    firework(cx, 500, 250, gold, "great"),
    firework(118, 396, 120, cinnabar, "red"),
    firework(650, 440, 130, jade, "green"),
    firework(600, 690, 74, ramps.rose, "rose"),
    firework(150, 664, 84, sky, "blue"),
    put("translate(60 1120) scale(.9)", facade(0, 0, 200, 2, night, mood, 0.4)),
    put("translate(694 1120) scale(.9)", facade(0, 0, 200, 2, clay, mood, 0.4)),
    storey(1104, 236, 124),
    roof(984, 300, 176, 92),
    storey(900, 168, 62),
    roof(840, 226, 24, 120),
    shape(
      `M${cx - 22} 722Q${cx - 30} 690 ${cx} 660Q${cx + 30} 690 ${cx + 22} 722z`,
      lit(gold[0], gold[1], gold[3]),
      edge(2.2),
    ),
    box(0, 1100, W, H - 1100, 0, down("#4a3560", "#1c1230@30", "#120a20")),
    oval(cx, 1112, 300, 30, "#0a0618", `opacity=".5" ${blur(8)}`),
    steps(),
    dust("proclamation", 60, 300, 630, 800, 70),
    box(0, 0, W, 300, 0, down("#060824", "#06082400")),
    box(0, 1330, W, H - 1330, 0, down("#0c061800", "#0c0618c0")),
  ].join("");
}
