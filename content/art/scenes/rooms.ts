// Halls, lanterns and paper.
import { begonia, box, disc, down, edge, fret, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { width } from "./layers";

const { gold, cinnabar, wood, jade, stone } = ramps;

export const lanternString = (y: number, count: number) => {
  const dip = (t: number) => y + Math.sin(t * Math.PI) * 46;
  const cord = `M-10 ${y}Q375 ${y + 92} 760 ${y}`;
  const lamps = Array.from({ length: count }, (_, i) => {
    const t = (i + 0.5) / count;
    return put(
      `translate(${t * width} ${dip(t) + 4}) scale(1.5)`,
      disc(0, 24, 44, glow("#ffb84a60", "#ffb84a00")) +
        oval(0, 24, 19, 20, lit("#ffd98a", cinnabar[1], cinnabar[2]), edge(2)) +
        line("M0 4V44M-9 7Q-16 24 -9 41M9 7Q16 24 9 41", cinnabar[3], 1.5, 'opacity=".6"') +
        box(-9, 1, 18, 6, 2, gold[1], edge(1.6)) +
        box(-9, 41, 18, 6, 2, gold[1], edge(1.6)) +
        line("M-4 48V60M4 48V60", gold[2], 3),
    );
  });
  return line(cord, wood[3], 4) + lamps.join("");
};

/** How far down the floor of a hall begins. */
export const hallFloor = 0.62;

const nameBoard = (wall: Ramp) =>
  shape(begonia(215, 330, 320, 110, 18), lit(...gold), edge(4)) +
  shape(begonia(225, 340, 300, 90, 15), down(wall[3], "#1c100c"), edge(2)) +
  `<text x="375" y="404" font-size="54" font-weight="700" text-anchor="middle" letter-spacing="10" fill="${gold[1]}">誠信通商</text>`;

/** The inside of a hall: beams, columns, a screen at the back and a floor that runs away from the viewer. */
export function hall(height: number, wall: Ramp, carpet: Ramp): string {
  const y = height * hallFloor;
  const boards = Array.from(
    { length: 17 },
    (_, i) => `M${375 + (i - 8) * 34} ${y}L${375 + (i - 8) * 130} ${height}`,
  ).join("");
  const rows = [0.04, 0.11, 0.22, 0.38, 0.6, 0.88].map((t) => `M0 ${y + (height - y) * t}H${width}`).join("");
  const panel = (x: number) =>
    box(x, y - 420, 118, 420, 0, down(wall[1], wall[2]), edge(3)) +
    box(x + 11, y - 405, 96, 250, 0, down("#fff0c4", "#f0c27a"), edge(2)) +
    put(`translate(${x + 17} ${y - 398})`, fret(82, wood[1], 4)) +
    put(`translate(${x + 101} ${y - 163}) rotate(180)`, fret(82, wood[1], 4)) +
    box(x + 11, y - 140, 96, 124, 0, lit(wood[0], wood[1]), edge(2)) +
    line(`M${x + 26} ${y - 78}q33 -38 66 0q-33 38 -66 0`, gold[1], 3);
  const column = (x: number, w: number) =>
    box(x - w * 0.7, y + 70, w * 1.4, 26, 6, lit(stone[0], stone[1], stone[2]), edge(3)) +
    box(
      x - w / 2,
      -10,
      w,
      y + 86,
      0,
      lit(cinnabar[0], `${cinnabar[1]}@30`, `${cinnabar[2]}@70`, cinnabar[3]),
      edge(3),
    ) +
    box(x - w / 2 - 3, 150, w + 6, 22, 3, lit(...gold), edge(2.5));
  return (
    box(0, 0, width, height, 0, down(wall[3], wall[2], wall[1])) +
    [20, 140, 492, 612].map(panel).join("") +
    box(262, y - 440, 226, 440, 0, down(wall[2], wall[3]), edge(3)) +
    oval(375, y - 220, 104, 104, down("#fff6dc", "#f2d69a"), `stroke="${gold[2]}" stroke-width="9"`) +
    put(
      `translate(375 ${y - 212})`,
      shape("M-92 40L-40 -40L-6 10L26 -26L92 44Q40 92 0 92Q-60 92 -92 40z", "#7fa39a", 'opacity=".7"') +
        disc(44, -46, 14, cinnabar[1]),
    ) +
    (y > 900 ? nameBoard(wall) : "") +
    box(0, y, width, height - y, 0, down("#7a4426", "#b06c3c", "#8c4f2a")) +
    line(boards + rows, "#4d2817", 2.4, 'opacity=".6"') +
    shape(`M262 ${y}H488L700 ${height}H50z`, down(carpet[3], carpet[2], carpet[1]), edge(3)) +
    shape(
      `M280 ${y + 4}H470L650 ${height}H100z`,
      "none",
      `stroke="${gold[1]}" stroke-width="5" opacity=".8"`,
    ) +
    column(30, 56) +
    column(720, 56) +
    box(0, 0, width, 62, 0, down(wood[3], wood[2]), edge(3)) +
    box(0, 62, width, 44, 0, down(jade[2], jade[3]), edge(3)) +
    Array.from(
      { length: 8 },
      (_, i) =>
        shape(`M${i * 100 + 10} 84l40 -14l40 14l-40 14z`, gold[1], edge(1.5)) +
        disc(i * 100 + 50, 84, 6, cinnabar[1]),
    ).join("") +
    oval(375, y + 40, 420, 260, glow("#ffdf9a50", "#ffdf9a00"))
  );
}
