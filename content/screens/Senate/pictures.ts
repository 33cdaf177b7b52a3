import {
  across,
  blur,
  box,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  round,
  shape,
} from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { dust } from "../../art/places/common";
import { goldenWriting } from "../../art/writing";

const { gold, cinnabar, clay } = ramps;

/** Light that flashes up on polished metal. */
const star = (r: number) => {
  const waist = r * 0.09;
  return `M0 ${-r}Q${waist} ${-waist} ${r} 0Q${waist} ${waist} 0 ${r}Q${-waist} ${waist} ${-r} 0Q${-waist} ${-waist} 0 ${-r}z`;
};

/** Yellow silk between two rods. */
function edict(w: number, h: number) {
  const rod = (x: number) =>
    box(x - 13, 6, 26, h - 26, 8, across("#f0705a", "#a82c2a@40", "#5c1014"), edge(2.4)) +
    [10, h - 32]
      .map((y) => box(x - 16, y, 32, 14, 5, across(gold[0], `${gold[1]}@40`, gold[3]), edge(2)))
      .join("") +
    disc(x, 7, 9, round(gold[0], gold[1], gold[3]), edge(2)) +
    disc(x, h - 17, 9, round(gold[0], gold[1], gold[3]), edge(2));
  const silk = (inset: number) =>
    box(26 + inset, 18 + inset, w - 52 - 2 * inset, h - 50 - 2 * inset, 3, "#fill");
  return make(
    w,
    h,
    [
      box(30, 30, w - 52, h - 50, 4, "#1a0806", `opacity=".55" ${blur(8)}`),
      silk(0)
        .replace("#fill", lit(gold[0], gold[1], gold[2]))
        .replace("/>", ` ${edge(2.2)}/>`),
      silk(8).replace("#fill", down("#fffbe6", "#fdeebb@50", "#f3d68c")),
      silk(8).replace("#fill", "url(#weave-cloud-d9962f)").replace("/>", ' opacity=".16"/>'),
      silk(14).replace('fill="#fill"', `fill="none" stroke="${gold[2]}" stroke-width="1.6"`),
      rod(22),
      rod(w - 22),
    ].join(""),
  );
}

/** An ivory tablet, as it's held before the throne. */
const tablet = make(
  44,
  84,
  oval(24, 77, 15, 4, "#0a0302", `opacity=".5" ${blur(2)}`) +
    shape("M10 76L5 14Q22 0 39 14L34 76z", lit("#fffdf4", "#f3e2bd@45", "#c9a570"), edge(2.2)) +
    line("M13 22L17 68", "#ffffff", 3, 'opacity=".9"') +
    disc(22, 30, 8, lit(cinnabar[0], cinnabar[1], cinnabar[3]), `stroke="${clay[3]}" stroke-width="1.4"`),
);

export default {
  gleam: make(
    100,
    100,
    put(
      "translate(50 50)",
      disc(0, 0, 48, glow("#fffbe6c0", "#ffe9a040@40", "#ffd06a00")) +
        shape(star(46), "#fffdf0") +
        put("rotate(45) scale(.5)", shape(star(46), "#fffdf0")),
    ),
  ),
  /** Falls through the light. */
  motes: make(300, 420, dust("motes", 20, 20, 260, 380, 26)),
  edict: edict(690, 440),
  declaration: edict(690, 172),
  tablet,
  elected: goldenWriting("新晉元老"),
};
