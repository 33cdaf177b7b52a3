import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { WorldBossUtil } from "./WorldBossUtil";

/** Leads to the boxes, and shakes while one of them is still closed. */
export class HuntBoxBtn extends BaseItemView.of("WorldBoss/btn_box") {
  override initSkin(): void {
    this.on("tap", () => App.ViewMgr.openPanel("HuntBoxPanel"), this);
  }

  override addEvent(): void {
    this.drawnOn("World_Boss_Hunt_Box_Update");
  }

  override askServer(): void {
    WorldBossUtil.Ctrl.CS_HuntingBoxRecoil();
  }

  draw(): void {
    const { boxAry } = WorldBossUtil.Model;
    this.getTransition("t0")?.playWhile(boxAry.some(({ receivedMask }) => !receivedMask));
  }
}
