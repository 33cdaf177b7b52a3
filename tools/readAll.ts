import { readFileSync } from "node:fs";
import { join } from "node:path";
import { filesIn } from "./filesIn";

/** The contents of all files of a folder whose names match, but for tests. */
export const readAll = (folder: string, names: RegExp): string[] =>
  filesIn(folder)
    .filter((file) => names.test(file) && !file.includes(".test."))
    .map((file) => readFileSync(join(folder, file), "utf8"));
