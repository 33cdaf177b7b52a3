import { createRequire } from "node:module";
import { Resvg, renderAsync } from "@resvg/resvg-js";

const resolve = (file: string) => createRequire(import.meta.url).resolve(`@expo-google-fonts/${file}`);

export const faces = {
  /** For titles, buttons and names. */
  song: resolve("noto-serif-tc/900Black/NotoSerifTC_900Black.ttf"),
  /** For explanations, and for what players write. */
  sans: resolve("noto-sans-tc/500Medium/NotoSansTC_500Medium.ttf"),
  /** For the few characters that these two lack. */
  moreSong: resolve("noto-serif-sc/900Black/NotoSerifSC_900Black.ttf"),
  moreSans: resolve("noto-sans-sc/500Medium/NotoSansSC_500Medium.ttf"),
};

/** How far a drawing reaches beyond its picture on all sides; see `cut`. */
function roomAround(svg: string, scale: number) {
  const [, width = 0, height = 0, room = 0] =
    /^<svg [^>]*width="([\d.]+)" height="([\d.]+)"[^>]* data-room="(\d+)"/.exec(svg) ?? [];
  const [left, right, bottom] = [+room, +width - +room, +height - +room].map((at) => Math.round(at * scale));
  return room ? { left: left as number, top: left as number, right, bottom } : undefined;
}

/** Fonts are large, so they are loaded only for pictures that hold text. */
const optionsFor = (svg: string, scale: number) => ({
  fitTo: { mode: "zoom", value: scale } as const,
  crop: roomAround(svg, scale),
  font: {
    loadSystemFonts: false,
    ...(svg.includes("<text") && { fontFiles: [faces.song, faces.sans], defaultFontFamily: "Noto Sans TC" }),
  },
});

/** Makes a PNG. */
export function rasterise(svg: string, scale = 1): Buffer {
  return new Resvg(svg, optionsFor(svg, scale)).render().asPng();
}

export interface Pixels {
  width: number;
  height: number;
  /** Red, green, blue, 8 bits each and multiplied by the alpha that follows. */
  data: Uint8Array;
}

/** Draws away from the main thread. */
export async function draw(svg: string, scale = 1): Promise<Pixels> {
  const { width, height, pixels } = await renderAsync(svg, optionsFor(svg, scale));
  return { width, height, data: new Uint8Array(pixels) };
}

/** The area a drawing really covers. */
export function bounds(svg: string): { x: number; y: number; width: number; height: number } {
  const box = new Resvg(svg, { font: { loadSystemFonts: false } }).getBBox();
  return box ?? { x: 0, y: 0, width: 0, height: 0 };
}
