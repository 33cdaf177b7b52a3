// The weaving hall at noon: walls of indigo, dyed cloth on the rafters, one length of golden satin over all.
import { across, blur, box, dice, disc, down, edge, glow, line, lit, shape } from "../draw";
import { ramps } from "../look";
import { type Point as P, smooth, tube } from "../people/curves";
import { dust, W } from "./common";

const { gold } = ramps;

/** A dyed cloth hung over a rafter: white drawing on blue, as wax leaves it. */
const dyed = (x: number, w: number, end: number, tone: number, seed: string) => {
  const roll = dice(seed);
  const c = [
    ["#5f94d6", "#3465ad", "#1f437c"],
    ["#e9f1fb", "#bcd2ec", "#86a6cf"],
    ["#3d6cb2", "#264c8a", "#152f5c"],
  ][tone] as [string, string, string];
  const ink = tone === 1 ? "#2f5fa8" : "#eaf3ff";
  const hem = `M${x} 80H${x + w}V${end - 10}Q${x + w * 0.75} ${end + 12} ${x + w * 0.5} ${end - 4}T${x} ${end}z`;
  const rings = Array.from({ length: Math.floor((end - 120) / 62) }, (_, i) => {
    const [cx, cy] = [x + w * (i % 2 ? 0.3 : 0.68), 128 + i * 62];
    return (
      [0, 60, 120, 180, 240, 300]
        .map((a) => {
          const g = ((a + roll() * 8) * Math.PI) / 180;
          return disc(cx + Math.cos(g) * 13, cy + Math.sin(g) * 13, 6.4, ink);
        })
        .join("") +
      disc(cx, cy, 4.6, ink) +
      disc(cx, cy, 25, "none", `stroke="${ink}" stroke-width="1.6" stroke-dasharray="3 5"`)
    );
  }).join("");
  return (
    shape(hem, "#060d1c", `opacity=".5" transform="translate(12 12)" ${blur(7)}`) +
    shape(hem, across(c[0], `${c[1]}@30`, `${c[0]}@52`, c[2]), edge(2)) +
    `<g opacity=".62">${rings}</g>` +
    line(`M${x + w * 0.34} 84V${end - 8}M${x + w * 0.72} 84V${end - 12}`, c[2], 7, 'opacity=".35"')
  );
};

/** Satin in two swags under the beam, its end running down between the looms. */
const satin = () => {
  const swag = (x0: number, x1: number, dip: number) => {
    const m = (x0 + x1) / 2;
    return `M${x0} 88C${x0 + 30} ${dip} ${m - 40} ${dip + 26} ${m} ${dip + 26}S${x1 - 30} ${dip} ${x1} 88L${x1 - 22} 88C${x1 - 60} ${dip - 44} ${m + 50} ${dip - 36} ${m} ${dip - 36}S${x0 + 60} ${dip - 44} ${x0 + 22} 88z`;
  };
  const fold = (x0: number, x1: number, dip: number, k: number) => {
    const m = (x0 + x1) / 2;
    return `M${x0 + 10} 92C${x0 + 44} ${dip - k} ${m - 44} ${dip + 24 - k * 1.3} ${m} ${dip + 24 - k * 1.3}S${x1 - 44} ${dip - k} ${x1 - 10} 92`;
  };
  const cloth = lit("#fffbe0", "#ffe08a@26", "#f0ac3e@62", "#b56e1a");
  // Its end falls between the looms, down to where satin is collected.
  const spine = Array.from({ length: 13 }, (_, i): P => [375 + Math.sin(i * 1.5 + 0.4) * 10, 92 + i * 130]);
  const widths = [15, 24, 28, 22, 27, 23, 28, 22, 27, 24, 28, 22, 26];
  const along = (k: number) =>
    smooth(
      spine.map(([x, y], i) => [x + (widths[i] as number) * k, y] as P),
      false,
    );
  const tail = tube(spine, widths, 6);
  return (
    shape(tail, "#060d1c", `opacity=".55" transform="translate(11 8)" ${blur(6)}`) +
    shape(tail, across("#fff6cc", "#ffe08a@22", "#f3b54a@52", "#ffe9a0@68", "#b9731e"), edge(2.2)) +
    line(along(-0.35), "#a8641a", 4, 'opacity=".32"') +
    line(along(0.1), "#8a4e12", 5, 'opacity=".3"') +
    line(along(-0.58), "#ffffff", 3.4, 'opacity=".7"') +
    line(along(0.42), "#fffbe0", 3, 'opacity=".6"') +
    [
      [-50, 375],
      [375, 800],
    ]
      .map(
        ([a, b]) =>
          shape(
            swag(a as number, b as number, 186),
            "#060d1c",
            `opacity=".5" transform="translate(8 12)" ${blur(7)}`,
          ) +
          shape(swag(a as number, b as number, 186), cloth, edge(2.4)) +
          [12, 26, 40]
            .map((k, i) =>
              line(
                fold(a as number, b as number, 186, k),
                i % 2 ? "#fffbe0" : "#a8641a",
                i % 2 ? 3.6 : 5,
                `opacity="${i % 2 ? 0.8 : 0.4}"`,
              ),
            )
            .join(""),
      )
      .join("") +
    disc(375, 100, 25, lit(gold[0], gold[1], gold[3]), edge(2.4)) +
    disc(375, 100, 14, lit("#e8503c", "#9c231e"), edge(1.6))
  );
};

export const weaving = () => {
  const boards = Array.from({ length: 13 }, (_, i) => `M${i * 62 + 4} 0V1624`).join("");
  return (
    box(0, 0, W, 1624, 0, down("#142a50", "#2a5796@30", "#234a84@60", "#12264a")) +
    line(boards, "#0e2145", 2.4, 'opacity=".6"') +
    line(boards, "#7fa9e0", 1.2, 'opacity=".25" transform="translate(2 0)"') +
    disc(120, 420, 420, glow("#ffe9b070", "#ffd98a20@55", "#ffd98a00")) +
    dyed(14, 96, 330, 0, "d1") +
    dyed(132, 78, 262, 1, "d2") +
    dyed(236, 90, 300, 2, "d3") +
    dyed(430, 84, 290, 1, "d4") +
    dyed(540, 92, 330, 2, "d5") +
    dyed(650, 92, 270, 0, "d6") +
    satin() +
    `<g style="mix-blend-mode:screen">${shape("M-80 120L200 90L780 1000L500 1260z", lit("#fff4c850", "#fff0c000"), blur(22))}</g>` +
    dust("weaving", 30, 200, 690, 960, 46)
  );
};
