import { readdirSync, readFileSync } from "node:fs";

/** The licenses of the packages that these files come from. */
export function licensesOf(files: readonly string[]): string {
  const folders = new Set(files.flatMap((file) => file.match(/.*node_modules\/(@[^/]+\/)?[^/]+/)?.[0] ?? []));
  const texts = [...folders].sort().map((folder) => {
    const license = readdirSync(folder).find((name) => /^licen[cs]e/i.test(name));
    if (!license) throw new Error(`${folder} is part of the client, but has no license`);
    return `${folder.replace(/.*node_modules\//, "")}\n\n${readFileSync(`${folder}/${license}`, "utf8").trim()}\n`;
  });
  return texts.join("\n\n");
}
