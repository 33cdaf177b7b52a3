import { Urgency } from "../resources/LoadQueue";
import { resources } from "../resources/Resources";
import { getOrMake } from "../util/getOrMake";
import { DEFAULT_FONT, forgetWidths, HEADING_FONT } from "./metrics";
import { TextField } from "./TextField";

/** The font files in the order in which a player comes to read them; a later one has what the earlier ones lack. */
const parts = {
  start: ["sans-start", "song-start"],
  town: ["sans-town", "song-town"],
  rest: ["sans", "sans-more", "song", "song-more"],
} as const;

export type FontFile = (typeof parts)[keyof typeof parts][number];

const loads = new Map<keyof typeof parts, Promise<void>>();

/** Loads a part of the fonts and draws all texts again. When files can't be loaded, the device's own font stands in. */
export const loadFonts = (part: keyof typeof parts, folder = "resource/font/"): Promise<void> =>
  getOrMake(loads, part, () => loadPart(part, folder));

async function loadPart(part: keyof typeof parts, folder: string): Promise<void> {
  const loadFile = async (name: FontFile): Promise<FontFace> => {
    const url = `${folder}${name}.woff2`;
    const urgency = part === "rest" ? Urgency.letters : Urgency.seen;
    const { buffer } = await resources.loadWhile(() => true, url, "bytes", urgency);
    resources.release(url);
    // The font counts for all weights, so that no browser thickens it.
    const family = name.startsWith("song") ? HEADING_FONT : DEFAULT_FONT;
    return new FontFace(family, buffer as ArrayBuffer, { weight: "100 900" }).load();
  };
  try {
    for (const face of await Promise.all(parts[part].map(loadFile))) document.fonts.add(face);
    forgetWidths();
    TextField.writeAnew();
  } catch (error) {
    console.warn(`the device's own font stands in for those in ${folder}:`, error);
  }
}
