import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { CRank } from "../../data/tables";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import { textTip, tipByButton } from "../../ui/tips/holdTip";
import type { BosomData } from "./BosomData";
import { BosomUtils } from "./BosomUtils";
import { demandsOf, effectsAt, effectText, isMet } from "./rankTitles";
import { talentTip } from "./talentTip";

const [SHORT, MET] = ["#ce3b3b", "#40843b"];
/** Told if influence, honour or the number of confidants falls short, in the order of `demandsOf`. */
const refusals = ["影响力不夠", "荣誉值不夠", "結識的贵族數量不夠"];

/** The title of a confidant, the next one, and what it asks for. */
export class BosomBeautyPanel extends BaseView.of("BosomFriend/BosomBeauty") {
  static override sample(): unknown[] {
    return [BosomUtils.getActBosomAry()[0]?.ID];
  }

  override extraParams: [id: number];
  private confidant: BosomData;

  override addEvent(): void {
    this.onTaps({ btn_up: this.rise, btn_tip0: this.explainEffects, btn_tip1: this.explainTalent });
    this.drawnOn("Bosom_Update_Info", "Bosom_List_Update");
  }

  override initData(): void {
    const confidant = BosomUtils.getBosomInfo(this.extraParams[0]);
    if (!confidant?.isAct) {
      this.hideImmediately();
      return;
    }
    this.confidant = confidant;
  }

  private titleOf(rank: number): string {
    return BosomUtils.beautyName(this.confidant.Config?.sex ?? 0, rank);
  }

  draw(): void {
    const { confidant, parts, pages } = this;
    const { beautyRank, Config } = confidant;
    const now = CRank.take(beautyRank);
    const next = CRank.take(beautyRank + 1);
    pages.c1.selectedPage = next ? "next" : "top";
    parts.loader_now.url = BosomUtils.beautyUrl(beautyRank);
    parts.txt_now.text = this.titleOf(beautyRank);
    parts.txt_talentNow.text = now?.pupilQuality ?? "";
    if (next) {
      parts.loader_next.url = BosomUtils.beautyUrl(next.id);
      parts.txt_next.text = this.titleOf(next.id);
      parts.txt_talentNext.text = next.pupilQuality;
    }

    const asked = next ?? now;
    const fields = [parts.txt_friendship, parts.txt_charm, parts.txt_amount];
    const demands = asked ? demandsOf(asked, confidant, BosomUtils.bosomCount()) : [];
    for (const [i, demand] of demands.entries()) {
      const { have, need } = demand;
      const field = fields[i];
      if (field) field.text = `[color=${isMet(demand) ? MET : SHORT}]${have}/${need}[/color]`;
    }

    const effects = effectsAt(Config, beautyRank);
    parts.txt_effect.text = effects.now ? SkillUtil.skillAddDes(effects.now.id) : "";
    parts.txt_effectNext.text = effects.next ? `(下級+${SkillUtil.skillAddDes(effects.next.id, false)})` : "";
  }

  private rise(): void {
    const { confidant } = this;
    const next = CRank.take(confidant.beautyRank + 1);
    const short = next
      ? demandsOf(next, confidant, BosomUtils.bosomCount()).findIndex((one) => !isMet(one))
      : -1;
    const refusal = next ? refusals[short] : "已滿級";
    if (refusal) App.TipsMgr.ScaleTips(refusal);
    else BosomUtils.Ctrl.CS_UpBeautyGoodName(confidant.ID);
  }

  /** Explains the effect of the present title, then those of all later ones. */
  private explainEffects(): void {
    const { beautyRank, Config } = this.confidant;
    const { now, later } = effectsAt(Config, beautyRank);
    const lines = later.map((effect) => effectText(this.titleOf(effect.rank), effect));
    const first = now ? effectText(this.titleOf(beautyRank), now) : "";
    tipByButton(textTip(first, lines.join("\n")), this.parts.btn_tip0);
  }

  private explainTalent(): void {
    const quality = CRank.take(this.confidant.beautyRank)?.quality ?? 0;
    tipByButton(talentTip(quality, true), this.parts.btn_tip1);
  }
}
