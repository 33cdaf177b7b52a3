import { begonia, disc, down, edge, glow, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { gate } from "../../art/motifs/buildings";
import { lotusCrown } from "../../art/motifs/offers";
import { map } from "../../art/motifs/places";
import { make } from "../../art/parts/Part";
import { seal } from "../../art/pictures/gradeFlags";
import { inked } from "../../art/volume";
import { goldenWriting } from "../../art/writing";

const { gold } = ramps;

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

/** A cloud that hides the stairs from players who aren't ready for the next grade. */
const mist = () => {
  const puff = (x: number, y: number, r: number) =>
    disc(x, y, r, lit("#fffdf4", "#fff3d6@60", "#f3d9a8"), 'stroke="#e6b878" stroke-width="1.6"');
  const rim = [puff(34, 62, 26), puff(74, 42, 34), puff(120, 36, 30), puff(158, 58, 28)].join("");
  return make(190, 100, rim + put("translate(0 10)", oval(96, 62, 84, 26, "#fff6de")));
};

export default {
  mist: mist(),
  risen: goldenWriting("恭喜晉升"),
  /** The light behind the flag of the next grade. */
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
  /** The arrow from an old value to the new one. */
  better: make(40, 32, shape("M4 11H20V3L37 16L20 29V21H4z", down(gold[0], gold[1], gold[2]), edge(1.6))),
};
