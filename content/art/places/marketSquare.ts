// The square before the guild hall, where merchants measure their strength: each side in its own light.
import { box, dice, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { firmament, rooftops, veil } from "../road/backdrop";
import { lantern } from "../road/house";
import { facade, moods } from "../scenes/layers";
import { H, W } from "./common";

const { gold, cinnabar, jade, wood, sky } = ramps;
const horizon = 386;

const flag = (x: number, y: number, size: number, [light, main, deep]: Ramp, wind: number) =>
  put(
    `translate(${x} ${y}) scale(${size})`,
    oval(10, 2, 34, 8, "#1c0c28", 'opacity=".4"'),
    line("M0 0V-250", colours.outline, 10),
    line("M0 0V-250", wood[1], 5.5),
    disc(0, -256, 9, lit(...gold), edge(2.4)),
    line("M-6 -236H70", colours.outline, 8),
    line("M-6 -236H70", wood[0], 4),
    shape(
      `M4 -232H66Q${72 + wind} -160 ${62 + wind * 1.6} -84L${34 + wind} -58L${6 + wind * 0.5} -84Q${12 + wind * 0.4} -160 4 -232z`,
      lit(light, `${main}@35`, deep),
      edge(3),
    ),
    disc(36 + wind * 0.5, -158, 19, lit(...gold), edge(2.4)),
    disc(36 + wind * 0.5, -158, 13.5, deep, edge(1.4)),
    box(31.5 + wind * 0.5, -162.5, 9, 9, 1, gold[0]),
  );

const rope = (x0: number, y0: number, x1: number, y1: number, sag: number, count: number) =>
  line(`M${x0} ${y0}Q${(x0 + x1) / 2} ${(y0 + y1) / 2 + sag * 2} ${x1} ${y1}`, "#3a1c12", 2.6) +
  Array.from({ length: count }, (_, i) => {
    const t = (i + 0.7) / (count + 0.4);
    return lantern(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t + 4 * sag * t * (1 - t) + 5, 0.8, cinnabar, true);
  }).join("");

/** A slab's corner (x, z) stands at 375 + 900 x / z across. */
function paving(): string {
  const roll = dice("slabs");
  const at = (x: number, z: number) =>
    `${(375 + (900 * x) / z).toFixed(1)} ${(horizon + 5200 / z).toFixed(1)}`;
  let slabs = "";
  for (let row = 0; row < 15; row++) {
    const z = 4 + row * 3.1;
    const count = Math.ceil((z * 380) / 1800) + 1;
    const near = Math.max(0, 1 - row / 13);
    for (let column = -count; column <= count; column++) {
      const x = column * 2 + (row % 2);
      const tone = roll();
      const strength = (Math.abs(tone - 0.5) * 0.42 * near + 0.02).toFixed(3);
      slabs += shape(
        `M${at(x + 0.04, z)}L${at(x + 0.04, z + 3)}L${at(x + 1.96, z + 3)}L${at(x + 1.96, z)}z`,
        tone > 0.5 ? "#ffe0b0" : "#4a2448",
        `opacity="${strength}"`,
      );
      if (row < 11)
        slabs += line(
          `M${at(x, z)}L${at(x, z + 3.1)}M${at(x, z)}L${at(x + 2, z)}`,
          "#3a1c3c",
          15 / z,
          `opacity="${(0.3 * near).toFixed(2)}"`,
        );
    }
  }
  return slabs;
}

/** The coin of the guild in the floor. */
function coin(): string {
  const [x, y] = [375, 742];
  const ring = (r: number, width: number, colour: string) =>
    oval(x, y, r, r * 0.46, "none", `stroke="${colour}" stroke-width="${width}"`);
  return (
    oval(x, y, 350, 161, lit("#ffd69a", "#d99a70", "#8f5a6c"), 'opacity=".7"') +
    ring(350, 14, "#ffe3a6") +
    ring(350, 3, "#6b2f3a") +
    ring(316, 3, "#6b2f3a80") +
    shape(
      `M${x} ${y - 52}L${x + 112} ${y}L${x} ${y + 52}L${x - 112} ${y}z`,
      "#5a3350",
      'opacity=".55" stroke="#ffe3a6" stroke-width="7"',
    )
  );
}

export function marketSquare(): string {
  // The usual screen is the middle of the picture.
  const top = (H - 1334) / 2;
  const air = {
    sky: ["#241d4e", "#5a3a72@34", "#c4607a@62", "#ffb27a@88"],
    sun: "#ffd9a0",
    sunAt: [110, 400] as [number, number],
    sunSize: 1,
    far: "#8a4f6a",
    near: "#5a3050",
    haze: "#ffb873",
    stars: true,
  };
  const dusk = { ...moods.dusk, far: "#8a4c78", night: true };
  return (
    box(0, 0, W, H, 0, "#241d4e") +
    put(
      `translate(0 ${top})`,
      put("translate(0 -60)", firmament(air)),
      rooftops(horizon - 8, 104, "#8a4c70", "#54305c", "sq", "#ffe09a"),
      veil(horizon - 74, 70, "#ffb27a", "60"),
      facade(196, horizon + 2, 350, 2, jade, dusk, 0.14),
      disc(196, horizon - 34, 230, glow("#ffc46a70", "#ff9a4a30@50", "#ff9a4a00")),
      rope(-20, 190, 430, 210, 34, 5),
      rope(430, 210, 780, 150, 30, 4),
      box(
        0,
        horizon,
        W,
        H - top - horizon,
        0,
        down("#ffc793", "#e29f7c@16", "#b0726f@44", "#6a4562@78", "#432e50"),
      ),
      paving(),
      coin(),
      flag(26, 640, 0.92, sky, 14),
      flag(120, 560, 0.62, sky, 10),
      flag(668, 930, 0.95, cinnabar, 10),
      put(
        "translate(520 860) scale(1.4)",
        oval(56, 92, 62, 12, "#1c0c28", 'opacity=".4"'),
        motifs.drum(cinnabar),
      ),
      oval(640, 430, 440, 420, glow("#ff5a3c80", "#e0402c48@50", "#e0402c00")),
      oval(120, 960, 470, 430, glow("#3fc8e8a0", "#2f8fce60@50", "#2f7fae00")),
    )
  );
}
