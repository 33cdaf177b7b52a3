import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";

/** A skill that is only shown; grey when it doesn't count for the job. */
export class PetSkillItem2 extends BaseItemView.of("Pet/petSkillItem2") {
  setData(skill: proto.Skill, job: number): void {
    this.icon = PathConfig.getServantType(skill.skillType);
    this.title = `+${skill.plusPercentage}%`;
    this.enabled = skill.skillType === job;
  }
}
