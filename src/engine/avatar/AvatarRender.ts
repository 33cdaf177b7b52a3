import { HearbeatFactory } from "../schedule/HearbeatFactory";
import { Tolvex } from "../schedule/Tolvex";

/** Something that moves on with all other figures and effects. */
export interface RenderUnit {
  render(now: number): void;
}

const LEAST_MS = 30;

/** The one loop that all figures and effects run in. */
export class AvatarRender {
  static readonly unitQueue = new Set<RenderUnit>();

  static setup(): void {
    HearbeatFactory.addFrameOrder(AvatarRender.loop, AvatarRender, "AvatarRender").durTime = LEAST_MS;
  }

  private static loop(): void {
    const now = Tolvex.getTimer();
    for (const unit of AvatarRender.unitQueue) {
      try {
        unit.render(now);
      } catch (error) {
        reportError(error);
      }
    }
  }
}
