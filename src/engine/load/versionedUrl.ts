const SIGN = "?ver=";

/** Version by file name; a file without an entry has none. */
export const wealthVersionDataHash: Record<string, string> = {};

/** The address to fetch: it changes with the file's version, so that no cache on the way answers with an old one. */
export function versionedUrl(url: string): string {
  const [path = ""] = url.split("?", 1);
  const version = wealthVersionDataHash[path.slice(path.lastIndexOf("/") + 1)];
  if (version === undefined && url.includes(SIGN)) return url;
  return `${url.split(SIGN, 1)[0]}${SIGN}${version ?? ""}_`;
}
