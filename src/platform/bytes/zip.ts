import { unzipSync } from "fflate";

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
