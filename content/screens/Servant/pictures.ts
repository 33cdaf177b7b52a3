import { box, dice, disc, down, edge, glow, lit, oval, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const sign = (name: MotifName, material: Material, size = 96) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

const { gold, wood } = ramps;

/** The rail under which lists scroll. */
const rail = make(
  240,
  44,
  box(0, 16, 240, 26, 0, down("#030d12b0", "#030d1200")) +
    box(-4, 0, 248, 18, 0, lit("#b06a3a", `${wood[1]}@30`, wood[2]), edge(1.5)) +
    box(0, 1, 240, 2.5, 0, "#ffd9a0", 'opacity=".8"') +
    box(0, 13, 240, 3, 0, gold[2]),
  [60, 20, 60, 20],
);

const ray = (r: number) =>
  `M0 ${-r}Q${r * 0.1} ${-r * 0.1} ${r} 0Q${r * 0.1} ${r * 0.1} 0 ${r}Q${-r * 0.1} ${r * 0.1} ${-r} 0Q${-r * 0.1} ${-r * 0.1} 0 ${-r}z`;

/** Clouds of faint stars between two mountains; it stretches in its middle. */
function nightSky() {
  const roll = dice("night sky");
  const specks = Array.from({ length: 110 }, () =>
    disc(
      roll() * 702,
      8 + roll() * 260,
      0.6 + roll() * 1.5,
      "#dfe9ff",
      `opacity="${(0.25 + roll() * 0.6).toFixed(2)}"`,
    ),
  );
  return make(
    702,
    320,
    box(0, 0, 702, 320, 14, down("#0c1338", "#1c2c66@60", "#3c4a86"), edge(2)) +
      oval(350, 130, 330, 70, glow("#8fa6ff50", "#8fa6ff00")) +
      specks.join("") +
      shape(
        "M2 306V262Q70 222 130 250Q200 206 270 262Q350 286 430 256Q500 212 560 244Q630 214 700 252V306Q700 318 688 318H14Q2 318 2 306z",
        "#141c44",
      ) +
      shape(
        "M2 308V286Q120 256 240 290Q380 306 500 280Q620 262 700 284V308Q700 318 688 318H14Q2 318 2 308z",
        "#0c1230",
      ),
    [20, 150, 20, 100],
  );
}

export default {
  nightSky: nightSky(),
  skyStar: make(
    52,
    52,
    put(
      "translate(26 26)",
      disc(0, 0, 17, "#101a44", 'stroke="#5f74b8" stroke-width="2"') + shape(ray(12), "#5f74b8"),
    ),
  ),
  skyStarLit: make(
    92,
    92,
    put(
      "translate(46 46)",
      disc(0, 0, 45, glow("#fff3b0d0", "#ffd45a60@45", "#ffd45a00")) +
        disc(0, 0, 17, lit(gold[0], gold[1], gold[2]), edge(1.8)) +
        shape(ray(30), "#fffdf0"),
    ),
  ),
  rail,
  iconItems: sign("pouch", "cinnabar"),
};
