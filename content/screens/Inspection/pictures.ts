import {
  blur,
  box,
  clipped,
  cloud,
  dice,
  disc,
  down,
  edge,
  line,
  lit,
  oval,
  put,
  shape,
} from "../../art/draw";
import { atHour } from "../../art/hour";
import { type Ramp, ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make, type Part } from "../../art/parts/Part";
import { serif } from "../../art/parts/places";
import { brightDay, houseIn, SCALE } from "../../art/places/inspectedTown";
import { house } from "../../art/town/house";
import { path, project } from "../../art/town/iso";
import { paving } from "../../art/town/paving";
import { blossom, ginkgo, lampPost, pine, stand, tree, willow } from "../../art/town/props";
import modules from "../../tables/CMercyBuilding.json";

const { gold, cinnabar, jade, wood, sky, plum } = ramps;

/** A drawing in the light of the town; (x, y) is where it stands in its picture. */
const stands = (width: number, height: number, x: number, y: number, drawn: string): Part =>
  make(width, height, put(`translate(${x} ${y}) scale(${SCALE})`, atHour(drawn, brightDay)));

// --- the inspector's train ---

/** The inspector's chair; it looks the same from all four sides. */
const chair = () => {
  const side = 0.64;
  return (
    oval(4, 6, 58, 34, "#3a2a14", 'opacity=".26"') +
    house({
      ground: { x0: -side, y0: -side, x1: side, y1: side },
      z: 24,
      wall: cinnabar,
      frame: gold,
      tiles: cinnabar,
      ridge: gold,
      eaves: 0.24,
      storeys: [{ left: ["window"], right: ["window"], height: 56 }],
      top: "spire",
    })
  );
};

/** A pole of the chair; it runs to the lower right. */
const pole = () => {
  const d = path([project(0, -1.7), project(0, 1.7)], false);
  return line(d, "#3a1c12", 9) + line(d, gold[2], 5);
};

/** Two red tiers with gold fringes, seen from all over the town. */
const parasol = () => {
  const tier = (y: number, w: number, h: number) =>
    shape(
      `M${-w} ${y}Q${-w * 0.62} ${y - h * 0.9} 0 ${y - h}Q${w * 0.62} ${y - h * 0.9} ${w} ${y}Q${w * 0.5} ${y + 9} 0 ${y + 10}Q${-w * 0.5} ${y + 9} ${-w} ${y}z`,
      lit("#ff9a70", `${cinnabar[1]}@38`, cinnabar[2]),
      edge(2),
    ) +
    line(
      `M${-w * 0.5} ${y + 6}Q${-w * 0.4} ${y - h * 0.7} 0 ${y - h}Q${w * 0.4} ${y - h * 0.7} ${w * 0.5} ${y + 6}M0 ${y - h}V${y + 8}`,
      cinnabar[3],
      1.3,
      'opacity=".6"',
    ) +
    Array.from({ length: 11 }, (_, i) => {
      const t = (i - 5) / 5;
      return line(`M${t * w * 0.97} ${y + 9 * (1 - t * t) + 1}v10`, gold[1], 4);
    }).join("") +
    line(`M${-w} ${y}Q${-w * 0.5} ${y + 9} 0 ${y + 10}Q${w * 0.5} ${y + 9} ${w} ${y}`, gold[0], 2.6);
  return (
    line("M0 0V-150", "#3a1c12", 7) +
    line("M0 0V-150", gold[2], 3.6) +
    tier(-104, 50, 26) +
    tier(-134, 36, 24) +
    disc(0, -162, 6, lit(gold[0], gold[2]), edge(1.8))
  );
};

/** A long flag that the wind takes. */
const pennon = ([light, main, deep, dark]: Ramp) =>
  line("M0 0V-118", "#3a1c12", 6) +
  line("M0 0V-118", wood[0], 2.8) +
  shape(
    "M2 -116Q24 -126 44 -114T84 -112Q76 -100 84 -88Q64 -82 44 -90T2 -84z",
    lit(light, `${main}@40`, deep),
    edge(1.8),
  ) +
  disc(34, -102, 7.5, gold[1], edge(1.4)) +
  disc(34, -102, 2.6, dark) +
  disc(0, -120, 4, gold[1], edge(1.4));

// --- wind and water ---

