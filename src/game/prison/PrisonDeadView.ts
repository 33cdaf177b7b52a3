import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { Effect } from "../../engine/avatar/Effect";
import { root } from "../../platform/kit/Root";
import { stopTweens, tween } from "../../platform/time/Tween";

/** The effect for a captive who dies. */
export const SOUL = "ui049";

/** Tells that a captive has died. */
export class PrisonDeadView extends BaseSimpleView.of("Prison/PrisonDeadView") {
  /** Called when the popup closes, however that happens. */
  onClosed: () => void;
  private soul: Effect;

  override initSkin(): void {
    this.soul = this.parts.comp_soul.addChild(new Effect());
  }

  override addEvent(): void {
    this.onTaps({ btn_ok: this.hide });
  }

  override onDispose(): void {
    stopTweens(this.soul);
    this.onClosed();
  }

  showFor(name: string): void {
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_447005, [name]);
    root.popups.show(this);
    this.setXY((root.width - this.width) / 2, (root.height - this.height) / 2);
    const { soul } = this;
    soul.setXY(this.parts.comp_soul.width / 2, 110);
    soul.alpha = soul.scaleX = soul.scaleY = 1;
    soul.loadEffect(SOUL);
    stopTweens(soul);
    tween(soul).wait(1000).to({ y: -100 }, 500).to({ y: -500, alpha: 0, scaleX: 0.2, scaleY: 0.2 }, 700);
  }
}
