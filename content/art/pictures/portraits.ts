import { drawing, put } from "../draw";
import { bust, card, halfFigure, headGround, roundHead, wholeFigure } from "../people/portrait";
import { pet } from "../pets";
import { adornment } from "./adornments";
import { type Character, characterOf } from "./cast";
import type { Picture } from "./Picture";
import { cut } from "./sheet";

type Size = "head" | "half" | "full" | "card";

const people: Record<Size, (character: Character, width: number) => Picture> = {
  head: ({ people, quality }, width) => roundHead(people, quality, width),
  half: ({ people }, width) => halfFigure(people, width),
  full: ({ people }, width) => wholeFigure(people, width),
  card: ({ people, quality }) => card(people, quality),
};

/** The piece of a pet's drawing that each size shows; the pet's face is at (0, 0). */
const baskets: Record<Size, readonly [x: number, y: number, width: number, height: number]> = {
  head: [-200, -310, 350, 350],
  half: [-280, -345, 560, 900],
  full: [-420, -380, 840, 700],
  card: [-230, -320, 440, 640],
};

function animal({ name, quality }: Character, size: Size, width: number): Picture | undefined {
  const drawn = pet(name);
  if (!drawn) return undefined;
  const [x, y, w, h] = baskets[size];
  const height = Math.round((width * h) / w);
  const ground =
    size === "head" ? put(`translate(${x + w / 2} ${y + h / 2}) scale(1.6)`, headGround(quality)) : "";
  return { width, height, svg: drawing(width, height, ground + drawn, `${x} ${y} ${w} ${h}`) };
}

export const person =
  (size: Size, width: number) =>
  (name: string): Picture => {
    const character = characterOf(name);
    return animal(character, size, width) ?? people[size](character, width);
  };

/** A guest at a table, of whom only head and shoulders are seen. */
export const diner = (name: string): Picture => {
  const [one] = characterOf(name).people;
  const body = one ? put("translate(130 70) scale(.56)", `<g filter="url(#ink-2.4)">${bust(one)}</g>`) : "";
  return cut(260, 150, body, 1.4);
};

/** The head folder also holds what players put around their heads and names. */
export const head = (name: string): Picture => adornment(name) ?? person("head", 140)(name);

/** Head and shoulders around (0, 0), as things bear them. */
export const likeness = ({ people: [one] }: Character): string => (one ? put("scale(1.42)", bust(one)) : "");
