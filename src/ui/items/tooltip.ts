import type { Display } from "../../platform/display/Display";
import { createObject } from "../../platform/kit/Packages";
import type { PopupSide } from "../../platform/kit/Popups";
import { root } from "../../platform/kit/Root";
import type { BagData } from "./BagData";
import { GoodsTips } from "./GoodsTips";

const LEFT_EDGE = 10;
const RIGHT_EDGE = 20;

/** The one tooltip, which all items share. */
let goodsTips: GoodsTips | undefined;

/** Explains an item beside any object, in the middle of the screen's width; a second call closes it. */
export function showTips(record: BagData, target: Display, direction: PopupSide = "above"): void {
  const tips = toggle(record, target, direction);
  if (tips) tips.x = (root.width - tips.width) / 2;
}

/** The same close to the cell that was tapped. */
export function showTipsAtCell(record: BagData, cell: Display, direction: PopupSide): void {
  const tips = toggle(record, cell, direction);
  if (!tips) return;
  const last = root.width - tips.width;
  if (tips.x <= 0) tips.x = LEFT_EDGE;
  else if (tips.x >= last) tips.x = last - RIGHT_EDGE;
}

/** None when it was open for the same thing: then the touch has closed it already. */
function toggle(record: BagData, target: Display, direction: PopupSide): GoodsTips | null {
  if (GoodsTips.lastTarget === target && GoodsTips.lastVo === record) {
    GoodsTips.lastTarget = GoodsTips.lastVo = null;
    return null;
  }
  goodsTips ??= createObject("Tips/comp_goodsTips") as GoodsTips;
  goodsTips.setData(record, target);
  root.popups.show(goodsTips, target, direction);
  target.on("removed", closeWith, target);
  return goodsTips;
}

function closeWith(this: Display): void {
  if (GoodsTips.lastTarget === this) goodsTips?.removeFromParent();
}
