import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import type { proto } from "../../net/proto";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { AwakeType, PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { samplePet } from "./samplePet";

/** The x of the pet's card beside its next step, and alone. */
const [BESIDE, ALONE] = [58, 232];

/** Awakens a pet, which gets one more skill. The player pays in one of up to two ways. */
export class PetAwakeView extends BaseView.of("Pet/PetAwakeView") {
  static override sample(): unknown[] {
    return [samplePet()];
  }

  override extraParams: [pet: PetVo];
  private pet: PetVo;

  override initSkin(): void {
    hangBadge(this.parts.btn_awake, () => PetUtils.checkCanAwake(this.pet));
  }

  override addEvent(): void {
    this.onTaps({
      btn_awake: this.awaken,
      btn_souls: () => this.payWith(AwakeType.souls),
      btn_bones: () => this.payWith(AwakeType.bones),
    });
    this.drawnOn("PET_LIST_UPDATE");
    this.onNotices({ PET_AWAKE_UPDATE: this.onAwakened });
  }

  override initData(): void {
    this.pet = this.extraParams[0];
    this.pages.c_result.selectedPage = "none";
    this.payWith(AwakeType.souls);
    drawBadges();
  }

  private payWith(type: AwakeType): void {
    this.parts.btn_souls.selected = type === AwakeType.souls;
    this.parts.btn_bones.selected = type === AwakeType.bones;
  }

  draw(): void {
    const { pet, parts, pages } = this;
    const { nextAwakening: step } = pet;
    const times = pet.getAwakeCount();
    pages.c_prices.selectedPage = PetUtils.getAwakeCost(pet) ? "two" : "one";
    pages.c_step.selectedPage = step ? "next" : "top";
    parts.item_now.setData(pet, true, times);
    parts.item_next.setData(pet, true, times + 1);
    parts.item_now.x = step ? BESIDE : ALONE;
    parts.btn_awake.enabled = !!step;
    parts.cost_souls.setBagResInfo(...pairIn(step?.surmountCost));
    parts.cost_bones.setBagResInfo(...pairIn(step?.boneCost));
  }

  private awaken(): void {
    const { btn_bones, cost_souls, cost_bones } = this.parts;
    const [type, cost] = btn_bones.selected
      ? ([AwakeType.bones, cost_bones] as const)
      : ([AwakeType.souls, cost_souls] as const);
    if (cost.isEnough) PetReq.CSSurmountRareAnimal(this.pet.rareAnimalIndex, type);
    else EuiUtils.costJudgeJump([[cost.resId, cost.needCount ?? 0]], true);
  }

  /** Shows the new skill, unless it is that of another pet, and offers the next step already. */
  private onAwakened(skill: proto.Skill | null): void {
    this.draw();
    if (!skill || !this.pet.skillList.includes(skill)) return;
    this.pages.c_result.selectedPage = "skill";
    this.parts.loader_job.url = PathConfig.getServantType(skill.skillType);
    this.parts.txt_plus.text = `+${skill.plusPercentage}%`;
  }
}
