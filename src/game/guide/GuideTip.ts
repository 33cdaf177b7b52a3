import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { Point, Rect } from "../../platform/display/geometry";

/** On which side of the target the note stands, by `CTaskGuideStep.pos`. */
const sides: Readonly<Record<number, readonly [isRight: boolean, isBelow: boolean]>> = {
  1: [false, false],
  2: [false, true],
  3: [true, false],
  4: [true, true],
};

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The place of the note: beside the target, and always on the screen. */
export function tipPlace(pos: number, target: Rect, tip: Size, screen: Size): Point {
  const side = sides[pos];
  if (!side) return { x: 0, y: 0 };
  const [isRight, isBelow] = side;
  const x = isRight
    ? Math.min(target.x + target.width, screen.width - tip.width)
    : Math.max(target.x - tip.width, 0);
  const y = isBelow
    ? Math.min(target.y + target.height, screen.height - tip.height)
    : Math.max(target.y - tip.height, 0);
  return { x: Math.floor(x), y: Math.floor(y) };
}

/** A note of the steward beside what the guide points at. */
export class GuideTip extends BaseView.of("Guide/Tip") {
  override extraParams: [text: string, target: Rect, pos: number];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_GUIDE;
    this.isNeedGreyLayer = this.touchable = false;
  }

  override initData(): void {
    this.updateData(...this.extraParams);
  }

  updateData(text: string, target: Rect, pos: number): void {
    this.parts.txt_desc.text = text;
    const { x, y } = tipPlace(pos, target, this, App.stage);
    this.setXY(x, y);
  }
}
