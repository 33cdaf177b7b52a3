import { drawing, put } from "../draw";
import { closedEyes, face } from "./face";
import { hairBehind, hairOver } from "./hair";
import type { Person } from "./Person";
import { arms, breast, skirt } from "./robe";

export type View = "head" | "half" | "full";

const views: Record<View, readonly [x: number, y: number, w: number, h: number]> = {
  head: [-175, -218, 350, 350],
  half: [-235, -235, 470, 755],
  full: [-320, -240, 640, 1370],
};

/** What a living figure moves by itself. */
export interface Layers {
  body: string;
  /** In front of the body. */
  arms: string;
  /** Closed eyes, over the open ones. */
  lids: string;
}

/** Children stand on the same floor as the others, with the same head on a smaller body. */
const child = { head: "translate(0 265) scale(1.2)", body: [0.66, 0.52, 20] } as const;

/** A person around the middle of the face; whoever is shown in full has the feet at about 1055. */
export function layersOf(person: Person, view: View): Layers {
  const isChild = person.age === "child";
  const [width, height, top] = isChild ? child.body : [0.9, 0.86, -4];
  const broad = person.sex === "man" ? width : width * 0.84;
  const dressed = (body: string) => put(`translate(0 ${top}) scale(${broad} ${height})`, body);
  const showsSkirt = view === "full" || (isChild && view === "half");
  const placed = (body: string) => (isChild && view === "full" ? put(child.head, body) : body);
  return {
    body: placed(
      hairBehind(person) +
        dressed((showsSkirt ? skirt(person) : "") + breast(person)) +
        face(person) +
        hairOver(person),
    ),
    arms: view === "head" ? "" : placed(dressed(arms(person))),
    lids: placed(closedEyes(person)),
  };
}

/** Whoever is drawn around the middle of the face, as a picture of the given width. */
export function portrait(body: string, view: View, width: number) {
  const [x, y, w, h] = views[view];
  const height = Math.round((width * h) / w);
  return { width, height, svg: drawing(width, height, body, `${x} ${y} ${w} ${h}`) };
}
