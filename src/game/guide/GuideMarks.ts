import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { numbersIn } from "../../data/lists";
import { Effect } from "../../engine/avatar/Effect";
import { headingOf, type Point, type Rect } from "../../platform/display/geometry";
import type { KitPart } from "../../platform/kit/KitObject";
import type { Step } from "./GuideEngine";
import type { MergeHint } from "./MergeHint";

/** From this level on, players see only the halo, not the hand. */
const SKILLED_LEVEL = 4;
/** The corners stand inside the hole, and breathe. */
const INSIDE = 18;
const BREATH = 3;
const BREATH_MS = 1600;

/** How far the dragging hand moves in its own clip. */
const DRAG = 92;

const WITH_MASK = 1;
const NO_NOTE = "0";

/** Mirrors the hand, by `CTaskGuideStep.fingerPos`. */
const mirrors: Readonly<Record<number, readonly [x: number, y: number]>> = {
  1: [-1, 1],
  2: [-1, -1],
  3: [1, -1],
};

type Parts = Screens["Guide/GuideView"];

/** What lies around a target: the mask with its corners, the halo, the hand, and a note. */
export class GuideMarks {
  private readonly halo = PoolMgr.create(MovieClipBase, "guide");
  private readonly finger = PoolMgr.create(MovieClipBase, "guide");
  private readonly drag = new Effect();
  /** What the mask leaves free. */
  hole: Rect | null = null;
  /** What they lie around, and where it was then. */
  private around: KitPart | null = null;
  private area: Rect;

  constructor(private readonly parts: Parts) {
    parts.comp_finger.addChild(this.halo);
    parts.comp_finger.addChild(this.finger);
    parts.comp_finger.addChild(this.drag);
    this.drag.loadEffect("ui037");
    this.clear();
  }

  surround(com: KitPart, step: Step, merge: MergeHint): void {
    const area = com.rectToStage();
    this.around = com;
    this.area = area;
    const [dx = 0, dy = 0] = numbersIn(step.offsetXY);
    const [width = area.width, height = area.height] = numbersIn(step.areaWH);
    const hole = { x: area.x + dx, y: area.y + dy, width, height };
    this.cover(step.induction === WITH_MASK && !merge.isOn ? hole : null);
    const [fingerX = 0, fingerY = 0] = numbersIn(step.offsetXY2);
    const x = Math.floor(hole.x + area.width / 2 + fingerX);
    const y = Math.floor(hole.y + area.height / 2 + fingerY);
    this.point({ x, y }, step.fingerPos);
    if (merge.way) this.dragAlong(...merge.way);
    this.showTip(step);
  }

  /** Whether what they lie around has moved since. */
  get areLeft(): boolean {
    if (!this.around) return false;
    const { x, y, width, height } = this.around.rectToStage();
    const { area } = this;
    return x !== area.x || y !== area.y || width !== area.width || height !== area.height;
  }

  /** Where the player's finger is to go. */
  get spot(): Point {
    const { hole, parts } = this;
    return hole ? { x: hole.x + hole.width / 2, y: hole.y + hole.height / 2 } : parts.comp_finger;
  }

  private showTip({ desc, pos }: Step): void {
    const tip = App.ViewMgr.getView("GuideTip");
    if (desc === NO_NOTE || !desc) App.ViewMgr.closePanel("GuideTip");
    else if (tip) tip.updateData(desc, this.area, pos);
    else App.ViewMgr.bringPanel("GuideTip", [desc, this.area, pos]);
  }

  /** Covers the screen around the hole; without a hole, all stays touchable. */
  cover(hole: Rect | null): void {
    const { rectTop, rectFoot, rectLeft, rectRight } = this.parts;
    const { width, height } = App.stage;
    this.hole = hole;
    for (const part of [...this.veils, ...this.corners]) part.visible = !!hole;
    if (!hole) return;
    const { x, y } = hole;
    const [right, foot] = [x + hole.width, y + hole.height];
    cover(rectTop, 0, 0, width, y);
    cover(rectFoot, 0, foot, width, height - foot);
    cover(rectLeft, 0, y, x, hole.height);
    cover(rectRight, right, y, width - right, hole.height);
    this.breathe();
  }

  breathe(): void {
    if (!this.hole) return;
    const { x, y, width, height } = this.hole;
    const inside = INSIDE + BREATH * Math.sin((App.stage.now / BREATH_MS) * 2 * Math.PI);
    const [left, right] = [x + inside, x + width - inside];
    const [top, foot] = [y + inside, y + height - inside];
    const places = [
      [left, top],
      [right, top],
      [right, foot],
      [left, foot],
    ] as const;
    for (const [i, [cornerX, cornerY]] of places.entries()) {
      const corner = this.corners[i] as KitPart;
      corner.setXY(cornerX - corner.width / 2, cornerY - corner.height / 2);
    }
  }

  private get veils(): KitPart[] {
    const { rectTop, rectFoot, rectLeft, rectRight } = this.parts;
    return [rectTop, rectFoot, rectLeft, rectRight];
  }
  private get corners(): KitPart[] {
    const { cornerTopLeft, cornerTopRight, cornerFootRight, cornerFootLeft } = this.parts;
    return [cornerTopLeft, cornerTopRight, cornerFootRight, cornerFootLeft];
  }

  private point({ x, y }: Point, fingerPos: number): void {
    const [scaleX, scaleY] = mirrors[fingerPos] ?? [1, 1];
    const { halo, finger, parts } = this;
    parts.comp_finger.setXY(x, y);
    parts.comp_finger.visible = true;
    this.drag.visible = false;
    halo.playMcByName("halo", true, -1);
    if (App.roleData.lvl >= SKILLED_LEVEL) {
      finger.clearCache();
      return;
    }
    finger.playMcByName("finger", true, -1);
    finger.scaleX = scaleX;
    finger.scaleY = scaleY;
  }

  /** A hand that drags something from one place to the other. */
  private dragAlong(from: Point, to: Point): void {
    const { drag, finger, parts } = this;
    finger.clearCache();
    drag.visible = true;
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const angle = headingOf(Math.abs(dx), dy);
    const scale = Math.hypot(dx, dy) / DRAG;
    const { x, y } = parts.comp_finger;
    drag.setXY(from.x + dx / 2 - x, from.y + dy / 2 - y);
    drag.scaleX = dx < 0 ? -scale : scale;
    drag.scaleY = scale;
    drag.rotation = dx < 0 ? -angle : angle;
  }

  hideFinger(): void {
    this.parts.comp_finger.visible = false;
  }

  clear(): void {
    this.around = null;
    this.cover(null);
    this.hideFinger();
    App.ViewMgr.closePanel("GuideTip");
  }
}

function cover(part: KitPart, x: number, y: number, width: number, height: number): void {
  part.setXY(x, y);
  part.setSize(Math.max(0, width), Math.max(0, height));
}
