import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { BaseItemView } from "../../core/view/BaseItemView";
import { stopTweens, tween } from "../../platform/time/Tween";
import { surfaceAt } from "./wishes";

const RISE_MS = 100;

/** The player's luck, as light in a ball of glass. */
export class LuckBar extends BaseItemView.of("LuckyLoot/luckBar") {
  private clips: MovieClipBase[] = [];
  private _level = 0;

  override initData(): void {
    const { comp_circle, comp_surface } = this.parts;
    this.clips = ["wish_circle", "wish_surface"].map((name) => {
      const clip = PoolMgr.create(MovieClipBase, "LuckBar");
      clip.playMcByName(name);
      return clip;
    });
    const [bubbles, waves] = this.clips as [MovieClipBase, MovieClipBase];
    comp_circle.addChild(bubbles);
    comp_surface.addChild(waves);
    this.level = this._level;
  }

  override onDispose(): void {
    stopTweens(this);
    for (const clip of this.clips) PoolMgr.recover(clip);
    this.clips = [];
  }

  show(luck: number): void {
    this.title = String(luck);
    stopTweens(this);
    tween<LuckBar>(this).to({ level: luck }, RISE_MS);
  }

  get level(): number {
    return this._level;
  }
  set level(luck: number) {
    this._level = luck;
    const { comp_circle, comp_surface } = this.parts;
    const { y, scale } = surfaceAt(luck);
    const bottom = surfaceAt(0).y;
    comp_surface.y = y;
    comp_surface.scaleX = comp_surface.scaleY = scale;
    comp_circle.y = y;
    comp_circle.height = bottom - y;
    const [bubbles] = this.clips;
    bubbles?.setXY(comp_circle.width / 2, comp_circle.height);
  }
}
