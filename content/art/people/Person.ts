import type { Ramp } from "../look";
import type { Accessory } from "./accessories";
import type { Beard } from "./beards";
import type { BuildName } from "./builds";
import type { DressName } from "./dress";
import type { Face } from "./Head";
import type { HeaddressName } from "./headdress";
import type { HoldName } from "./holds";
import type { Weave } from "./light";
import type { Sleeve } from "./sleeves";
import type { BurdenName, ThingName } from "./things";

/** A thing, or how the empty hand rests. */
export type InHand = ThingName | HoldName;

/** Everything that tells one person from another: all sizes and poses are drawn from it. */
export interface Person {
  build: BuildName;
  face: Face;

  headdress: HeaddressName;
  hat: Ramp;
  band: Ramp;
  jewel: Ramp;
  beard?: Beard;
  beardLength?: number;

  dress: DressName;
  robe: Ramp;
  trim: Ramp;
  under: Ramp;
  belt: Ramp;
  leather: Ramp;
  sleeve: Sleeve;
  weave?: Weave;
  patched?: boolean;
  cape?: Ramp;
  wears: readonly Accessory[];

  /** How far the body turns and leans to the right, in degrees. The hand on the side to which it turns leads. */
  turn: number;
  lean: number;
  lead: InHand;
  near: InHand;
  burden?: BurdenName;
  /** An animal that follows the person. */
  beside?: "deer";
}
