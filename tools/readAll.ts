import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

/** The contents of all files of a folder whose names match, but for tests. */
export const readAll = (folder: string, names: RegExp): string[] =>
  readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((file) => names.test(file) && !file.includes(".test."))
    .map((file) => readFileSync(join(folder, file), "utf8"));
