import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { Effect } from "../../engine/avatar/Effect";
import { EGlobal } from "../../engine/avatar/EGlobal";
import { BagUtils } from "../../ui/items/BagUtils";
import type { RewardEntry } from "../../ui/reward/awards";

const DESCRIPTION = 10040;
const OPENING = "ui052";
const OPENING_MS = 1000;

/** Shows first what was delivered, then an egg to open, then what was in it. */
export class OrderColorEggPanel extends BaseView.of("Order/OrderColorEgg") {
  static override sample(): unknown[] {
    return [[{ baseId: 5010, count: 3 }], []];
  }

  override extraParams: [rewards: readonly RewardEntry[], delivered: readonly RewardEntry[]];
  private rewards: readonly RewardEntry[];
  private opening: Effect | null;
  private isOpened: boolean;

  override initSkin(): void {
    this.outTouchAndClose = this.default_show_hide_animation = false;
    // Two ships can be unloaded at once: then their eggs come one after the other.
    this.exclusion = ViewExclusionEnum.order_color_egg;
  }

  override addEvent(): void {
    this.onTaps({ loader_egg: this.openEgg });
    this.onNotices({ Com_Close_Reward_View: this.onAwardClosed });
  }

  override initData(): void {
    const [rewards, delivered] = this.extraParams;
    this.rewards = rewards;
    this.isOpened = false;
    this.parts.txt_des.text = App.LangMgr.format(DESCRIPTION);
    // Loaded ahead, so that the egg opens as soon as it is tapped.
    void AvatarPart.prepare(`${EGlobal.eid}_${OPENING}`, [ActConst.Stand]);
    this.showEgg(!delivered.length);
    if (delivered.length) BagUtils.showComRewardDialog(delivered);
  }

  override onDispose(): void {
    this.opening?.dispose();
    this.opening = null;
  }

  private showEgg(isShown: boolean): void {
    const { contentPane, parts } = this;
    if (contentPane) contentPane.visible = isShown;
    parts.loader_egg.visible = parts.group_des.visible = true;
    if (isShown) contentPane?.playTransition("t0");
  }

  private onAwardClosed(): void {
    if (this.isOpened) this.hide();
    else this.showEgg(true);
  }

  private openEgg(): void {
    const { loader_egg, btn_effect, group_des } = this.parts;
    loader_egg.visible = group_des.visible = false;
    this.opening = btn_effect.addChild(new Effect());
    this.opening.setXY(btn_effect.width / 2, btn_effect.height);
    this.opening.loadEffect(OPENING);
    this.addTimer(OPENING_MS, 1, this.showRewards, this);
  }

  private showRewards(): void {
    this.isOpened = true;
    BagUtils.showComRewardDialog(this.rewards);
  }
}
