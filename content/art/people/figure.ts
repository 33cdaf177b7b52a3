import { drawing, put } from "../draw";
import { face } from "./face";
import { hairBehind, hairOver } from "./hair";
import type { Person } from "./Person";
import { arms, breast, skirt } from "./robe";

export type View = "head" | "half" | "full";

const views: Record<View, readonly [x: number, y: number, w: number, h: number]> = {
  head: [-175, -218, 350, 350],
  half: [-235, -235, 470, 755],
  full: [-320, -240, 640, 1370],
};

/** A person around the middle of the face; a grown-up's feet stand at about 1055. */
export function figure(person: Person, view: View = "full"): string {
  const child = person.age === "child";
  const broad = person.sex === "man" ? 1 : 0.84;
  const body =
    (view === "full" ? skirt(person) : "") + breast(person) + (view === "head" ? "" : arms(person));
  return (
    hairBehind(person) +
    // Children have the same head on a smaller body.
    put(
      child ? `translate(0 20) scale(${0.66 * broad} .52)` : `translate(0 -4) scale(${0.9 * broad} .86)`,
      body,
    ) +
    face(person) +
    hairOver(person)
  );
}

/** Whoever is drawn around the middle of the face, as a picture of the given width. */
export function portrait(body: string, view: View, width: number) {
  const [x, y, w, h] = views[view];
  const height = Math.round((width * h) / w);
  return { width, height, svg: drawing(width, height, body, `${x} ${y} ${w} ${h}`) };
}