/** A swallow of paper; its string ends at (dx, dy) from it. */
function kite(size: number, turn: number, [a, b]: readonly [Ramp, Ramp], dx: number, dy: number): string {
  const wing = (flip: number) =>
    put(
      `scale(${flip} 1)`,
      shape("M6 -16Q52 -54 112 -40Q92 -20 84 2Q48 -8 10 14z", lit(a[0], a[1], a[2]), edge(3)),
      shape("M16 -12Q52 -38 92 -34Q78 -20 72 -8Q44 -14 16 4z", lit(b[0], b[1]), edge(1.6)),
      disc(56, -20, 8, "#fffaf0", edge(1.6)),
      disc(56, -20, 3.4, a[3]),
    );
  return (
    line(`M0 0Q${dx * 0.15} ${dy * 0.5} ${dx} ${dy}`, "#ffffff", 1.8, 'opacity=".85"') +
    put(
      `scale(${size}) rotate(${turn})`,
      wing(1),
      wing(-1),
      shape(
        "M-12 -32Q0 -50 12 -32Q18 0 8 34L34 84Q16 78 0 56Q-16 78 -34 84L-8 34Q-18 0 -12 -32z",
        lit(a[0], a[1], a[2]),
        edge(3),
      ),
      disc(-5, -28, 3.4, "#fff", edge(1.4)),
      disc(5, -28, 3.4, "#fff", edge(1.4)),
      shape("M-4 -40L0 -52L4 -40z", gold[1], edge(1.4)),
      line("M-30 84q-14 30 4 56t-6 50M30 84q14 26 -2 54t8 46", b[1], 5),
      line("M0 -14V24", b[0], 4),
    )
  );
}

/** Moves and scales a single place so that it fills its picture. */
const alone = (drawn: string) => put("translate(276 162) scale(.68)", drawn);

/** Where a single place stands: on a green by the road, among trees. */
const green = () => {
  const roll = dice("green");
  const grass = Array.from({ length: 90 }, () => {
    const [x, y] = [roll() * 820 - 410, roll() * 350 - 240];
    return `M${x - 5} ${y - 8}L${x} ${y}L${x + 1} ${y - 11}M${x} ${y}L${x + 7} ${y - 7}`;
  });
  const trees: readonly (readonly [x: number, y: number, tree: string, scale: number])[] = [
    [0.1, -4.6, tree(), 1.2],
    [-4.9, 0.5, blossom(), 1.2],
    [2.8, -4.8, ginkgo(), 1.3],
    [-5.4, 3.6, willow(), 1.1],
    [5.2, -2.7, pine(), 1.2],
    [3.4, 0.2, lampPost(), 1.2],
  ];
  const slabs = { tones: ["#f3e6c4", "#ecdcb8", "#e2cfa4"], joint: "#b89a68", size: 0.8 };
  return clipped(
    "green",
    box(2, 2, 548, 232, 12, "#000"),
    alone(
      atHour(
        box(-420, -250, 840, 370, 0, down("#b5d96a", "#a0cf5a@50", "#86bb4c")) +
          line(grass.join(""), "#5f9a3a", 2, 'opacity=".5"') +
          paving({ x0: -14, y0: 2.3, x1: 14, y1: 3.9 }, slabs, "road") +
          trees.map(([x, y, body, scale]) => stand(x, y, 0, body, scale)).join(""),
        brightDay,
      ),
    ),
    box(0, 0, 552, 90, 0, down("#e8f8ffc0", "#e8f8ff00")),
  );
};

/** A place of the town after it has grown. */
const view = (module: number): Part =>
  make(300, 236, put("translate(-126 0)", alone(houseIn(module, 3) ?? "")));

export default {
  inspectorChair: stands(190, 240, 90, 180, chair()),
  chairPole: stands(170, 130, 85, 65, pole()),
  parasol: stands(120, 200, 60, 190, parasol()),
  pennonJade: stands(110, 150, 10, 140, pennon(jade)),
  pennonPlum: stands(110, 150, 10, 140, pennon(plum)),
  kiteRed: make(200, 480, put("translate(100 70)", kite(0.86, -10, [cinnabar, gold], -64, 407))),
  kiteGreen: make(206, 460, put("translate(70 46)", kite(0.56, 12, [jade, sky], 129, 409))),
  skyCloud: make(230, 112, put("translate(6 4) scale(2.1)", cloud("#9fd0e4", 1.6, "#ffffff"))),
  cloudShade: make(420, 190, oval(210, 95, 170, 62, "#14506a", `opacity=".2" ${blur(14)}`)),
  green: make(552, 236, green()),
  /** A lamp under a board: one for every fifth of the way to the next level. */
  visitLamp: make(
    20,
    32,
    line("M10 0V8M10 24V31", gold[1], 2) +
      oval(10, 16, 8, 8, lit("#fff0b4", "#ff9d4a@40", "#d8402c"), edge(1.6)) +
      line("M5 9H15M5 23H15", gold[2], 2.6),
  ),
  signChest: make(96, 96, motifs.chest(cinnabar)),
  ...Object.fromEntries(
    modules.flatMap(({ id, building }) => [
      [`shi_cha_img_${id}`, view(id)],
      [`SC_shilian_${id}`, make(200, 84, serif(building, 100, 62, 54, "#fff6d8", "#4a1c12", 9))],
    ]),
  ),
};
