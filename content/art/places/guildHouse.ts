// Inside the house of a guild, by lamplight: the seal of all merchants on the wall, and the night behind the windows.
import { across, blur, box, clipped, disc, down, edge, glow, line, lit, oval, put } from "../draw";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { dust, lanternBig } from "./common";
import { column, silk } from "./senateHall";

const { gold, cinnabar, jade, night, wood } = ramps;

/** Wider than the screen, since low screens show the picture smaller. */
export const width = 1140;
export const height = 800;
const cx = width / 2;
const floor = 560;
const seal = { y: 372, r: 142 };

function window(x: number): string {
  const [w, h, y] = [132, 240, 250];
  const left = x - w / 2;
  const roofs = `M${left} ${y + 176}l40 -30l42 26l50 -34v120h-132z`;
  const bars =
    [0.25, 0.5, 0.75].map((at) => `M${left + w * at} ${y}v${h}`).join("") +
    [0.2, 0.4, 0.6, 0.8].map((at) => `M${left} ${y + h * at}h${w}`).join("");
  return [
    box(left - 14, y - 14, w + 28, h + 28, 6, lit(wood[0], wood[1], wood[2]), edge(2.4)),
    clipped(
      `guildWindow${x}`,
      box(left, y, w, h, 3, "#000"),
      box(left, y, w, h, 0, down("#121a4c", "#2c4488@60", "#6a6aa8")),
      x > cx
        ? disc(x + 30, y + 54, 17, "#fff3cf") + disc(x + 30, y + 54, 46, glow("#fff3cf70", "#fff3cf00"))
        : "",
      `<path d="${roofs}" fill="#101638"/>`,
      line(`M${left + 24} ${y + 190}h8M${left + 78} ${y + 186}h10M${left + 104} ${y + 206}h8`, "#ffc870", 7),
    ),
    line(bars, wood[3], 6),
    line(bars, wood[1], 3),
  ].join("");
}

const sealOnTheWall = () => {
  const { y, r } = seal;
  const teeth = Array.from({ length: 24 }, (_, i) =>
    put(
      `translate(${cx} ${y}) rotate(${i * 15})`,
      `<path d="M0 ${18 - r}l6 -9l-6 -9l-6 9z" fill="${cinnabar[2]}"/>`,
    ),
  );
  return [
    disc(cx, y, r + 130, glow("#ffcf7a90", "#ffb05a30@60", "#ffb05a00")),
    disc(cx + 12, y + 16, r + 6, "#1a0608", `opacity=".6" ${blur(9)}`),
    disc(cx, y, r, lit("#fff6cf", "#f4cd72@34", "#c98a34@74", "#8a5216"), edge(3)),
    ...teeth,
    disc(cx, y, r - 32, lit("#a8302a", "#7c1a1e"), `stroke="${gold[1]}" stroke-width="4"`),
    put(`translate(${cx - 78} ${y - 78}) scale(1.56)`, motifs.abacus(gold)),
  ].join("");
};

export function guildHouse(): string {
  const beams = [0, 1, 2, 3, 4, 5, 6, 7].map((i) =>
    box(i * 160 - 14, 60, 28, 44, 4, lit(jade[1], jade[3]), edge(2)),
  );
  const boards = Array.from(
    { length: 15 },
    (_, i) => `M${cx + (i - 7) * 90} ${floor}L${cx + (i - 7) * 230} ${height}`,
  );
  return [
    box(0, 0, width, floor, 0, down("#2a1020", "#6b3026@30", "#8c4a2e@70", "#6a3222")),
    ...[cx - 246, cx + 246].map(window),
    ...[cx - 476, cx + 476].map((x) => silk(x, 170, 96, 250, night)),
    sealOnTheWall(),
    box(0, 96, width, 26, 0, lit(gold[1], gold[2], gold[3]), edge(2)),
    box(0, 0, width, 98, 0, down("#1a0a10", "#3c1a18")),
    ...beams,
    box(0, floor - 34, width, 36, 0, down(wood[2], wood[3]), edge(2)),
    box(0, floor, width, height - floor, 0, down("#a8623a", "#7c4026@50", "#4a2018")),
    line(boards.join(""), "#4a2018", 2, 'opacity=".6"'),
    oval(cx, 660, 420, 96, glow("#ffdf9ac0", "#ffc87a50@60", "#ffc87a00")),
    oval(
      cx,
      664,
      330,
      62,
      across("#9c231e", "#c23c2c@50", "#8a1c1c"),
      `stroke="${gold[1]}" stroke-width="4"`,
    ),
    oval(cx, 664, 300, 52, "none", `stroke="${gold[1]}" stroke-width="1.8" opacity=".8"`),
    ...[cx - 366, cx + 366, cx - 570, cx + 570].map((x) => column(x, 110, 590, 52)),
    ...[cx - 246, cx + 246].map((x) => lanternBig(x, 116, 0.9, 24)),
    dust("guildHouse", cx - 330, 200, 660, 420, 40),
  ].join("");
}
