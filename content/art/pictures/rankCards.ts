// The cards of the great boards: the colour tells what they are about.
import { begonia, blur, clipped, cloud, disc, down, edge, glow, line, lit, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { cut } from "./sheet";

const { gold, cinnabar, sky, rose, jade } = ramps;
const [W, H] = [344, 326];

/** By the type of the board. */
const colours: Readonly<Record<number, Ramp>> = {
  1: ["#ffd27a", "#e0762e", "#a8321c", "#5c1410"],
  2: [sky[1], "#3a6fa8", "#234a80", "#12264a"],
  3: [rose[1], "#b04a78", "#7a2a62", "#3f1238"],
  4: [jade[1], "#2f8a70", "#1c5f56", "#0c3330"],
};

const rays = (colour: string) =>
  Array.from({ length: 18 }, (_, i) =>
    put(`rotate(${i * 20} 172 130)`, shape("M172 130l-15 -300h30z", colour, 'opacity=".13"')),
  ).join("");

export function rankCard(name: string) {
  const ramp = colours[Number(/\d+$/.exec(name)?.[0])] ?? cinnabar;
  const frame = (inset: number) => begonia(6 + inset, 6 + inset, W - 16 - 2 * inset, H - 18 - 2 * inset, 15);
  return cut(
    W,
    H,
    put("translate(3 6)", shape(frame(0), "#0d0402", `opacity=".55" ${blur(4)}`)) +
      shape(frame(0), lit(gold[0], gold[1], gold[2]), edge(1.6)) +
      clipped(
        "field",
        shape(frame(6), "#000"),
        shape(frame(6), down(ramp[1], `${ramp[2]}@55`, ramp[3])),
        rays(gold[0]),
        disc(172, 130, 150, glow("#fff3c8d0", `${ramp[0]}90@40`, `${ramp[0]}00`)),
        [
          [-26, 196],
          [66, 214],
          [168, 208],
          [256, 192],
        ]
          .map(([x, y]) => put(`translate(${x} ${y}) scale(1.15)`, cloud(gold[1], 1.6, `${ramp[2]}`)))
          .join(""),
      ) +
      line(frame(10), gold[1], 1.4, 'opacity=".7"'),
    1,
    320,
  );
}
