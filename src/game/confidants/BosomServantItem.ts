import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import { CSkillGift } from "../../data/tables";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import type { BosomData } from "./BosomData";
import { BosomUtils } from "./BosomUtils";

const [LOVE, ESCORT] = [1, 2] as const;

/** A skill that strengthens heroes, and what its next level brings. */
export class BosomServantItem extends BaseItemView.of("BosomFriend/BosomServantItem") {
  override readonly isTappedOften = true;
  private confidant: BosomData;
  private skillId = 0;

  override addEvent(): void {
    this.onTaps({ btn_up: this.raise });
  }

  private get isEscort(): boolean {
    return CSkillGift.take(this.skillId)?.type === SkillTypeEnum.ScortSkill;
  }

  show(confidant: BosomData, skillId: number): void {
    this.confidant = confidant;
    this.skillId = skillId;
    const row = CSkillGift.take(skillId);
    const next = CSkillGift.take(skillId + 1);
    const { txt_effect, txt_next, cost } = this.parts;
    this.title = `${row?.skillName ?? ""}${row?.lv ?? 1}級`;
    this.icon = PathConfig.getSkillIcon(skillId);
    txt_effect.text = SkillUtil.skillAddDes(skillId);
    txt_next.text = `(下級+${SkillUtil.skillAddDes(skillId + 1, false)})`;
    const [price] = pairsIn(row?.lvUPCost);
    this.pages.c1.selectedPage = next && price ? "next" : "top";
    if (!price) return;
    cost.setOtherValue(this.isEscort ? confidant.exp : confidant.fatePoint);
    cost.setBagResInfo(...price);
  }

  private raise(): void {
    const { cost } = this.parts;
    if (!cost.isEnough) cost.showTips("", true);
    else BosomUtils.Ctrl.CS_UpFateSkill(this.confidant.ID, this.skillId, this.isEscort ? ESCORT : LOVE);
  }
}
