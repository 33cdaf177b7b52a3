import type { Display } from "../../platform/display/Display";
import type { PopupSide } from "../../platform/kit/Popups";
import { root } from "../../platform/kit/Root";
import type { BagData } from "./BagData";
import { GoodsTips } from "./GoodsTips";

const LEFT_EDGE = 10;
const RIGHT_EDGE = 20;

/** The one tooltip, which all items share. */
let goodsTips: GoodsTips | undefined;

/** Explains an item beside any object, in the middle of the screen's width; a second tap there closes it. */
export function showTips(record: BagData, target: Display, direction: PopupSide = "above"): void {
  const tips = toggle(record, target, direction);
  if (tips) tips.x = (root.width - tips.width) / 2;
}

/** Like `showTips`, but close to the cell that was tapped. Returns whether the tooltip shows now. */
export function showTipsAtCell(record: BagData, cell: Display, direction: PopupSide): boolean {
  const tips = toggle(record, cell, direction);
  if (!tips) return false;
  const last = root.width - tips.width;
  if (tips.x <= 0) tips.x = LEFT_EDGE;
  else if (tips.x >= last) tips.x = last - RIGHT_EDGE;
  return true;
}

/** Opens the tooltip, or returns null when this very touch has closed it for the same thing. */
function toggle(record: BagData, target: Display, direction: PopupSide): GoodsTips | null {
  const isSame = GoodsTips.lastTarget === target && GoodsTips.lastVo === record;
  if (isSame && goodsTips && root.popups.wasOpen(goodsTips)) return null;
  goodsTips ??= GoodsTips.make();
  goodsTips.setData(record, target);
  root.popups.show(goodsTips, target, direction);
  target.on("removed", closeWith, target);
  return goodsTips;
}

function closeWith(this: Display): void {
  if (GoodsTips.lastTarget === this) goodsTips?.removeFromParent();
}
