import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { numbersIn } from "../../data/lists";
import { CSkillGift } from "../../data/tables";
import { PropertyTypeEnum } from "../../ui/skills/PropertyTypeEnum";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import { showTip, tipOnHold } from "../../ui/tips/holdTip";
import { skillTip } from "./heroTips";

/** How much talent a skill's next level gives; 1 for skills that give something else. */
export function starsOf(skillId: number): number {
  const [attribute, value = 1] = numbersIn(
    (CSkillGift.take(skillId + 1) ?? CSkillGift.take(skillId))?.quality,
  );
  return attribute === PropertyTypeEnum.intelligence ? value : 1;
}

/** A skill with what its next level brings. Holding it shows what it does. */
export class ServantSkillItem extends BaseItemView.of("Servant/ServantSkillItem") {
  skillId = 0;
  private tipsAtOnce = false;

  override initSkin(): void {
    tipOnHold(this, () => skillTip(this.skillId));
    this.on("touchBegin", this.onTouch, this);
  }

  set itemData(skillId: number) {
    this.skillId = skillId;
    this.icon = PathConfig.getSkillIcon(skillId);
    this.parts.txt_star.text = `x${starsOf(skillId)}`;
    this.showStar(CSkillGift.take(skillId)?.type !== SkillTypeEnum.Talent);
  }

  /** Lets the tip show as soon as the skill is touched, where a touch does nothing else. */
  setShowTips(flag: boolean): void {
    this.tipsAtOnce = flag;
  }

  setIsNew(flag: boolean): void {
    this.parts.img_new.visible = flag;
  }

  showStar(flag: boolean): void {
    this.parts.group_star.visible = flag;
  }

  getSkillName(): string {
    return CSkillGift.take(this.skillId)?.skillName ?? "";
  }

  getDes(): string {
    return SkillUtil.levelDes(this.skillId);
  }

  private onTouch(): void {
    if (this.tipsAtOnce) showTip(skillTip(this.skillId), this);
  }
}
