import { zipSync } from "fflate";
import type { ZipEntry } from "../src/platform/bytes/zip";

/** The same entries give the same bytes, whenever they are packed. */
export function writeZip(entries: readonly ZipEntry[]): Uint8Array {
  return zipSync(Object.fromEntries(entries.map(({ name, bytes }) => [name, bytes])), {
    level: 9,
    mtime: "1980-01-02",
  });
}
