// Chests that are opened for points. They rise in worth by material, never by size or form.
import { blur, disc, down, glow, line, oval, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { ball, bar, body, inked } from "../volume";
import { make, type Part, type PartTable } from "./Part";

const { gold, cinnabar, jade, sky, clay, silver } = ramps;

interface Material {
  wood: Ramp;
  metal: Ramp;
  gem: Ramp;
}

const materials: readonly Material[] = [
  { wood: clay, metal: silver, gem: sky },
  { wood: ["#b9dcf2", "#4a86c0", "#285590", "#14305a"], metal: gold, gem: sky },
  { wood: cinnabar, metal: gold, gem: jade },
  { wood: ["#fff3c0", "#f9c94e", "#dd8d22", "#8a4c10"], metal: jade, gem: cinnabar },
];

const front = "M14 62H106V100Q106 106 100 106H20Q14 106 14 100z";
const bands = (y: number, height: number, metal: Ramp) =>
  [26, 82].map((x) => bar(x, y, 12, height, metal, 1, 0.35)).join("");

const closed = ({ wood, metal, gem }: Material) =>
  body("M12 62V48Q12 18 40 16H80Q108 18 108 48V62z", wood) +
  bands(17, 45, metal) +
  body(front, wood) +
  bands(62, 44, metal) +
  bar(10, 56, 100, 9, metal, 2, 0.35) +
  body("M48 58H72V72Q72 82 60 84Q48 82 48 72z", metal, 0.5) +
  ball(60, 69, 6.5, gem);

/** The lid has fallen back: one looks into its lining, and into an empty box. */
const opened = ({ wood, metal }: Material) =>
  body("M8 40Q10 8 34 6H86Q110 8 112 40L106 48H14z", metal, 0.6) +
  shape("M17 40Q20 14 38 13H82Q100 14 103 40L100 45H20z", down("#7a2418", "#a83a2a")) +
  line("M22 38Q24 19 40 18H80Q96 19 98 38", "#e8a060", 1.8, 'opacity=".6"') +
  shape("M14 46H106L104 66H16z", down("#1a0806", "#3a1610")) +
  body(front, wood) +
  bands(62, 44, metal) +
  bar(10, 58, 100, 9, metal, 2, 0.35);

const onGround = (chest: string) =>
  make(120, 116, oval(64, 108, 52, 8, "#0d0402", `opacity=".5" ${blur(3)}`) + inked(chest));

/** Strokes of gold around a chest that can be opened: they show on pale and on dark places. */
function chestShine(): Part {
  const strokes = [-46, -24, 24, 46]
    .map((degrees, i) => {
      const angle = (degrees * Math.PI) / 180;
      const reach = i === 1 || i === 2 ? 104 : 96;
      const end = (length: number) => `${110 + Math.sin(angle) * length} ${116 - Math.cos(angle) * length}`;
      return `M${end(84)}L${end(reach)}`;
    })
    .join("");
  return make(
    220,
    200,
    disc(110, 108, 84, glow("#ffd970", "#ffca5090@62", "#ffb83a00")) +
      line(strokes, "#7a3f0c", 10) +
      line(strokes, "#ffc83e", 6.5) +
      line(strokes, "#fff3b8", 2),
  );
}

export const chests: PartTable = {
  ...Object.fromEntries(
    materials.flatMap((material, i) => [
      [`chest${i + 1}`, () => onGround(closed(material))],
      [`chestOpen${i + 1}`, () => onGround(opened(material))],
    ]),
  ),
  chestShine,
};
