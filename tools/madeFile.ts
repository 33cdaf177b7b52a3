import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { build } from "esbuild";
import { clipFile } from "../content/art/effects";
import { emojiFile } from "../content/art/emoji";
import { figureFile } from "../content/art/figures";
import { picture } from "../content/art/pictures";
import { draw } from "../content/art/raster";
import { skeletonFile } from "../content/art/skeletons";
import type { Recipe } from "../content/Recipe";
import { soundFile } from "../content/sound";
import { encodingKey, encodings, paintingKey } from "./encodePicture";
import { hashOf } from "./hashOf";
import { kept, keptAt, writeWhole } from "./kept";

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
  const found = picture(path);
  return found && { svg: found.svg };
}

/** Whether a picture has no transparent parts. The title has none either, though its name says .png. */
const isPainting = (path: string) => path.endsWith(".jpg") || path.includes("/loader/");

/** What a file depends on, and how it is made. */
function fileOf(recipe: Recipe, path: string): Extract<Recipe, { key: string }> {
  if ("key" in recipe) return recipe;
  if ("text" in recipe) return { key: recipe.text, make: () => Buffer.from(recipe.text) };
  const { svg, scale = 1 } = recipe;
  const [encoding, choices] = isPainting(path)
    ? (["whole", paintingKey] as const)
    : (["png", encodingKey] as const);
  return {
    key: `${choices} ${encoding} ${scale} ${svg}`,
    make: async () => encodings[encoding](await draw(svg, scale)),
  };
}

/** Makes the file of a path and returns where it is kept; nothing for a path without one. */
async function make(path: string): Promise<string> {
  for (const maker of makers) {
    const recipe = maker(path);
    if (!recipe) continue;
    const file = fileOf(recipe, path);
    await kept(file.key, file.make);
    return keptAt(file.key);
  }
  return "";
}

let sources: Promise<string> | undefined;

/** Changes with any code that makes a file, and the tables that it reads; not with the rest of the client. */
async function hashOfSources(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: ["tools/madeFile.ts"],
    bundle: true,
    platform: "node",
    format: "esm",
    packages: "external",
    minify: true,
    write: false,
  });
  const hash = createHash("sha256").update(hashOf(["content/tables"]));
  for (const { contents } of outputFiles) hash.update(contents);
  return hash.digest("hex");
}

/**
 * A file of the content, made when somebody first asks for it. To describe a picture takes nearly as long as to draw it,
 * so each path has a note of where its file is, which holds as long as no source changes.
 */
export async function madeFile(path: string): Promise<Uint8Array | undefined> {
  sources ??= hashOfSources();
  const now = await sources;
  const note = keptAt(path);
  const [noted, known] = existsSync(note) ? (await readFile(note, "utf8")).split(" ") : [];
  const file = noted === now ? known : await make(path);
  if (noted !== now) await writeWhole(note, `${now} ${file}`);
  return file ? readFile(file) : undefined;
}
