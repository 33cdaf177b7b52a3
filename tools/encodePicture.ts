import sharp from "sharp";
import type { Pixels } from "../content/art/raster";

/** Small at no visible loss. */
const webp = { quality: 82, alphaQuality: 80, smartSubsample: true };
/** Paintings can be compressed more than pictures that are cut out. */
const painting = { ...webp, quality: 75 };
const jpeg = { quality: 84, mozjpeg: true };

const open = ({ width, height, data }: Pixels) =>
  sharp(data, { raw: { width, height, channels: 4, premultiplied: true } });

/** The smallest encoding of a picture. Browsers go by the content, whatever a file is called. */
async function lightest(...tries: Promise<Buffer>[]): Promise<Buffer> {
  const made = await Promise.all(tries);
  return made.reduce((best, next) => (next.length < best.length ? next : best));
}

export const encodings = {
  webp: (pixels: Pixels) => open(pixels).webp(webp).toBuffer(),
  /** Small figures of few colours weigh less with a palette. */
  png: (pixels: Pixels) => lightest(encodings.webp(pixels), open(pixels).png({ palette: true }).toBuffer()),
  /** For pictures without transparent parts. */
  whole: (pixels: Pixels) =>
    lightest(open(pixels).webp(painting).toBuffer(), open(pixels).flatten().jpeg(jpeg).toBuffer()),
};

/** Parts of the keys of kept files: they change with every choice made above. */
export const encodingKey = JSON.stringify([webp, jpeg]);
export const paintingKey = JSON.stringify([painting, jpeg]);
