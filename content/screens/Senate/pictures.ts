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
import { sign } from "../../art/parts/signs";
import { dust } from "../../art/places/common";
import { goldenWriting } from "../../art/writing";

const { gold, cinnabar, clay, jade, sky } = ramps;

/** The outline of a star: light that flashes up on polished metal. */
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

/** An ivory tablet, as officials hold it before the throne. */
const tablet = make(
  44,
  84,
  oval(24, 77, 15, 4, "#0a0302", `opacity=".5" ${blur(2)}`) +
    shape("M10 76L5 14Q22 0 39 14L34 76z", lit("#fffdf4", "#f3e2bd@45", "#c9a570"), edge(2.2)) +
    line("M13 22L17 68", "#ffffff", 3, 'opacity=".9"') +
    disc(22, 30, 8, lit(cinnabar[0], cinnabar[1], cinnabar[3]), `stroke="${clay[3]}" stroke-width="1.4"`),
);

/** A mirror of polished bronze in a lacquer frame with carved clouds. */
const dressMirror = () => {
  const foot = (side: number) =>
    put(
      `translate(135 330) scale(${side} 1)`,
      shape("M58 -20L92 52H74L40 -8z", across("#c8543e", "#8f2320@50", "#551014"), edge(2)),
    );
  const corner = (turn: number) =>
    put(
      `rotate(${turn} 135 176) translate(135 -4)`,
      disc(0, 12, 12, lit(gold[0], gold[1], gold[3]), edge(2)),
      disc(0, 12, 5, cinnabar[1]),
    );
  return make(
    270,
    390,
    [
      oval(141, 190, 116, 172, "#12061c", `opacity=".5" ${blur(6)}`),
      foot(-1),
      foot(1),
      oval(135, 176, 126, 172, lit("#e8573c", "#a32a22@50", "#5c1014"), edge(2.6)),
      oval(135, 176, 117, 163, "none", `stroke="${gold[1]}" stroke-width="2.4"`),
      oval(135, 176, 107, 153, lit(gold[0], gold[1], gold[3]), edge(2)),
      oval(135, 176, 99, 145, lit("#f4e6ff", "#b39bd8@45", "#6a4f9a")),
      shape("M62 116Q84 52 138 38L168 42Q94 76 74 150z", "#ffffff", 'opacity=".4"'),
      shape("M196 236Q184 284 148 306L138 304Q178 276 188 230z", "#ffffff", 'opacity=".26"'),
      [0, 90, 180, 270].map(corner).join(""),
    ].join(""),
  );
};

/** The plinth for somebody who shows a dress. */
const dressStand = () =>
  make(
    240,
    48,
    oval(124, 32, 114, 15, "#12061c", `opacity=".5" ${blur(4)}`) +
      shape("M8 16V28Q20 45 120 45Q220 45 232 28V16z", across("#e0634a", "#a32a22@46", "#5c1014"), edge(2)) +
      oval(120, 16, 112, 14, lit("#f7dfb8", "#d9a86a", "#a8703c"), edge(2)) +
      oval(120, 16, 98, 10.5, "none", `stroke="${gold[3]}" stroke-width="1.6"`) +
      line("M14 32Q40 41 120 41Q200 41 226 32", gold[1], 2),
  );

export default {
  dressMirror: dressMirror(),
  dressStand: dressStand(),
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
  /** Dust that falls through the light. */
  motes: make(300, 420, dust("motes", 20, 20, 260, 380, 26)),
  edict: edict(690, 440),
  declaration: edict(690, 172),
  tablet,
  /** The signs of the policies, in the order of their table. */
  policy1: sign("pouch", gold),
  policy2: sign("abacus", jade),
  policy3: sign("swords", cinnabar),
  policy4: sign("people", sky),
  elected: goldenWriting("新晉元老"),
};
