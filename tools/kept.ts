import { createHash, randomUUID } from "node:crypto";
import { existsSync, readFileSync } from "node:fs";
import { mkdir, readFile, rename, writeFile } from "node:fs/promises";

const folder = "build/made";
const underway = new Map<string, Promise<Uint8Array>>();
const { devDependencies } = JSON.parse(readFileSync("package.json", "utf8"));
/** The versions of the packages that make the files. Another version may make other files. */
const makers = ["@resvg/resvg-js", "sharp", "subset-font", "wasm-media-encoders"].map(
  (name) => devDependencies[name],
);

export const keptAt = (key: string) =>
  `${folder}/${createHash("sha256").update(`${makers} ${key}`).digest("hex").slice(0, 24)}`;

/** Makes a file once and keeps it: the same key gives the same bytes. */
export function kept(key: string, make: () => Uint8Array | Promise<Uint8Array>): Promise<Uint8Array> {
  const file = keptAt(key);
  const known = underway.get(file);
  if (known) return known;
  const bytes = existsSync(file) ? readFile(file) : makeFile(file, make);
  underway.set(file, bytes);
  const done = () => underway.delete(file);
  bytes.then(done, done);
  return bytes;
}

async function makeFile(file: string, make: () => Uint8Array | Promise<Uint8Array>): Promise<Uint8Array> {
  const bytes = await make();
  await writeWhole(file, bytes);
  return bytes;
}

/** Several processes may write the same file at once, so it only appears once it is complete. */
export async function writeWhole(file: string, content: Uint8Array | string): Promise<void> {
  await mkdir(folder, { recursive: true });
  const draft = `${file}.${randomUUID()}`;
  await writeFile(draft, content);
  await rename(draft, file);
}
