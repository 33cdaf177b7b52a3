/** Short hashes of what the files of a release hold, by folder and name; the workshop has none. */
export type Versions = Record<string, Record<string, string>>;

export const VERSIONS = "resource/versions.json";

/** Files of one name change together, such as a skeleton and its picture, and so do all sheets of a figure. */
export function versionPlace(url: string): [folder: string, name: string] {
  const path = url.replace(/\/parts\/\w+\/(\w+).*/, "/parts/$1").replace(/\.\w+$/, "");
  const end = path.lastIndexOf("/");
  return [path.slice(0, end), path.slice(end + 1)];
}

/**
 * Each content has a name of its own: no cache gives an old file for a new one, and whoever still plays the last
 * release finds its files beside those of the next.
 */
export function addressIn(versions: Versions, url: string): string {
  const [path = "", query = ""] = url.split(/(?=\?)/);
  const [folder, name] = versionPlace(path);
  const version = versions[folder]?.[name];
  return version ? path.replace(/\.\w+$/, `.${version}$&`) + query : url;
}
