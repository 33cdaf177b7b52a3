// Pictures for a huge opponent: the glass with its hit points, the blow that makes it reel, rims for heads.
import { blur, box, dice, disc, down, edge, glow, lit, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { part } from "../../art/parts";
import { make, type Part } from "../../art/parts/Part";
import { type Point, smooth } from "../../art/people/curves";

const { gold, cinnabar } = ramps;

function bloodGlass() {
  const [w, h] = [560, 66];
  const wing = (x: number, side: 1 | -1) =>
    put(
      `translate(${x} 33) scale(${side} 1)`,
      shape("M6 0L26 -24Q44 -26 52 -18V18Q44 26 26 24z", lit(gold[0], gold[1], gold[2]), edge()),
      shape("M20 0L32 -13L44 0L32 13z", lit("#ff9a78", cinnabar[1], cinnabar[3]), edge(2)),
    );
  return make(
    w,
    h,
    box(30, 12, w - 60, 46, 22, "#071318", `opacity=".5" ${blur(4)}`) +
      box(30, 9, w - 60, 48, 16, lit(gold[0], gold[1], gold[3]), edge()) +
      box(36, 14, w - 72, 37, 11, down("#1a0a0c", "#3d1618"), edge(2)) +
      wing(0, 1) +
      wing(w, -1),
  );
}

const blood = () =>
  make(
    120,
    34,
    box(0, 0, 120, 34, 9, down("#ffb08a", "#ee4b34@34", "#b51f24@70", "#7c1218")) +
      box(5, 4, 110, 9, 4.5, down("#ffffffd0", "#ffffff30")),
    16,
  );

/** Thin rays, longer along the blow than across. */
function rays(count: number, inner: number, outer: number, colour: string): string {
  const roll = dice(colour);
  return Array.from({ length: count }, (_, i) => {
    const turn = (i / count) * 360 + roll() * 9;
    const along = Math.abs(Math.cos(((turn - 8) * Math.PI) / 180)) ** 1.5;
    const far = inner + (outer - inner) * (0.25 + 0.75 * along) * (0.45 + roll() * 0.55);
    const half = 3 + roll() * 5;
    return put(`rotate(${turn.toFixed(1)})`, shape(`M0 ${-half}L${far.toFixed(1)} 0L0 ${half}z`, colour));
  }).join("");
}

/** A great hit: ink behind, light before. */
function greatBlow() {
  const roll = dice("great blow");
  const splash = Array.from({ length: 22 }, (_, i): Point => {
    const [turn, far] = [(i / 22) * 2 * Math.PI, (i % 2 ? 70 : 106) + roll() * 26];
    return [Math.cos(turn) * far, Math.sin(turn) * far];
  });
  const drops = Array.from({ length: 12 }, () => {
    const [turn, far, size] = [roll() * 360, 120 + roll() * 50, 4 + roll() * 8];
    return put(
      `rotate(${turn}) translate(${far} 0)`,
      shape(`M${-size * 2.4} 0Q0 ${-size} ${size} 0Q0 ${size} ${-size * 2.4} 0z`, "#1d0a1c"),
    );
  });
  return make(
    500,
    500,
    put(
      "translate(250 250)",
      disc(0, 0, 246, glow("#ffb52ee0", "#ff7a1c88@45", "#ff5a1400")),
      shape(smooth(splash), "#1d0a1c"),
      ...drops,
      rays(34, 120, 244, "#e0321c"),
      rays(30, 100, 214, "#ffb52e"),
      rays(26, 80, 170, "#fffbe0"),
      disc(0, 0, 88, glow("#ffffff", "#ffffff@52", "#ffe27a00")),
    ),
  );
}

const rims = [1, 2, 3, 4, 5, 6].map((level) => [`G_WR_yuankuang_${level}`, part(`head${level}`) as Part]);

export const giantPictures: Record<string, Part> = {
  bloodGlass: bloodGlass(),
  blood: blood(),
  greatBlow: greatBlow(),
  ...Object.fromEntries(rims),
};
