import { Bitmap } from "../../platform/display/Bitmap";
import type { Display } from "../../platform/display/Display";
import { ActConst } from "./ActConst";
import { partOrder } from "./AptConst";
import type { AvatarDataFormat } from "./AvatarDataFormat";
import { AvatarPart } from "./AvatarPart";
import { AvatarRender, type RenderUnit } from "./AvatarRender";
import { showFrame } from "./showFrame";

/** The figure that a body belongs to. */
export interface AvatarOwner extends Display {
  play(act: string): void;
  /** How long it stays ready after an attack. */
  getWarmTime(): number;
  /** Milliseconds added to every frame. */
  getAccSpeed(): number;
  isInterStage(): boolean;
  onActPlayEnd(act: string): void;
}

interface BodyPart {
  part: AvatarPart;
  bitmap: Bitmap;
  offsetX: number;
  offsetY: number;
  random: number;
}

/** How long one round of these acts takes, however many frames it has. */
const cycleMs: Record<string, number> = { [ActConst.Walk]: 560, [ActConst.Run]: 428 };
/** Milliseconds added to each frame of a figure at rest, which moves more slowly than it was drawn. */
const restMs: Record<string, number> = { [ActConst.Stand]: 150 };
const loops: readonly string[] = [ActConst.Stand, ActConst.Walk, ActConst.Run];
const endsWarm: readonly string[] = [ActConst.Attack, ActConst.Skill];

/** The body of a figure: its parts show the same act, direction and frame; the main part leads. */
export class AvatarUnit implements RenderUnit {
  /** While this is set, the body keeps its frame. */
  isStopRender = false;
  private act: string = ActConst.Stand;
  private _dir = 0;
  private frame = 0;
  private isShown = false;
  /** When the next frame comes. */
  private dueAt = 0;
  private readonly body = new Map<string, BodyPart>();
  private main: BodyPart | undefined;

  constructor(private readonly owner: AvatarOwner) {
    owner.on("added", this.draw, this);
  }

  /** Tables write "0" where there is no part. */
  loadAvatarParts(kind: string, id: string, isMain: boolean, offsetX = 0, offsetY = 0, random = 0): void {
    if (!id || id === "0") return;
    const bitmap = this.body.get(kind)?.bitmap ?? this.owner.addChild(new Bitmap());
    bitmap.touchSelf = false;
    const part = { part: AvatarPart.take(`${kind}_${id}`), bitmap, offsetX, offsetY, random };
    this.body.set(kind, part);
    if (isMain) this.main = part;
    this.showNow();
    AvatarRender.unitQueue.add(this);
  }

  get isDrawn(): boolean {
    return !!this.main?.bitmap.texture;
  }

  begin(act: string, frame = 0): void {
    this.act = act;
    this.frame = frame;
    this.showNow();
  }

  get dir(): number {
    return this._dir;
  }
  set dir(value: number) {
    this._dir = value;
    this.showNow();
  }

  /** Puts the parts behind all else in the figure, in the order of its act and direction. */
  stack(): void {
    for (const kind of partOrder(this.act, this.dir)) {
      const part = this.body.get(kind);
      if (part) this.owner.setChildIndex(part.bitmap, 0);
    }
  }

  render(now: number): void {
    if (now < this.dueAt) return;
    if (this.isShown) this.moveOn();
    const { main } = this;
    const act = main?.part.act(this.act);
    if (!main || !act || !this.draw()) return;
    this.isShown = true;
    this.dueAt = now + (this.act === ActConst.Warm ? this.owner.getWarmTime() : this.frameMs(act, main));
  }

  dispose(): void {
    AvatarRender.unitQueue.delete(this);
    for (const { bitmap } of this.body.values()) bitmap.dispose();
    this.body.clear();
    this.main = undefined;
    this._dir = 0;
    this.isStopRender = false;
    this.begin(ActConst.Stand);
  }

  private showNow(): void {
    this.isShown = false;
    this.dueAt = 0;
  }

  private moveOn(): void {
    const total = this.main?.part.act(this.act)?.totalFrame ?? 0;
    if (this.act === ActConst.Warm) this.owner.play(ActConst.Stand);
    else if (!this.isStopRender && ++this.frame >= total) this.endAct(total);
  }

  private endAct(totalFrame: number): void {
    const { act, owner } = this;
    // A dead figure keeps its last frame, and tells the end of its act again and again.
    this.frame = act === ActConst.Dealth ? totalFrame - 1 : 0;
    if (loops.includes(act)) return;
    owner.onActPlayEnd(act);
    const hasNewAct = !this.isShown;
    if (act === ActConst.Dealth || hasNewAct) return;
    owner.play(endsWarm.includes(act) ? ActConst.Warm : ActConst.Stand);
  }

  /** False while a picture is on its way: the old one stays, so that a figure that turns doesn't blink. */
  private draw(): boolean {
    const seen = this.owner.isInterStage();
    for (const { part, bitmap, offsetX, offsetY } of this.body.values()) {
      const act = seen ? part.act(this.act) : undefined;
      const frame = act ? part.frame(act, this.dir, this.frame) : null;
      if (act && !frame && part.isLoading) return false;
      showFrame(bitmap, frame, offsetX, offsetY);
    }
    return true;
  }

  private frameMs({ intervalTimes, totalFrame }: AvatarDataFormat, { random }: BodyPart): number {
    const cycle = cycleMs[this.act];
    const own = cycle ? cycle / totalFrame - 1 : (intervalTimes[this.frame] ?? 0);
    return own + (restMs[this.act] ?? 0) + random + this.owner.getAccSpeed();
  }
}
