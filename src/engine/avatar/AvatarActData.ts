import { Bitmap } from "../../platform/display/Bitmap";
import { Tolvex } from "../schedule/Tolvex";
import { ActConst } from "./ActConst";
import type { AvatarPart } from "./AvatarPart";

/** One effect that plays on a display. */
export class AvatarActData {
  readonly id = Tolvex.soleKey();
  readonly bitmap = new Bitmap();
  currAct: string = ActConst.Stand;
  currFrame = 0;
  /** With `gotoAndStop` it plays to this frame, or to its last one, and holds it. */
  stopFrame = -1;
  gotoAndStop = false;
  /** The time at which the effect begins. */
  dealyTime = 0;
  /** When the current frame came. */
  passTime = 0;
  random = 0;
  offsetX = 0;
  offsetY = 0;

  constructor(
    /** The key under which the display keeps it. */
    readonly passID: string,
    readonly part: AvatarPart,
    readonly layer: string,
  ) {
    this.bitmap.touchSelf = false;
  }
}
