import { createRequire } from "node:module";
import { renderAsync } from "@resvg/resvg-js";
import type { Part } from "../../content/art/parts";
import type { Pixels } from "./png";

const fontFile = createRequire(import.meta.url).resolve(
  "@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf",
);

/** Draws a part at a resolution, away from the main thread. */
export async function drawPart(part: Part, resolution: number): Promise<Pixels> {
  const image = await renderAsync(part.svg, {
    fitTo: { mode: "zoom", value: resolution },
    font: { loadSystemFonts: false, fontFiles: part.svg.includes("<text") ? [fontFile] : [] },
  });
  const data = new Uint8Array(image.pixels);
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3];
    if (alpha === 0 || alpha === 255) continue;
    for (let colour = i; colour < i + 3; colour++)
      data[colour] = Math.min(255, Math.round((data[colour] * 255) / alpha));
  }
  return { width: image.width, height: image.height, data };
}
