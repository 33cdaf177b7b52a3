// Beasts that stand up to a hunter: as broad as a door, one paw raised, and something in the other that they won't share.

import { stoneEdge } from "../boulders";
import { lit, put, shape } from "../draw";
import type { Ramp } from "../look";
import type { Motif } from "../motifs/Motif";
import { brush, type Point, points, smooth } from "../people/curves";
import { form } from "../people/light";
import type { crests } from "./crests";
import type { heads } from "./heads";
import type { limbs } from "./limbs";
import type { tails } from "./tails";

export interface Wild {
  coat: Ramp;
  /** Belly and muzzle. */
  pale: Ramp;
  head: keyof typeof heads;
  /** What grows or lies on the head, from back to front. */
  crest?: readonly (keyof typeof crests)[];
  /** The colours of the crest, if they aren't those of the coat. */
  second?: Ramp;
  limbs: keyof typeof limbs;
  trunk?: "fur" | "plates" | "coils";
  marks?: "spots" | "stripes";
  tail?: keyof typeof tails;
  /** Around the neck. */
  neck?: "bells" | "scarf";
  thing: Motif | (() => string);
  thingRamp?: Ramp;
  /** Other creatures that live on it. */
  guests?: () => string;
}

export const cream: Ramp = ["#fffdf0", "#f0dcb4", "#b98f66", "#7a5232"];

export const painted = ([light, main, deep]: Ramp) => lit(light, `${main}@40`, deep);

/** A part of a body from its outline as text. */
export const flesh = (at: string | readonly Point[], ramp: Ramp, size = 16, width = 4) =>
  form(
    size,
    shape(smooth(typeof at === "string" ? points(at) : at), painted(ramp), stoneEdge(width)),
    48,
    38,
  );

export const claw = (x: number, y: number, turn: number, scale = 1) =>
  put(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    shape("M-9 6Q-10 -16 4 -34Q12 -14 9 6z", painted(cream), stoneEdge()),
  );

/** Short strokes of fur, running out: x, y and turn of each. */
export const hairs = (places: readonly (readonly [x: number, y: number, turn: number])[], colour: string) =>
  places
    .map(([x, y, turn]) =>
      put(
        `translate(${x} ${y}) rotate(${turn})`,
        shape(brush(points("0,-12 3,0 0,16"), 6, 0.1), colour, 'opacity=".5"'),
        shape(brush(points("11,-8 14,2 10,14"), 5, 0.1), colour, 'opacity=".5"'),
      ),
    )
    .join("");

export const mirrored = (body: string) => put("scale(-1 1)", body);
