import {
  begonia,
  blur,
  box,
  clipped,
  cloud,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  shape,
} from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { gate } from "../../art/motifs/buildings";
import { lotusCrown } from "../../art/motifs/offers";
import { map } from "../../art/motifs/places";
import { make } from "../../art/parts/Part";
import { inked } from "../../art/volume";
import { goldenWriting } from "../../art/writing";

const { gold, cinnabar, sky } = ramps;

/** Of a grade: its number stands in the middle. */
function seal(x: number, y: number, petals: number): string {
  const petal = oval(x, y - 38, 9, 7, lit(gold[0], gold[1], gold[2]), edge(1.3));
  return [
    ...Array.from({ length: petals }, (_, i) => put(`rotate(${(i * 360) / petals} ${x} ${y})`, petal)),
    disc(x, y, 35, lit(gold[0], gold[1], gold[3]), edge(1.8)),
    disc(x, y, 28.5, lit("#6a2a1c", "#2a0f0a")),
    disc(x, y, 25, "none", `stroke="${gold[2]}" stroke-width="1.2" opacity=".7"`),
  ].join("");
}

/** Hangs from the eave and tells a grade: its number in the seal, its title on the cloth. */
function flag(ramp: Ramp, petals = 0) {
  const [w, h] = [136, 262];
  const cloth = (i: number) =>
    `M${12 + i} 16V${h - 52 - i * 0.7}Q${w * 0.3} ${h - 44 - i} ${w / 2} ${h - 14 - i * 1.4}Q${w * 0.7} ${h - 44 - i} ${w - 12 - i} ${h - 52 - i * 0.7}V16z`;
  const clouds = [0, 1, 2, 3, 4].map((i) =>
    put(`translate(${i % 2 ? 62 : 14} ${86 + i * 34}) scale(.6)`, `<g opacity=".2">${cloud(ramp[0], 4)}</g>`),
  );
  return make(
    w,
    h,
    [
      put("translate(6 8)", shape(cloth(0), "#0c1420", `opacity=".45" ${blur(5)}`)),
      shape(cloth(0), lit(gold[0], gold[1], gold[2]), edge(1.8)),
      shape(cloth(5), lit(ramp[0], `${ramp[1]}@30`, ramp[2], ramp[3])),
      clipped("cloth", shape(cloth(5), "#000"), clouds.join("")),
      shape(cloth(10), "none", `stroke="${gold[1]}" stroke-width="1.6" opacity=".85"`),
      box(2, 8, w - 4, 16, 7, lit(gold[0], gold[1], gold[3]), edge(2)),
      disc(7, 16, 10, lit(gold[0], gold[2]), edge(2)),
      disc(w - 7, 16, 10, lit(gold[0], gold[2]), edge(2)),
      seal(w / 2, 74, petals),
      ...[-1, 0, 1].map((i) =>
        line(`M${w / 2 + i * 5} ${h - 16}v${14 - Math.abs(i) * 2}`, i ? cinnabar[1] : gold[1], 3),
      ),
    ].join(""),
  );
}

const stamp = (text: string) =>
  make(
    132,
    82,
    put(
      "rotate(-8 66 41)",
      `<g opacity=".88">${shape(begonia(8, 12, 116, 56, 9), "none", 'stroke="#2f7d3c" stroke-width="4.5"')}${shape(begonia(15, 19, 102, 42, 6), "none", 'stroke="#2f7d3c" stroke-width="1.6"')}<text x="66" y="50" font-size="30" font-weight="900" font-family="Noto Serif TC" text-anchor="middle" fill="#2f7d3c">${text}</text></g>`,
    ),
  );

const sign = (motif: string) => make(96, 96, put("translate(4 4) scale(.88)", inked(motif)));

/** Hides the stairs from who isn't ready for them. */
const mist = () => {
  const puff = (x: number, y: number, r: number) =>
    disc(x, y, r, lit("#fffdf4", "#fff3d6@60", "#f3d9a8"), 'stroke="#e6b878" stroke-width="1.6"');
  const rim = [puff(34, 62, 26), puff(74, 42, 34), puff(120, 36, 30), puff(158, 58, 28)].join("");
  return make(190, 100, rim + put("translate(0 10)", oval(96, 62, 84, 26, "#fff6de")));
};

export default {
  mist: mist(),
  risen: goldenWriting("恭喜晉升"),
  flagNow: flag(sky),
  flagNext: flag(["#ffb59a", "#e0523a", "#a8281f", "#5c1014"], 12),
  /** What comes next hangs in a light of its own. */
  flagGlow: make(
    300,
    380,
    put("translate(150 180) scale(.8 1)", disc(0, 0, 180, glow("#fff6c8", "#ffe08a90@45", "#ffd06a00"))),
  ),
  gradeDone: stamp("已完成"),
  gradesAhead: sign(gate()),
  homeTown: sign(map()),
  vipCrown: sign(lotusCrown()),
  gradeSeal: make(96, 96, seal(48, 48, 12)),
  /** From what was to what is. */
  better: make(40, 32, shape("M4 11H20V3L37 16L20 29V21H4z", down(gold[0], gold[1], gold[2]), edge(1.6))),
};
