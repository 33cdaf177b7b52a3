import { lit, shape } from "../draw";
import type { Ramp } from "../look";
import { form, rim } from "../people/light";

/** Looks that all pets have. */
interface Coat {
  coat: Ramp;
  /** Breast, muzzle, inside of the ears. */
  pale: Ramp;
  /** Colour of stripes, lids and mouth. */
  mark: string;
  iris: Ramp;
  collar?: Ramp;
}

/** A pet with four feet. All are built alike; coat, ears, tail, marks and what grows on the head tell them apart. */
export interface Beast extends Coat {
  marks?: "stripes" | "spots" | "scales";
  ears: "round" | "point" | "long" | "leaf" | "flop";
  tail: "long" | "bushy" | "nine" | "stub" | "tassel" | "fins";
  /** Tufts at the cheeks. */
  tufts?: boolean;
  hoofed?: boolean;
  /** In place of a small nose. */
  muzzle?: "soft" | "dragon";
  nose?: string;
  horns?: boolean;
  /** Hair around the whole head, or, on a long face, a tuft between the ears. */
  mane?: Ramp;
  /** Has the character for "king" on the brow. */
  king?: boolean;
}

export interface Bird extends Coat {
  wing: Ramp;
  beak: "small" | "hooked";
  /** Feathers on the head. */
  crest?: Ramp;
  breast: "plain" | "bars" | "scales";
  /** The wings stand open behind it. */
  soaring?: boolean;
  /** Shimmers at the neck. */
  throat?: Ramp;
  /** Carries a letter. */
  letter?: boolean;
  /** Looks sternly. */
  stern?: boolean;
}

/** The parts of a living pet that move by themselves, from back to front. */
export interface PetLayers {
  tail: string;
  /** Trunk and standing legs. */
  body: string;
  toy: string;
  /** The raised paw, or the near wing. */
  limb: string;
  /** Breast and collar, over the paw's root. */
  breast: string;
  head: string;
  /** Closed eyes, over the open ones. */
  lids: string;
}

/** The height at which the feet stand in a pet's drawing. */
export const FEET = 272;

export const layerNames = ["tail", "body", "toy", "limb", "breast", "head", "lids"] as const;

/** A part of the animal, in its own light. */
export const fur = (outline: string, size: number, ramp: Ramp) =>
  form(size, shape(outline, lit(ramp[0], `${ramp[1]}@45`, ramp[2]), rim(ramp, 3)));
