import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { clipFile } from "../content/art/effects";
import { emojiFile } from "../content/art/emoji";
import { figureFile } from "../content/art/figures";
import { picture } from "../content/art/pictures";
import { rasterise } from "../content/art/raster";
import { skeletonFile } from "../content/art/skeletons";
import { soundFile } from "../content/sound";

/** How a file comes into being, and what it depends on: the same key gives the same bytes. */
export interface Recipe {
  key: string;
  make(): Uint8Array;
}

/** Each looks at a path such as "resource/assets/image/itemIcon/1001.png" and may know how to make the file. */
const makers: ((path: string) => Recipe | undefined)[] = [
  drawnPicture,
  figureFile,
  clipFile,
  skeletonFile,
  emojiFile,
  soundFile,
];

function drawnPicture(path: string): Recipe | undefined {
  const found = /\.(png|jpg)$/.test(path) ? picture(path) : undefined;
  return found && { key: found.svg, make: () => rasterise(found.svg) };
}

const folder = "build/made";

/** A file of the content that is made when somebody first asks for it, and kept. */
export function madeFile(path: string): Uint8Array | undefined {
  for (const maker of makers) {
    const recipe = maker(path);
    if (!recipe) continue;
    const file = `${folder}/${createHash("sha256").update(recipe.key).digest("hex").slice(0, 24)}`;
    if (existsSync(file)) return readFileSync(file);
    const bytes = recipe.make();
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, bytes);
    return bytes;
  }
  return undefined;
}
