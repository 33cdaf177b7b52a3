// Banners of the two sides, and what a great blow leaves on them.
import {
  begonia,
  blur,
  box,
  clipped,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  put,
  shape,
} from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold, cinnabar, sky } = ramps;
const [W, H] = [327, 417];

const cloth = begonia(16, 16, W - 32, H - 32, 20);

function banner([light, main, deep, dark]: Ramp) {
  const rays = Array.from({ length: 14 }, (_, i) => {
    const point = (angle: number) => `${W / 2 + Math.cos(angle) * 400} ${H * 0.4 + Math.sin(angle) * 400}`;
    return `M${W / 2} ${H * 0.4}L${point(i * 0.449)}L${point(i * 0.449 + 0.2)}z`;
  });
  return make(
    W,
    H,
    shape(begonia(8, 14, W - 16, H - 16, 22), "#12081c", `opacity=".5" ${blur(6)}`) +
      shape(begonia(6, 6, W - 12, H - 12, 24), lit(gold[0], gold[1], gold[2]), edge(2)) +
      shape(cloth, down(main, deep, dark), `stroke="${dark}" stroke-width="3"`) +
      clipped(
        "cloth",
        shape(cloth, "#000"),
        shape(rays.join(""), light, 'opacity=".22"'),
        disc(W / 2, H * 0.36, 190, glow(`${light}c0`, `${light}00`)),
      ),
  );
}

/** The lower end of a banner; it lies over the figure, so that name and power can be read. */
const hem = ([, , , dark]: Ramp) =>
  make(
    W - 32,
    170,
    clipped(
      "hem",
      shape(begonia(0, -200, W - 32, 370, 20), "#000"),
      box(0, 0, W - 32, 170, 0, down(`${dark}00`, `${dark}e8@52`, dark)),
    ),
  );

function cracks() {
  const roll = dice("crack");
  const [x, y] = [W / 2 - 10, H / 2];
  let d = "";
  for (let i = 0; i < 9; i++) {
    let angle = ((i * 40 + roll() * 22) * Math.PI) / 180;
    let [px, py] = [x, y];
    d += `M${x} ${y}`;
    for (let n = 0; n < 6; n++) {
      angle += (roll() - 0.5) * 1.1;
      const far = 24 + roll() * 34;
      px += Math.cos(angle) * far;
      py += Math.sin(angle) * far;
      d += `L${px.toFixed(0)} ${py.toFixed(0)}`;
    }
  }
  const lines = line(d, "#2a0a14", 5) + line(d, "#ffe9b0", 1.6, 'transform="translate(1.6 1.6)"');
  return make(W, H, clipped("cracked", shape(cloth, "#000"), lines));
}

const halo = (colour: string) =>
  make(160, 160, disc(80, 80, 79, glow(`${colour}ff`, `${colour}b0@66`, `${colour}00`)));

/** The trace of a great blow, from left to right. */
function slash() {
  const cut = (length: number, width: number, fill: string, more = "") =>
    shape(
      `M${-length} ${width * 0.3}Q${-length * 0.1} ${-width} ${length} ${-width * 0.3}Q${length * 0.1} ${width * 0.5} ${-length} ${width * 0.3}z`,
      fill,
      more,
    );
  return make(
    680,
    110,
    put(
      "translate(340 55)",
      cut(320, 44, "#ff7a34", `opacity=".8" ${blur(5)}`),
      cut(308, 28, "#ffd25a"),
      cut(292, 15, "#ffffff"),
    ),
  );
}

export default {
  bannerMine: banner(sky),
  bannerTheirs: banner(cinnabar),
  hemMine: hem(sky),
  hemTheirs: hem(cinnabar),
  cracks: cracks(),
  haloFight: halo("#ffd27a"),
  slash: slash(),
};
