// The cities of the campaign: a few houses of the kind each is known for.
import { put } from "../draw";
import {
  brewery,
  draper,
  escort,
  feastHall,
  grocer,
  guildHall,
  jeweller,
  riverInn,
  teaGarden,
} from "./businesses";
import type { Design, Structure } from "./Design";
import { cityGate } from "./gardens";
import { project } from "./iso";
import { pier, temple } from "./landmarks";

/** Four plots around a crossing; the last one lies in front. */
const compose = (...[back, right, left, front]: [Structure, Structure, Structure, Structure]): Structure => ({
  size: [6, 6],
  body: (
    [
      [back, 0, 0],
      [right, 0, 3],
      [left, 3, 0],
      [front, 3, 3],
    ] as const
  )
    .map(([{ body }, x, y]) => put(`translate(${project(x, y).join(" ")})`, body))
    .join(""),
});

const cities: readonly (readonly [Design, Design, Design, Design])[] = [
  [temple, riverInn, guildHall, grocer],
  [riverInn, brewery, draper, pier],
  [temple, escort, teaGarden, cityGate],
  [jeweller, feastHall, riverInn, pier],
];

export function city(number: number): Structure {
  const [back, right, left, front] = cities[(number - 1) % cities.length] ?? [
    temple,
    riverInn,
    guildHall,
    grocer,
  ];
  return compose(back(5, "back"), right(5, "right"), left(4, "left"), front(2, "front"));
}
