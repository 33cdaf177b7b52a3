// The market hall on the evening when the week's best merchants are named: rockets over the ships in its round gate.
import {
  across,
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
  oval,
  put,
  shape,
} from "../draw";
import { ramps } from "../look";
import { dust, lanternBig, W } from "./common";

const { gold, cinnabar, wood, stone } = ramps;

export const height = 860;
/** The edge behind which people in the picture stand. */
const EDGE = 780;
export const foot = height - EDGE;

const GATE = { x: 375, y: 480, r: 206 };

/** Sparks fly far and fall a little. */
function rocket(x: number, y: number, r: number, colour: string, seed: string): string {
  const roll = dice(seed);
  const rays = Array.from({ length: 22 }, (_, i) => {
    const angle = (i / 22) * Math.PI * 2;
    const far = r * (0.72 + roll() * 0.3);
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const from = `${(x + dx * r * 0.24).toFixed(1)} ${(y + dy * r * 0.24).toFixed(1)}`;
    const bend = `${(x + dx * far * 0.7).toFixed(1)} ${(y + dy * far * 0.7).toFixed(1)}`;
    const [endX, endY] = [x + dx * far, y + dy * far + r * 0.16];
    return (
      line(`M${from}Q${bend} ${endX.toFixed(1)} ${endY.toFixed(1)}`, colour, 2.2, 'opacity=".85"') +
      disc(endX, endY, 2.4, "#fffbe0")
    );
  });
  return disc(x, y, r * 1.25, glow(`${colour}90`, `${colour}00`)) + rays.join("") + disc(x, y, 5, "#ffffff");
}

const junk = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    line("M0 0V-96M38 2V-70", "#120a22", 4),
    shape(
      "M4 -94Q44 -74 36 -14L4 -10zM42 -68Q66 -52 62 -10L42 -6z",
      "#5a2c52",
      'stroke="#120a22" stroke-width="2"',
    ),
    line("M5 -70L40 -58M5 -46L40 -38M43 -46L63 -38", "#2c1634", 2),
    shape("M-34 -4H84L66 20H-18z", "#22142e", 'stroke="#120a22" stroke-width="2"'),
    disc(-26, -14, 24, glow("#ffc870c0", "#ff9a4a00")),
    disc(-26, -14, 5, "#fff0b8"),
    disc(78, -14, 24, glow("#ffc870c0", "#ff9a4a00")),
    disc(78, -14, 5, "#fff0b8"),
  );

function harbour(): string {
  const roll = dice("fame");
  const stars = Array.from({ length: 46 }, () =>
    disc(
      160 + roll() * 430,
      270 + roll() * 200,
      0.8 + roll() * 1.5,
      "#fff6d8",
      `opacity="${0.4 + roll() * 0.6}"`,
    ),
  );
  const glitter = Array.from({ length: 40 }, () => {
    const [x, y] = [170 + roll() * 410, 596 + roll() * 90];
    return line(`M${x} ${y}h${8 + roll() * 22}`, roll() < 0.5 ? "#ffcf7a" : "#f08fa8", 2, 'opacity=".6"');
  });
  return [
    box(160, 260, 430, 440, 0, down("#0d1238", "#2c2a6a@40", "#7a4a86@66", "#e08a7a@78")),
    ...stars,
    shape("M160 590Q230 520 290 560Q350 500 420 556Q500 512 590 580V620H160z", "#3a2a5c"),
    box(160, 590, 430, 110, 0, down("#6a4a80", "#241c48")),
    ...glitter,
    junk(224, 610, 0.72),
    junk(470, 616, 0.86),
    rocket(272, 364, 74, "#ffb24a", "a"),
    rocket(478, 344, 62, "#ff7a92", "b"),
    rocket(388, 300, 40, "#7fe0c0", "c"),
  ].join("");
}

const pillar = (x: number) =>
  box(x - 20, 0, 40, EDGE, 0, across("#d8604a", `${cinnabar[2]}@50`, cinnabar[3]), edge(2.4)) +
  box(x - 25, 300, 50, 22, 2, lit(...gold), edge(2)) +
  box(x - 28, EDGE - 34, 56, 30, 4, lit(...stone), edge(2.2));

export function fameGate(): string {
  const { x, y, r } = GATE;
  const panels = Array.from({ length: 16 }, (_, i) => `M${i * 50} 0V${EDGE}`).join("");
  return [
    box(0, 0, W, height, 0, down("#2a1426", "#5c2c38@50", "#7a3c34@80", "#3a1a1c")),
    line(panels, "#1c0a14", 2, 'opacity=".4"'),
    disc(x, y, 350, glow("#ffcf7a70", "#ffb05a30@60", "#ffb05a00")),
    clipped("fameGate", `<circle cx="${x}" cy="${y}" r="${r}"/>`, harbour()),
    disc(x, y, r + 8, "none", `stroke="${wood[3]}" stroke-width="26"`),
    disc(x, y, r + 8, "none", `stroke="${wood[1]}" stroke-width="20"`),
    disc(x, y, r + 8, "none", `stroke="${wood[0]}" stroke-width="3" opacity=".7"`),
    disc(x, y, r - 3, "none", `stroke="${gold[1]}" stroke-width="3.4"`),
    pillar(36),
    pillar(714),
    lanternBig(36, 150, 0.9, 200),
    lanternBig(714, 150, 0.9, 200),
    oval(x, EDGE - 10, 360, 90, glow("#ffd48a80", "#ffd48a00")),
    box(0, EDGE - 70, W, 150, 0, down("#1a080800", "#1a0808c0")),
    dust("fame", 60, 300, 630, 460, 50),
    oval(x, 60, 500, 90, "#12060c", `opacity=".5" ${blur(30)}`),
  ].join("");
}
