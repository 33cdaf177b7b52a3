import { readdirSync } from "node:fs";

/**
 * Lists the files of a folder and of all folders in it. Hidden files are left out: Emacs keeps a link ".#mail.ts", which
 * leads nowhere, beside a file that is being edited.
 */
export const filesIn = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, encoding: "utf8" }).filter((file) => !/(^|[\\/])\./.test(file));
