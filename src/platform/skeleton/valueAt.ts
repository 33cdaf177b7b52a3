import type { Keys } from "./format";

export function valueAt(keys: Keys | undefined, seconds: number, atRest: number): number {
  if (!keys?.length) return atRest;
  let next = 0;
  while (next < keys.length && (keys[next] as number) <= seconds) next += 2;
  if (next === 0) return keys[1] as number;
  const [from, before] = [keys[next - 2] as number, keys[next - 1] as number];
  if (next === keys.length) return before;
  const [to, after] = [keys[next] as number, keys[next + 1] as number];
  const share = (seconds - from) / (to - from);
  return before + (after - before) * share * share * (3 - 2 * share);
}
