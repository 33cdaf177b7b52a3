import type { Display } from "../../platform/display/Display";
import type { KitPart } from "../../platform/kit/KitObject";
import type { PopupSide } from "../../platform/kit/Popups";
import { root } from "../../platform/kit/Root";
import { LongPress } from "../../platform/touch/Gestures";
import { tipOf } from "./tipOf";

const HOLD_MS = 400;

/**
 * Shows a tooltip beside an object that is held; the next touch closes it. Holding gives no tap.
 *
 *     tipOnHold(cell, () => textTip(skill.name, skill.dec));
 */
export function tipOnHold(target: Display, make: () => KitPart | null, side: PopupSide = "above"): LongPress {
  const show = () => {
    const tip = make();
    if (tip) showTip(tip, target, side);
  };
  return new LongPress(target, show, undefined, HOLD_MS);
}

/** For a button that explains something: the touch that closes its tooltip does nothing else. */
export function tipByButton(tip: KitPart, button: Display, side: PopupSide = "above"): void {
  showTip(tip, button, side, true);
}

/** Shows a tooltip at once. Near the right edge of the screen it lines up with the object's right side. */
export function showTip(tip: KitPart, target: Display, side: PopupSide = "above", isGuarded = false): void {
  root.popups.show(tip, target, side, { isGuarded });
  const { x, width } = target.rectToStage();
  const left = x + width - tip.width;
  if (x + tip.width > root.width && left > 0) tip.x = left;
}

/** The one tooltip of a name and a text, which may have markup. */
export function textTip(name: string, text: string): KitPart {
  const tip = tipOf("Tips/textTip");
  const { txt_name, txt_desc } = tip.parts;
  txt_name.text = name;
  txt_desc.text = text;
  tip.height = tip.designHeight - txt_desc.designHeight + txt_desc.textHeight;
  return tip;
}
