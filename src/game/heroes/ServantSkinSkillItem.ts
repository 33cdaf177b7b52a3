import { BaseItemView } from "../../core/view/BaseItemView";
import { CSkillGift } from "../../data/tables";
import type { Outfit } from "../../ui/wardrobe/outfits";
import { skinGain } from "./skins";

/** A skill that a skin raises, and by how much. */
export class ServantSkinSkillItem extends BaseItemView.of("Servant/ServantSkinSkillItem") {
  showSkill(skillId: number, outfit: Outfit): void {
    const { comp_skill, txt_name, txt_talent } = this.parts;
    const { level, talent } = skinGain(skillId, outfit);
    comp_skill.itemData = skillId;
    comp_skill.showStar(false);
    txt_name.text = `${CSkillGift.take(skillId)?.skillName ?? ""}${level}級`;
    txt_talent.text = `${talent}`;
  }
}
