import type { DrawnAct } from "./writeActs";

/** A body or an effect of the scene: what it does, and how it looks in each frame, around the point it stands on. */
export interface DrawnPart {
  acts: Record<string, DrawnAct>;
  draw(act: string, dir: number, frame: number): string;
}
