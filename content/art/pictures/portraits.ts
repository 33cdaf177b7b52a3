import { disc, down, glow } from "../draw";
import { quality } from "../look";
import { portrait, type View } from "../people/figure";
import { adornment } from "./adornments";
import { characterOf } from "./cast";
import type { Picture } from "./Picture";

/** Heads stand on the colour of their quality, since frames lie around them. */
export function headGround(level: number): string {
  const ramp = quality(level);
  return (
    disc(0, -43, 250, down(ramp[1], ramp[2])) + disc(-20, -60, 180, glow(`${ramp[0]}e0`, `${ramp[0]}00`))
  );
}

export const person =
  (view: View, width: number) =>
  (name: string): Picture => {
    const character = characterOf(name);
    const ground = view === "head" ? headGround(character.quality) : "";
    return portrait(ground + character.draw(view), view, width);
  };

/** The head folder also holds what players put around their heads and names. */
export const head = (name: string): Picture => adornment(name) ?? person("head", 140)(name);
