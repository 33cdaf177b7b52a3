import { unzipSync, zipSync } from "fflate";

export interface ZipEntry {
  name: string;
  bytes: Uint8Array;
}

/** The entries in archive order. Throws when the bytes are no ZIP archive. */
export function readZip(archive: Uint8Array): ZipEntry[] {
  const names: string[] = [];
  const contents = unzipSync(archive, { filter: ({ name }) => names.push(name) > 0 });
  return names.map((name) => ({ name, bytes: contents[name] as Uint8Array }));
}

/** The same entries give the same bytes, whenever they are packed. */
export function writeZip(entries: readonly ZipEntry[]): Uint8Array {
  return zipSync(Object.fromEntries(entries.map(({ name, bytes }) => [name, bytes])), {
    level: 9,
    mtime: "1980-01-02",
  });
}
