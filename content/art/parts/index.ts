import { buttons } from "./buttons";
import { controls } from "./controls";
import { frames } from "./frames";
import { hud } from "./hud";
import { icons } from "./icons";
import type { Part, PartTable } from "./Part";
import { panels } from "./panels";

export type { Part } from "./Part";

const tables: PartTable[] = [panels, buttons, controls, frames, hud, icons];
const all = new Map(tables.flatMap((table) => Object.entries(table)));

export function part(name: string): Part | undefined {
  return all.get(name)?.();
}

export function partNames(): string[] {
  return [...all.keys()];
}
