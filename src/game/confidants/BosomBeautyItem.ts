import { BaseItemView } from "../../core/view/BaseItemView";
import { CRank } from "../../data/tables";
import { tipByButton } from "../../ui/tips/holdTip";
import type { BosomData } from "./BosomData";
import type { BosomItem } from "./BosomItem";
import { BosomUtils } from "./BosomUtils";
import { talentTip } from "./talentTip";

/** A title with the confidants who bear it; an empty place if there are none. */
export class BosomBeautyItem extends BaseItemView.of("BosomFriend/BosomBeautyItem") {
  private confidants: readonly BosomData[] = [];
  private rank: Readonly<CRank> | null = null;

  override initSkin(): void {
    this.parts.list_item.setRenderer(this.drawCard, this);
    this.parts.btn_tip.on("tap", this.explainTalent, this);
  }

  set itemData(rankId: number) {
    this.rank = CRank.take(rankId);
    this.confidants = BosomUtils.getSameBeautyAry(rankId);
    this.icon = BosomUtils.beautyUrl(rankId);
    this.title = `${this.rank?.femaleName ?? ""}(${this.confidants.length})`;
    const { list_item } = this.parts;
    list_item.count = Math.max(1, this.confidants.length);
    this.height += list_item.scrollPane.contentHeight - list_item.height;
  }

  private drawCard(index: number, card: BosomItem): void {
    const confidant = this.confidants[index];
    card.isBare = true;
    if (confidant) card.itemData = confidant;
    else card.setEmptyUI();
  }

  private explainTalent(): void {
    tipByButton(talentTip(this.rank?.quality ?? 0, false), this.parts.btn_tip);
  }
}
