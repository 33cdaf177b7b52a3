// SVG by small functions. A paint's name tells how it is made ("v-fff6cf-d9962f" runs downwards between two
// colours), so shapes stay plain text and `drawing` writes the definitions its body asks for.
import { colours, type Ramp } from "./look";

type Direction = "v" | "h" | "d" | "r" | "o";

const lines: Record<Direction, string> = {
  v: 'linearGradient x1="0" y1="0" x2="0" y2="1"',
  h: 'linearGradient x1="0" y1="0" x2="1" y2="0"',
  d: 'linearGradient x1=".1" y1="0" x2=".75" y2="1"',
  r: 'radialGradient cx=".5" cy=".5" r=".5"',
  o: 'radialGradient cx=".34" cy=".28" r=".8"',
};

/** A stop is "#rrggbb" or "#rrggbbaa", with "@40" behind it where it doesn't stand evenly. */
const paint = (direction: Direction, stops: readonly string[]) =>
  `url(#${direction}-${stops.join("-").replaceAll("#", "").replaceAll("@", ".")})`;

export const down = (...stops: string[]) => paint("v", stops);
export const across = (...stops: string[]) => paint("h", stops);
/** From the upper left, where the light stands. */
export const lit = (...stops: string[]) => paint("d", stops);
/** From the middle outwards. */
export const glow = (...stops: string[]) => paint("r", stops);
/** As on a ball lit from the upper left. */
export const round = (...stops: string[]) => paint("o", stops);

export const blur = (radius: number) => `filter="url(#blur-${radius})"`;

function define(id: string): string {
  const [kind, ...args] = id.split("-");
  if (kind === "blur") {
    return `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${args[0]}"/></filter>`;
  }
  const line = lines[kind as Direction];
  if (!line) return "";
  const stops = args.map((stop, index) => {
    const [colour = "", at = (index * 100) / Math.max(1, args.length - 1)] = stop.split(".");
    const alpha = colour.length > 6 ? ` stop-opacity="${Number.parseInt(colour.slice(6), 16) / 255}"` : "";
    return `<stop offset="${at}%" stop-color="#${colour.slice(0, 6)}"${alpha}/>`;
  });
  return `<${line} id="${id}">${stops.join("")}</${line.split(" ")[0]}>`;
}

/**
 * A whole picture. What is transparent, clipped or blurred must not lie further outside than twice the picture's
 * size: the renderer ends the process over it.
 */
export function drawing(
  width: number,
  height: number,
  body: string,
  view = `0 0 ${width} ${height}`,
): string {
  const ids = new Set(Array.from(body.matchAll(/url\(#([^)]+)\)/g), (match) => match[1] ?? ""));
  const defs = Array.from(ids, define).join("");
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${view}"><defs>${defs}</defs>${body}</svg>`;
}

export const shape = (d: string, fill: string, more = "") => `<path d="${d}" fill="${fill}" ${more}/>`;
export const line = (d: string, colour: string, width: number, more = "") =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const box = (x: number, y: number, w: number, h: number, r: number, fill: string, more = "") =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" ${more}/>`;
export const oval = (cx: number, cy: number, rx: number, ry: number, fill: string, more = "") =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;
export const disc = (cx: number, cy: number, r: number, fill: string, more = "") =>
  oval(cx, cy, r, r, fill, more);
export const put = (transform: string, ...body: string[]) =>
  `<g transform="${transform}">${body.join("")}</g>`;
export const at = (x: number, y: number, scale: number, ...body: string[]) =>
  put(`translate(${x} ${y}) scale(${scale})`, ...body);
export const clipped = (id: string, region: string, ...body: string[]) =>
  `<clipPath id="${id}">${region}</clipPath><g clip-path="url(#${id})">${body.join("")}</g>`;

/** A body of one material: lit from the upper left, with the dark outline all small things share. */
export const solid = (d: string, ramp: Ramp, width = 3) =>
  shape(
    d,
    lit(ramp[0], `${ramp[1]}@45`, ramp[2]),
    `stroke="${colours.outline}" stroke-width="${width}" stroke-linejoin="round"`,
  );

export const edge = (width = 3) =>
  `stroke="${colours.outline}" stroke-width="${width}" stroke-linejoin="round"`;

/** A rectangle with hollow corners, as on lacquer boxes and name boards. */
export function begonia(x: number, y: number, w: number, h: number, r: number): string {
  const arc = (dx: number, dy: number) => `a${r} ${r} 0 0 0 ${dx} ${dy}`;
  return `M${x + r} ${y}h${w - 2 * r}${arc(r, r)}v${h - 2 * r}${arc(-r, r)}h${2 * r - w}${arc(-r, -r)}v${2 * r - h}${arc(r, -r)}z`;
}

/** The four corners of a box, each drawn by `corner` as if it were the upper left one. */
export function corners(x: number, y: number, w: number, h: number, corner: string): string {
  return [
    put(`translate(${x} ${y})`, corner),
    put(`translate(${x + w} ${y}) scale(-1 1)`, corner),
    put(`translate(${x} ${y + h}) scale(1 -1)`, corner),
    put(`translate(${x + w} ${y + h}) scale(-1 -1)`, corner),
  ].join("");
}

/** The angular spiral of old window lattices, for the upper left corner. */
export const fret = (size: number, colour: string, width: number) => {
  const s = size / 4;
  return line(`M0 ${size}V0H${size}V${3 * s}H${s}V${s}H${3 * s}V${2 * s}H${2 * s}`, colour, width);
};

/** A lucky cloud, 100 wide and 46 high. */
export const cloud = (colour: string, width = 3, fill = "none") =>
  `<path d="M4 42c-6-14 8-24 18-17c0-14 20-20 28-8c10-12 30-6 30 8c14-2 20 12 14 17z" fill="${fill}" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"/>` +
  line(
    "M22 25c8 2 8 13 0 13c-6 0-6-7-1-7M50 17c12 2 12 18 0 18c-8 0-8-10-1-10M80 25c-9 2-9 13 0 13c6 0 6-7 1-7",
    colour,
    width,
  );

/** Numbers from 0 to 1 that are always the same for the same seed. */
export function dice(seed: string): () => number {
  let state = 2166136261;
  for (let i = 0; i < seed.length; i++) state = Math.imul(state ^ seed.charCodeAt(i), 16777619);
  return () => {
    state = (state + 0x9e3779b9) | 0;
    let mixed = Math.imul(state ^ (state >>> 16), 0x21f0aaad);
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97);
    return ((mixed ^ (mixed >>> 15)) >>> 0) / 4294967296;
  };
}

export function pick<T>(list: readonly T[], roll: number): T {
  return list[Math.floor(roll * list.length)] as T;
}

/** The colour `share` of the way from one to the other. */
export function mix(from: string, to: string, share: number): string {
  const channel = (i: number) => {
    const a = Number.parseInt(from.slice(i, i + 2), 16);
    const b = Number.parseInt(to.slice(i, i + 2), 16);
    return Math.round(a + (b - a) * share)
      .toString(16)
      .padStart(2, "0");
  };
  return `#${channel(1)}${channel(3)}${channel(5)}`;
}
