import type { Point } from "../curves";
import type { HoldName } from "../holds";

/** What somebody holds, and how. */
export interface Thing {
  draw(): string;
  hold: HoldName;
  /** Where the hand grips it in its drawing; (0, 0) unless said. */
  grip?: Point;
  /** Degrees, for a thing in the left half of the picture. */
  turn?: number;
  scale?: number;
  /** How far it reaches outwards from the hand, where that is much. */
  reach?: number;
  /** How far it reaches towards the face, where that is much; the hand holds it that much further out. */
  inwards?: number;
  /** How deep light and shade reach. */
  depth?: number;
}
