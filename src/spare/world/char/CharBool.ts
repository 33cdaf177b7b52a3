import { Bitmap } from "../../../platform/display/Bitmap";
import { Display } from "../../../platform/display/Display";
import type { Texture } from "../../../platform/display/Texture";

const WIDTH = 50;
const HEIGHT = 6;
const RIM = 1;
/** How many pictures the bars need: the ground and two colours. */
const ALL = 3;

/** A health bar. All bars share a few pictures, which may load later. */
export class CharBool extends Display {
  private static readonly textures = new Map<number, Texture>();
  private static readonly waiting = new Set<CharBool>();
  private readonly ground = this.addChild(new Bitmap());
  private readonly bar = this.addChild(new Bitmap());
  private color = 1;

  constructor() {
    super();
    this.ground.width = WIDTH + 2 * RIM;
    this.ground.height = HEIGHT + RIM;
    this.bar.setXY(RIM, RIM / 2);
    this.bar.width = WIDTH;
    this.bar.height = HEIGHT;
    this.on("added", this.showPictures, this);
    this.on("removed", this.stopWaiting, this);
  }

  static get isChayrBoolReady(): boolean {
    return CharBool.textures.size >= ALL;
  }

  /** Index 0 is the ground; the others are the colours of the bar. */
  static setBitmap(texture: Texture, index: number): void {
    CharBool.textures.set(index, texture);
    for (const bar of CharBool.waiting) bar.showPictures();
  }

  /** The colour can't change any more once the bar shows its pictures. */
  setValue(current: number, max: number, color = 1): void {
    this.color = color;
    this.bar.width = max > 0 ? WIDTH * Math.max(0, Math.min(current / max, 1)) : 0;
  }

  override get width(): number {
    return WIDTH;
  }

  private showPictures(): void {
    if (!CharBool.isChayrBoolReady) {
      CharBool.waiting.add(this);
      return;
    }
    this.stopWaiting();
    this.ground.texture ??= CharBool.textures.get(0) ?? null;
    this.bar.texture ??= CharBool.textures.get(this.color) ?? null;
  }

  private stopWaiting(): void {
    CharBool.waiting.delete(this);
  }
}
