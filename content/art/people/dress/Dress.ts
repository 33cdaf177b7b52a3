import type { Trunk } from "../Trunk";
import type { DressColours } from "./pieces";

export interface Dress {
  draw(trunk: Trunk, colours: DressColours, hem: number): string;
  /** How far above the soles the dress ends. */
  hem: number;
  legs: "slippers" | "boots";
}
