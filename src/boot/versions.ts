/** Short hashes of the files' contents in a release, by folder and name; a development build has none. */
export type Versions = Record<string, Record<string, string>>;

export const VERSIONS = "resource/versions.json";

/** Files of one name share a version, such as a skeleton and its picture; so do all sheets of a figure. */
export function versionPlace(url: string): [folder: string, name: string] {
  const path = url.replace(/\/parts\/\w+\/(\w+).*/, "/parts/$1").replace(/\.\w+$/, "");
  const end = path.lastIndexOf("/");
  return [path.slice(0, end), path.slice(end + 1)];
}

/**
 * The address of a file with its version: no cache gives an old file for a new one, and players of the last release
 * find its files beside those of the next.
 */
export function addressIn(versions: Versions, url: string): string {
  const [path = "", query = ""] = url.split(/(?=\?)/);
  const [folder, name] = versionPlace(path);
  const version = versions[folder]?.[name];
  return version ? path.replace(/\.\w+$/, `.${version}$&`) + query : url;
}
