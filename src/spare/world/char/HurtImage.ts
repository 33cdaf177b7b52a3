import type { Poolable } from "../../../core/collections/Pool";
import { PoolMgr } from "../../../core/collections/PoolMgr";
import { Tolvex } from "../../../engine/schedule/Tolvex";
import { Display } from "../../../platform/display/Display";

interface Flight {
  /** Kind 0: pixels a frame at the start. Kinds 1 and 2: how much the scale shrinks in a frame. */
  dy: number;
  /** Kind 0: what changes `dy`. Kinds 1 and 2: pixels a frame by which a fading image drifts up. */
  dx: number;
  /** How much opacity a fading image loses in a frame. */
  fades: number;
  fadesAfterMs: number;
  lastsMs: number;
  /** The image begins larger by this factor and shrinks; `startY` is where it begins. */
  scale?: number;
  startY?: number;
}

/** By kind: 0 shoots up and sinks back, 1 begins large, 2 stays for a moment, 5 rises. All fade. */
const flights = {
  0: { dx: 5, dy: 3, fades: 1 / 45, fadesAfterMs: 150, lastsMs: 2000 },
  1: { dx: 4, dy: 0.3, fades: 1 / 30, fadesAfterMs: 300, lastsMs: 3000, scale: 2, startY: -100 },
  2: { dx: 4, dy: 0.05, fades: 0.02, fadesAfterMs: 200, lastsMs: 3000 },
  5: { dx: 0, dy: 0, fades: 0.05, fadesAfterMs: 300, lastsMs: 2000 },
} satisfies Record<number, Flight>;

const FIRST_LIFT = 3;

/**
 * An image that rises over a character who was hit, such as the damage in digits, and fades:
 *
 *     const image = HurtImage.GetNew();
 *     image.addChild(new Bitmap(digit));
 *     image.setStartY(-110);
 *     guard.addHeadImage(image);
 */
export class HurtImage extends Display implements Poolable {
  pos = "";
  private showType: keyof typeof flights = 0;
  private flight: Flight = flights[0];
  private offsetX = 0;
  private startTime = 0;
  private dx = 0;
  private dy = 0;
  private lift = 0;
  private opacity = 1;

  static GetNew(): HurtImage {
    return PoolMgr.create(HurtImage, "HurtImage");
  }

  onInit(): void {
    this.offsetX = 0;
    this.setStartY(0);
  }

  /** How far the image stands beside the middle of the character. */
  setOffsetX(value: number): void {
    this.offsetX = value;
  }

  setStartY(y: number, kind: keyof typeof flights = 0): void {
    this.showType = kind;
    this.flight = flights[kind];
    this.y = this.flight.startY ?? y;
  }

  startPlay(): void {
    const { dx, dy, scale = 1 } = this.flight;
    this.startTime = Tolvex.getTimer();
    this.dx = dx;
    this.dy = dy;
    this.lift = FIRST_LIFT;
    this.anchorX = this.width / 2;
    this.x = this.offsetX;
    this.scaleX = this.scaleY = scale;
    this.opacity = this.alpha = 1;
  }

  /** Moves and fades the image by one frame. */
  onPlay(): void {
    const { fades, fadesAfterMs, lastsMs } = this.flight;
    const passed = Tolvex.getTimer() - this.startTime;
    const isFading = passed > fadesAfterMs;
    if (this.showType === 0) this.shoot(isFading);
    else if (this.showType === 5) this.rise();
    else {
      this.scaleX = this.scaleY = Math.max(1, this.scaleX - this.dy);
      if (isFading) this.y -= this.dx;
    }
    if (isFading) this.alpha = this.opacity -= fades;
    if (this.opacity < 0 || passed > lastsMs) this.end();
  }

  /** Takes the image off the stage, and gives it back to the pool. */
  end(): void {
    PoolMgr.recover(this);
  }

  recover(): void {
    this.removeFromParent();
    this.removeChildren();
  }

  private shoot(isFading: boolean): void {
    this.dx -= 0.25;
    this.dy += 1.1 * this.dx;
    this.lift = Math.max(0, this.lift - 0.15);
    this.y -= this.dy;
    this.dy = (isFading ? 1.5 : 2) + this.lift;
  }

  private rise(): void {
    this.y -= 1 + this.lift;
    this.lift = Math.max(0, this.lift - 0.1);
  }
}
