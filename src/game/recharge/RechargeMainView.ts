import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CRecharge } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { ItemClick } from "../../platform/kit/list/List";
import { HASTY_MS, root } from "../../platform/kit/Root";
import type { TextField } from "../../platform/text/TextField";
import { stopTweens, tween } from "../../platform/time/Tween";
import { FigureStand } from "../../ui/figures/FigureStand";
import { BagConsts } from "../../ui/items/BagConsts";
import { buyForMoney } from "../../ui/purchase/buyForMoney";
import { RechargeAndVipUtil } from "./RechargeAndVipUtil";

const BANKER = { model: "banker" };
/** Height of the scene above the counter, on a screen of the usual height. */
const ROOM = 358;
/** Two lines of packs fill the shelves, as far as a pack can shrink and grow. */
const LINES = 2;
const HIGH = { least: 200, most: 340 };
const FILL_MS = 300;
const GAIN = { rise: 30, riseMs: 1000, fadeMs: 200 };
const EFFECT_SCALE = 0.6;

const green = (text: string | number) => `[color=#40AD66]${text}[/color]`;

/** Sells gold for money, and shows the player's VIP level. */
export class RechargeMainView extends BaseView.of("Recharge/RechargeMain") {
  private banker: FigureStand;
  private packs: readonly Readonly<CRecharge>[] = [];
  /** Experience and level as they were shown last. */
  private known = { exp: 0, level: 0 };
  private effect: Effect | null = null;

  override initSkin(): void {
    this.banker = new FigureStand(this.parts.frame, ROOM);
  }

  override addEvent(): void {
    this.onTaps({ list_show: this.buy });
    this.onNotices({
      Com_Close_Reward_View: this.showGains,
      // The popup with the rewards may come late, or was lost with the connection.
      Recharge_Update_Info: this.celebrate,
      LINE_RESTORED: this.celebrate,
      Recharge_Recharge_Id_Update: this.drawPacks,
    });
  }

  /** The screen may already be open beneath the window that leads here. */
  override show(): void {
    if (this.isShowing) this.restPacks();
    super.show();
  }

  /** Ignores taps for a moment: the player may still be tapping the button that led here. */
  private restPacks(): void {
    root.deafen(this.parts.list_show, HASTY_MS);
  }

  override initData(): void {
    const { btn_res_0, btn_res_1, txt_add } = this.parts;
    txt_add.visible = false;
    this.banker.show(BANKER);
    this.packs = rowsOf(CRecharge);
    this.drawPacks();
    this.restPacks();
    this.drawRank();
    this.remember();
    btn_res_0.setBagResInfo(BagConsts.Sliver_Coin);
    btn_res_1.setBagResInfo(BagConsts.Gold_Coin);
  }

  override askServer(): void {
    RechargeAndVipUtil.Ctrl.CS_RechargeGoodsIdList();
  }

  override onDispose(): void {
    stopTweens(this.parts.txt_add);
    this.effect?.dispose();
    this.effect = null;
  }

  override onResize(): void {
    super.onResize();
    this.banker.fit();
    this.drawPacks();
  }

  private drawPacks(): void {
    const { list_show } = this.parts;
    list_show.show(this.packs, (item, pack, index) => {
      item.show(pack, index);
      const { scrollPane, rowGap } = list_show;
      item.height = Math.max(HIGH.least, Math.min(scrollPane.viewHeight / LINES - rowGap, HIGH.most));
    });
  }

  private buy({ index }: ItemClick): void {
    const { rechargeGood = 0 } = this.packs[index] ?? {};
    this.remember();
    buyForMoney(rechargeGood, () => RechargeAndVipUtil.Ctrl.CS_Recharge(rechargeGood));
  }

  private remember(): void {
    const { vipExp: exp, VipLv: level } = RechargeAndVipUtil.Model;
    this.known = { exp, level };
  }

  private drawRank(): void {
    const { txt_vip, txt_next, group_next, progressBar } = this.parts;
    const { level, missing, value, max } = RechargeAndVipUtil.Model.progress;
    txt_vip.text = String(level);
    group_next.visible = missing !== null;
    txt_next.text = `${green(missing ?? 0)} ,即可升級為${green(`  VIP${level + 1}`)}`;
    progressBar.max = max;
    progressBar.tweenTo(value, FILL_MS);
  }

  /** Shows the gains, unless the player has yet to close the popup with the rewards. */
  private celebrate(): void {
    if (!App.ViewMgr.announcements.newest("AwardView")) this.showGains();
  }

  private showGains(): void {
    const { exp, level } = this.known;
    const { vipExp, VipLv, VipMaxLv } = RechargeAndVipUtil.Model;
    this.drawRank();
    this.remember();
    if (vipExp <= exp) return;
    this.banker.rejoice();
    if (VipLv < VipMaxLv) this.showGain(vipExp - exp);
    if (level < VipLv) this.shine();
  }

  private showGain(gain: number): void {
    const { txt_add, progressBar } = this.parts;
    stopTweens(txt_add);
    txt_add.visible = true;
    txt_add.text = `+${gain}`;
    txt_add.alpha = 1;
    txt_add.y = progressBar.y - txt_add.height;
    tween<TextField>(txt_add)
      .to({ y: txt_add.y - GAIN.rise }, GAIN.riseMs, "quadOut")
      .to({ alpha: 0 }, GAIN.fadeMs);
  }

  private shine(): void {
    this.effect ??= this.parts.btn_effect.addChild(new Effect());
    this.effect.scaleX = this.effect.scaleY = EFFECT_SCALE;
    this.effect.loadEffect("ui002");
  }
}
