import { ClipFactory, type SheetDescription } from "../../platform/display/ClipFactory";
import { MovieClip } from "../../platform/display/MovieClip";
import { guard } from "../../platform/events/Emitter";
import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import { stopTweens } from "../../platform/time/Tween";
import type { Poolable } from "../collections/Pool";
import { ResMgr } from "../load/ResMgr";
import { PathConfig } from "../text/PathConfig";

type OnEnd = (clip?: MovieClipBase) => void;

const ENDLESS = -1;

/**
 * A short effect from a sheet and its description, taken from the pool and given back to it:
 *
 *     const clip = PoolMgr.create(MovieClipBase, "BagView");
 *     clip.playMcByName("finger", true, -1);
 *
 * A finite clip leaves its parent when it ends. An endless one that leaves the stage starts again when it comes
 * back; a finite one doesn't.
 */
export class MovieClipBase extends MovieClip implements Poolable {
  pos = "";
  private url = "";
  /** What an endless clip plays again when it comes back to the stage. */
  private urlToResume = "";
  private times = ENDLESS;
  private autoPlay = true;
  private rateMultiple = 1;
  private isReady = false;
  /** How much larger the sheet's own scale makes it. */
  private enlarged = 1;
  private onEnd: OnEnd | undefined;
  private endOwner: unknown;
  private readonly factory = new ClipFactory();

  constructor() {
    super();
    this.touchSelf = false;
    this.on("clipEnd", this.onClipEnd, this);
    this.on("added", this.onEnterStage, this);
    this.on("removed", this.onLeaveStage, this);
  }

  /** "finger" plays the files "resource/assets/effect/finger". No count or 0 is endless. */
  playMcByName(name: string, autoPlay = true, count = 0, onEnd?: OnEnd): void {
    this.playMC(PathConfig.getEffectUrl(name), count, autoPlay, onEnd);
  }

  /** With a target the callback gets the clip, without one nothing. The same URL again doesn't start it anew. */
  playMC(url: string, count = 0, autoPlay = true, onEnd?: OnEnd, target?: unknown): void {
    this.times = count || ENDLESS;
    this.autoPlay = autoPlay;
    if (url === this.url) return;
    this.clearCache();
    if (!url) return;
    this.url = url;
    ResMgr.ins.RegRes(`${url}.png`);
    this.onEnd = onEnd;
    this.endOwner = target;
    const description = resources.get<"json">(`${url}.json`);
    const sheet = resources.get<"image">(`${url}.png`);
    if (description && sheet) this.build();
    else void this.buildWhenLoaded(url);
  }

  /** Plays faster than the file says; a multiple of 1 or less changes nothing. */
  frameMulriple(multiple: number): void {
    this.rateMultiple = multiple;
    if (this.isReady) this.takeClip();
  }

  /** Drops the clip and gives its sheet back. */
  clearCache(): void {
    this.stop();
    if (this.url) ResMgr.ins.UnRes(`${this.url}.png`);
    this.url = this.urlToResume = "";
    this.isReady = false;
    this.onEnd = this.endOwner = undefined;
    this.factory.clear();
    this.frames = null;
    this.visible = false;
    this.scaleX /= this.enlarged;
    this.scaleY /= this.enlarged;
    this.enlarged = 1;
  }

  onInit(): void {
    this.scaleX = this.scaleY = this.alpha = 1;
    this.rotation = 0;
    this.setXY(0, 0);
    this.rateMultiple = 1;
    this.visible = false;
  }

  recover(): void {
    this.clearCache();
    this.onInit();
    this.removeFromParent();
    stopTweens(this);
  }

  private async buildWhenLoaded(url: string): Promise<void> {
    const canWait = () => url === this.url && this.times === ENDLESS;
    // An endless clip can begin a little later.
    const urgency = this.times === ENDLESS ? Urgency.passing : Urgency.seen;
    const files = [
      resources.loadWhile(canWait, `${url}.json`, "json", urgency),
      resources.loadWhile(canWait, `${url}.png`, "image", urgency),
    ];
    const loaded = await Promise.all(files).then(
      () => true,
      () => false,
    );
    if (url !== this.url) return;
    if (loaded) this.build();
    // A caller that waits for the end of a finite clip must not wait for ever.
    else if (this.times !== ENDLESS) this.onClipEnd();
  }

  private build(): void {
    const description = resources.get<"json">(`${this.url}.json`) as SheetDescription | null;
    const sheet = resources.get<"image">(`${this.url}.png`);
    if (!description || !sheet) return;
    this.visible = true;
    if (description.scale) {
      this.enlarged = 100 / description.scale;
      this.scaleX = this.scaleX < 0 ? -this.enlarged : this.enlarged;
      this.scaleY = this.enlarged;
    }
    this.factory.fill(description, sheet);
    this.isReady = true;
    this.takeClip();
    if (this.autoPlay) this.playFrom(1, this.times);
  }

  /** The clip has the same name as its files. */
  private takeClip(): void {
    this.frames = this.factory.clip(this.url.slice(this.url.lastIndexOf("/") + 1));
    if (this.frames && this.rateMultiple > 1) this.frameRate = this.frames.frameRate * this.rateMultiple;
  }

  private onClipEnd(): void {
    const { onEnd, endOwner } = this;
    this.removeFromParent();
    this.clearCache(); // off the stage, nothing else clears it
    if (!onEnd) return;
    if (endOwner) guard(onEnd, endOwner, this);
    else guard(onEnd, undefined);
  }

  private onEnterStage(): void {
    if (this.urlToResume) this.playMC(this.urlToResume);
  }

  private onLeaveStage(): void {
    const { url, times } = this;
    this.clearCache();
    if (times === ENDLESS) this.urlToResume = url;
  }
}
