import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import type { CFund } from "../../data/tables";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { type SlotState, showSlot } from "../../ui/targets/showLevel";
import { FundUtils } from "./FundUtils";

type Target = Readonly<CFund>;

/** A target of the wish fund; the cord is golden as far as the player has come. */
export class FundWishViewItem extends BaseItemView.of("Fund/FundWishItem") {
  private target: Target;
  private next: Target | undefined;

  override addEvent(): void {
    this.onTaps({
      btn_get: this.claim,
      btn_get2: this.claimRest,
      btn_go: this.goThere,
      item_0: () => this.claimSlot(0),
      item_1: () => this.claimSlot(1),
      item_2: () => this.claimSlot(1),
    });
    this.onNotices({ SYNC_FUND_DATA: this.draw });
  }

  setData(target: Target, next: Target | undefined): void {
    this.target = target;
    this.next = next;
    this.draw();
  }

  private draw(): void {
    const { target, next, parts } = this;
    if (!target) return;
    const { Model } = FundUtils;
    const { param, des } = target;
    const isReached = Model.isReached(target);
    this.pages.state.selectedPage = Model.stateOf(target);
    parts.txt_target.text = `${param}`;
    parts.txt_progress.text = Model.wish ? `${des}(${Math.min(Model.wish.keyValue, param)}/${param})` : des;
    parts.img_line.visible = parts.img_progress1.visible = isReached;
    parts.img_progress2.visible = Model.isReached(next ?? target);
    this.drawGains();
  }

  private drawGains(): void {
    const { Model } = FundUtils;
    const [free, paid] = Model.gainStates(this.target);
    const { item_0, item_1, item_2 } = this.parts;
    const [gift] = pairsIn(this.target.reward);
    const [first, second] = pairsIn(this.target.high_reward);
    const isLocked = Model.isLocked && paid !== "had";
    const slot = (gain: typeof gift, state: SlotState, locked = false) =>
      gain && { gain, state, isLocked: locked };
    showSlot(item_0, slot(gift, free));
    showSlot(item_1, slot(first, paid, isLocked));
    showSlot(item_2, slot(second, paid, isLocked));
  }

  private claim(): void {
    FundUtils.Ctrl.claim(this.target.id);
  }

  /** A gain that glows is taken by a tap. */
  private claimSlot(kind: 0 | 1): void {
    if (FundUtils.Model.gainStates(this.target)[kind] === "ready") this.claim();
  }

  private claimRest(): void {
    if (FundUtils.Model.isBought) this.claim();
    else App.TipsMgr.ErrorInfo("先充值搶購!");
  }

  private goThere(): void {
    App.ViewMgr.closePanel("LimitRewardMainView");
    if (SystemUtils.checkIsOpenBySysId(EsystemType.Castle)) App.ViewMgr.openPanel("RoleUpLvlView");
  }
}
