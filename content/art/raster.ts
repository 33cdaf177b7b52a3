import { createRequire } from "node:module";
import { Resvg } from "@resvg/resvg-js";

const fontFile = createRequire(import.meta.url).resolve(
  "@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf",
);

/** Makes a PNG. The font is loaded only for pictures that hold text: it is large. */
export function rasterise(svg: string, scale = 1): Buffer {
  const font = svg.includes("<text")
    ? { fontFiles: [fontFile], loadSystemFonts: false, defaultFontFamily: "Noto Sans SC" }
    : { loadSystemFonts: false };
  return new Resvg(svg, { fitTo: { mode: "zoom", value: scale }, font }).render().asPng();
}

/** The area a drawing really covers. */
export function bounds(svg: string): { x: number; y: number; width: number; height: number } {
  const box = new Resvg(svg, { font: { loadSystemFonts: false } }).getBBox();
  return box ?? { x: 0, y: 0, width: 0, height: 0 };
}
