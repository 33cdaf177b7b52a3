import type { Picture } from "../pictures/Picture";
import type { Sheets } from "../pictures/sheet";
import { cities } from "./cities";

const made: Sheets[] = [];

/** "pass_bg_3" is the far picture of the third city, "pass_build_4_1" the second house of the fourth. */
export function roadPicture(name: string): Picture | undefined {
  const [, kind = "", city = "", variant] = /^pass_([a-z_]+)_(\d)(?:_(\d))?$/.exec(name) ?? [];
  const index = Number(city) - 1;
  made[index] ??= cities[index]?.() ?? {};
  return made[index]?.[variant === undefined ? kind : `${kind}_${variant}`]?.();
}
