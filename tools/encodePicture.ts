import sharp from "sharp";
import type { Pixels } from "../content/art/raster";

/** Small at no visible loss. */
const webp = { quality: 82, alphaQuality: 80, smartSubsample: true };
const jpeg = { quality: 84, mozjpeg: true };

const open = ({ width, height, data }: Pixels) =>
  sharp(data, { raw: { width, height, channels: 4, premultiplied: true } });

export const encodings = {
  webp: (pixels: Pixels) => open(pixels).webp(webp).toBuffer(),
  /** For pictures without holes. */
  jpg: (pixels: Pixels) => open(pixels).flatten().jpeg(jpeg).toBuffer(),
  /** Small figures of few colours weigh less with a palette, the others as WebP; browsers go by the content. */
  async png(pixels: Pixels): Promise<Buffer> {
    const [soft, flat] = await Promise.all([
      encodings.webp(pixels),
      open(pixels).png({ palette: true }).toBuffer(),
    ]);
    return flat.length < soft.length ? flat : soft;
  },
};

/** Changes with every choice made here. */
export const encodingKey = JSON.stringify([webp, jpeg]);
