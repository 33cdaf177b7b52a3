import { stage } from "../stage/Stage";
import type { TouchEvent } from "../touch/TouchInput";
import type { KitPart } from "./KitObject";
import { ProgressBar } from "./ProgressBar";

/** A bar whose end the player drags, by its child "grip" or anywhere on it. Only that raises "change". */
export class Slider<P extends object = object> extends ProgressBar<P> {
  grip: KitPart | null;
  draggable = true;
  private finger: number | undefined;

  constructor() {
    super();
    this.on("touchBegin", this.grab, this);
    this.on("removed", this.letGo, this);
  }

  protected override prepare(): void {
    this.opaque = true;
    this.grip = this.getChild("grip");
    super.prepare();
  }

  protected override setValue(value: number): void {
    super.setValue(Math.round(Math.max(this.min, Math.min(this.max, value))));
  }

  protected override showValue(): void {
    super.showValue();
    const { bar, grip } = this;
    if (!bar || !grip) return;
    const toMiddle = (0.5 - (grip.anchored ? grip.pivotX : 0)) * grip.width;
    grip.x = bar.x + this.fullLength * this.part - toMiddle;
  }

  private grab(event: TouchEvent): void {
    if (!this.draggable || this.finger !== undefined) return;
    event.stop(); // or what it stands on would scroll, too
    this.finger = event.touchId;
    stage.touches.capture.on("touchMove", this.drag, this);
    stage.touches.capture.on("touchEnd", this.onTouchEnd, this);
    this.drag(event);
  }

  private drag({ touchId, stageX, stageY }: TouchEvent): void {
    if (touchId !== this.finger || !this.bar) return;
    const part = (this.fromStage(stageX, stageY).x - this.bar.x) / this.fullLength;
    const before = this.value;
    this.value = this.min + part * (this.max - this.min);
    if (this.value !== before) this.emit("change");
  }

  private onTouchEnd({ touchId }: TouchEvent): void {
    if (touchId === this.finger) this.letGo();
  }

  private letGo(): void {
    this.finger = undefined;
    stage.touches.capture.off("touchMove", this.drag, this);
    stage.touches.capture.off("touchEnd", this.onTouchEnd, this);
  }
}
