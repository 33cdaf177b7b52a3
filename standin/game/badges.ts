import { EsystemType } from "../../src/ui/open/EsystemType";
import { perRole } from "./Feature";
import type { Role } from "./Role";

/** The badges that wait for a new player: the places inside each feature. */
const waiting = (): [module: number, places: number[]][] => [[EsystemType.Shop, [1]]];

/** A player's badges by feature; other features may change them. */
export const badgesOf = perRole(() => new Map(waiting()));

/** Puts a badge on a feature or takes it off; the player hears when that is news. */
export function setBadge(role: Role, module: number, isOn: boolean, places: number[] = []): void {
  const before = JSON.stringify(badgesOf(role).get(module));
  if (isOn) badgesOf(role).set(module, places);
  else badgesOf(role).delete(module);
  if (JSON.stringify(badgesOf(role).get(module)) !== before) tellBadge(role, module);
}

/** Like `setBadge`, for some places of a feature; its other places stay as they are. */
export function setBadgesIn(role: Role, module: number, isOn: boolean, places: readonly number[]): void {
  const others = (badgesOf(role).get(module) ?? []).filter((place) => !places.includes(place));
  const all = [...others, ...(isOn ? places : [])];
  setBadge(role, module, all.length > 0, all);
}

export function tellBadge(role: Role, module: number): void {
  const subModule = badgesOf(role).get(module);
  role.send("SCCheckModuleRedDot", { module, open: subModule ? 1 : 0, subModule });
}
