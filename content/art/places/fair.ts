// The fair before the town at dusk, where offers are made: a great lamp of paper, lanterns, visitors from behind.
import {
  blur,
  box,
  clipped,
  cloud,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  mix,
  oval,
  put,
  round,
  shape,
} from "../draw";
import { atHour, nightfall } from "../hour";
import { ramps } from "../look";
import { facade, hills, moods } from "../scenes/layers";
import { dust, lanternBig, W } from "./common";

const { gold, jade, night, clay } = ramps;

export const height = 460;
/** Size of the fireworks' own picture. */
export const rocketSize = 200;

const mood = { ...moods.dusk, sun: "#ffe9ab", far: "#a8506a", night: true };
interface Lamp {
  readonly x: number;
  readonly y: number;
  readonly r: number;
}
const PITCH = "#2a1424";
const rim = 'stroke="#ffcf8a" stroke-width="1.2" stroke-opacity=".55"';

/** A rocket that has burst, around the middle of its own picture. */
export function rocket(): string {
  const roll = dice("rocket");
  const r = rocketSize / 2 - 8;
  const rays = Array.from({ length: 22 }, (_, i) => {
    const angle = (i / 22) * 2 * Math.PI + roll() * 0.1;
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    const length = r * (0.7 + roll() * 0.3);
    const ray = `M${x * r * 0.24} ${y * r * 0.24}L${x * length * 0.86} ${y * length * 0.86 + 3}`;
    return line(ray, "#ffd77a", 2.4, 'opacity=".85"') + disc(x * length, y * length + 5, 2.8, "#fffbe0");
  });
  const middle = rocketSize / 2;
  return put(`translate(${middle} ${middle})`, disc(0, 0, r, glow("#ffd77a70", "#ffd77a00")), ...rays);
}

type Hat = (cloth: string) => string;

const hats: readonly Hat[] = [
  () => shape("M-19 -16Q0 -40 19 -16Q0 -10 -19 -16z", "#c9924e", rim),
  () => disc(0, -33, 6.5, PITCH, rim),
  (cloth) => shape("M-11 -22Q-11 -36 0 -36Q11 -36 11 -22z", cloth, rim),
  () => "",
];

const handLantern =
  line("M14 14L30 -22", PITCH, 2.4) +
  disc(30, -10, 26, glow("#ffc97ab0", "#ffb05a00")) +
  oval(30, -10, 8, 10, lit("#fff2bc", "#ffb45a", "#d8502c"));

/** Seen from behind against the lights; some carry a lantern on a stick. */
export function visitors(y: number, seed: string, cloths: readonly string[], scale: number): string {
  const roll = dice(seed);
  const oneOf = <T>(list: readonly T[]) => list[Math.floor(roll() * list.length)] as T;
  let all = "";
  for (let x = -10; x < W + 30; x += (34 + roll() * 30) * scale) {
    const cloth = oneOf(cloths);
    all += put(
      `translate(${x} ${y + roll() * 8}) scale(${scale * (0.86 + roll() * 0.3)})`,
      shape(
        "M-25 60Q-28 22 -10 4Q0 -2 10 4Q28 22 25 60z",
        down(mix(cloth, "#ffb070", 0.4), `${cloth}@34`, mix(cloth, "#180a1c", 0.5)),
      ),
      line("M-9 5Q-24 16 -25 34", "#ffcf8a", 1.6, 'opacity=".6"'),
      disc(0, -17, 12, PITCH, rim),
      oneOf(hats)(cloth),
      roll() < 0.3 ? handLantern : "",
    );
  }
  return all;
}

export function paperLamp({ x, y, r }: Lamp = { x: 470, y: 292, r: 168 }): string {
  const ribs = [-0.82, -0.5, 0.5, 0.82].map((bend) =>
    line(`M${x} ${y - r}Q${x + 2 * r * bend} ${y} ${x} ${y + r}`, "#c9741f", 2, 'opacity=".4"'),
  );
  const painted = [
    [-150, 70, 1.7],
    [40, 96, 1.9],
    [-60, 128, 2],
  ].map(([dx = 0, dy = 0, scale]) =>
    put(
      `translate(${x + dx} ${y + dy}) scale(${scale})`,
      `<g opacity=".6">${cloud("#c9741f", 1.3, "#ffe2a0")}</g>`,
    ),
  );
  return [
    disc(x, y, r + 110, glow("#fff0b0d8", "#ffb05a70@56", "#ffa04a00")),
    disc(x + 6, y + 8, r, "#5a1420", `opacity=".4" ${blur(8)}`),
    disc(x, y, r, round("#fffdf0", "#ffeeb4@40", "#ffc766@75", "#e08a34"), edge(2.4)),
    clipped("paperLamp", disc(x, y, r, "#000"), ...ribs, ...painted),
    box(x - 52, y - r - 8, 104, 18, 5, lit(gold[0], gold[1], gold[3]), edge(2)),
  ].join("");
}

/** A cord from one side to the other that sags in the middle. */
export function lanterns(y: number, count: number, sag: number): string {
  const at = (i: number) => [(i / count) * W, y + Math.sin((i / count) * Math.PI) * sag] as const;
  const cord = Array.from({ length: count + 1 }, (_, i) => at(i).join(" ")).join("L");
  const hung = Array.from({ length: count - 1 }, (_, i) => lanternBig(...at(i + 1), 0.4, 5));
  return line(`M${cord}`, "#3a1024", 2.6) + hung.join("");
}

/** The town under its sky; haze hangs over the visitors. */
export const town = (height: number, sky: readonly string[], far: string, haze: number): string =>
  [
    box(0, 0, W, height, 0, down(...sky)),
    hills(470, 110, far, "fair"),
    put("translate(84 486) scale(1.02)", facade(0, 0, 190, 3, night, mood, 0.34)),
    put("translate(252 488) scale(.8)", facade(0, 0, 170, 1, clay, mood, 0.42)),
    put("translate(690 486) scale(1.04)", facade(0, 0, 190, 2, jade, mood, 0.34)),
    box(0, haze, W, 100, 0, down("#ffb07000", "#ffb070a0")),
  ].join("");

const distance = (): string =>
  town(height, ["#3a1a4a", "#7a2f5c@28", "#cf5a52@54", "#f79a58@74", "#ffd08a"], "#b4506a", 360);

const crowd = (): string =>
  visitors(352, "far", ["#8a3f5a", "#a5524e", "#6a3a66"], 0.8) +
  visitors(380, "near", ["#5a2440", "#6e2c3a", "#43244c"], 1.1);

const scene = (hour: (drawing: string) => string): string =>
  [
    hour(distance()),
    paperLamp(),
    lanterns(118, 8, 44),
    hour(crowd()),
    dust("fair", 40, 130, 680, 300, 60),
    box(0, 90, W, 70, 0, down("#2a0a24b8", "#2a0a2400")),
  ].join("");

export const fair = (): string => scene((drawing) => drawing);

export const fairAtNight = (): string => scene((drawing) => atHour(drawing, nightfall));
