import { App } from "../../core/App";
import { AptConst } from "../../engine/avatar/AptConst";
import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { after } from "../../platform/time/Timers";

const POPUP_DELAY_MS = 1000;

let effect: AvatarUnitDisplay | undefined;

/** Lets the bank glow, then tells what the new level brings. */
export function showBankUpgrade(bankId: number): void {
  if (!effect) {
    effect = new AvatarUnitDisplay();
    effect.scaleX = effect.scaleY = 2;
  }
  effect.loadEffect("ui051", AptConst.layer_body_top, { offsetX: -80 });
  const estate = App.LayerMgr.mainScene;
  estate?.bankBuild?.addChild(effect);
  after(POPUP_DELAY_MS, () => App.ViewMgr.bringPanel("BuildCreateUpView", [bankId]));
  estate?.setBankName();
}
