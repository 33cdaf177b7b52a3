import { App } from "../../core/App";
import { ColorUtil } from "../../core/text/ColorUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { isAwaited } from "../../net/send";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { BagConsts } from "../../ui/items/BagConsts";
import { SerVantJobName } from "../heroes/SerVantType";
import { PetReq, TrainType } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { trainingPrice } from "./petRules";

const [SHUT, OPEN] = [88, 172];
const BEST = `馴化最大效果:[color=${ColorUtil.C_40AD66_STR}]+25%[/color]`;

/** A skill of a pet, with what training found for it. */
export class PetSKillItem extends BaseItemView.of("Pet/petSkillItem") {
  override readonly isTappedOften = true;
  private pet: PetVo;
  private skill: proto.Skill;
  private found: proto.Skill | undefined;

  override addEvent(): void {
    this.onTaps({ btn_item: this.onItemOption, btn_train: this.train, btn_replace: this.replace });
  }

  setData(skill: proto.Skill, found: proto.Skill | undefined, pet: PetVo): void {
    const { parts, pages } = this;
    // For another pet, the option is off again.
    if (pet !== this.pet) parts.btn_item.selected = false;
    Object.assign(this, { skill, found, pet });
    const fits = ({ skillType }: proto.Skill) => pet.job > 0 && skillType === pet.job;
    parts.loader_job.url = PathConfig.getServantType(skill.skillType);
    parts.txt_plus.text = `+${skill.plusPercentage}%`;
    pages.c_fits.selectedPage = fits(skill) ? "wearer" : "others";
    parts.comp_skill.parts.img_rowFits.visible = fits(skill);
    pages.c_found.selectedPage = found ? "skill" : "nothing";
    parts.txt_des.text = found
      ? `${SerVantJobName[found.skillType] ?? ""}戰力+${found.plusPercentage}%`
      : BEST;
    if (found) {
      parts.loader_found.url = PathConfig.getServantType(found.skillType);
      parts.txt_found.text = `+${found.plusPercentage}%`;
      pages.c_foundFits.selectedPage = fits(found) ? "wearer" : "others";
    }
    this.showPrices();
  }

  set isOpen(flag: boolean) {
    this.pages.c_open.selectedPage = flag ? "open" : "shut";
    this.height = flag ? OPEN : SHUT;
  }

  /** With the option on, an item is paid and no silver. */
  private showPrices(): void {
    const { btn_item, cost_item, cost_silver } = this.parts;
    cost_item.setBagResInfo(BagConsts.XUNHUA_ID, 1);
    const silver = btn_item.selected ? 0 : trainingPrice(this.skill.skillUpCount);
    cost_silver.setBagResInfo(BagConsts.Sliver_Coin, silver, undefined, false);
  }

  // A tap on the row opens and shuts it; taps on what is in it must not reach it.

  private onItemOption(tap: TouchEvent): void {
    tap.stop();
    this.showPrices();
  }

  private train(tap: TouchEvent): void {
    tap.stop();
    const { btn_item, cost_item, cost_silver } = this.parts;
    const cost = btn_item.selected ? cost_item : cost_silver;
    if (!cost.isEnough) {
      cost.showTips();
      return;
    }
    const { pet, skill, found } = this;
    const type = btn_item.selected ? TrainType.item : TrainType.silver;
    // The next training has another price, however this one is paid.
    if (isAwaited("CSTrainRareAnimal")) return;
    const send = () => PetReq.CSTrainRareAnimal(pet.rareAnimalIndex, skill.skillIndex, type);
    if (!pet.equiperId) {
      ask("猛獸未裝備，技能無法生效，不建議馴化，是否繼續?", send, "繼續", "取消");
    } else if (PetUtils.isGoodSkill(pet, skill, found)) {
      ask("替換當前技能會提升技能效果，是否繼續?", () => this.takeOver(), "替換", "不替換");
    } else send();
  }

  private replace(tap: TouchEvent): void {
    tap.stop();
    this.takeOver();
  }

  private takeOver(): void {
    PetReq.CSReplaceSkill(this.pet.rareAnimalIndex, this.skill.skillIndex);
  }
}

function ask(question: string, yes: () => void, yesLabel: string, noLabel: string): void {
  App.AlertMgr.show(question, "", yes, null, true, yesLabel, noLabel).mustBeAnswered();
}
