import { buttons } from "./buttons";
import { controls } from "./controls";
import { frames } from "./frames";
import { hud } from "./hud";
import { icons } from "./icons";
import type { Part, PartTable } from "./Part";
import { panels } from "./panels";
import * as special from "./special";

export type { Part } from "./Part";

/** Parts that every screen may need; they are packed once for all packages. */
const common: PartTable[] = [panels, buttons, controls, frames, hud, icons];
/** All parts. A package takes along those special ones that its screens use. */
const all = new Map([...common, ...Object.values(special)].flatMap((table) => Object.entries(table)));

export function part(name: string): Part | undefined {
  return all.get(name)?.();
}

export function partNames(): string[] {
  return common.flatMap((table) => Object.keys(table));
}
