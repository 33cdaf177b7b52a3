import type { Screens } from "../../../build/types/screens";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BagConsts } from "../../ui/items/BagConsts";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";
import { changePrice } from "./petRules";

type Offer = Pick<Screens["Pet/PetSelectItem"], "head" | "txt_name" | "txt_gain" | "txt_match">;

/** Shows what a pet would bring a hero. */
export function drawOffer({ head, txt_name, txt_gain, txt_match }: Offer, pet: PetVo, heroId: number): void {
  head.setData(pet, true);
  txt_name.text = pet.animalName;
  txt_gain.text = `+${EuiUtils.overLength(PetUtils.getMoneySpeed(pet, heroId))}`;
  txt_match.text = `${pet.getMatchSkillCount(heroId)}/${pet.skillList.length}`;
}

/** A pet that a hero could wear. */
export class PetSelectItem extends BaseItemView.of("Pet/PetSelectItem") {
  private petIndex: number;
  private heroId: number;

  override addEvent(): void {
    this.onTaps({ btn_use: this.onUse, btn_change: this.onUse });
  }

  setData(pet: PetVo, heroId: number): void {
    this.petIndex = pet.rareAnimalIndex;
    this.heroId = heroId;
    const { parts, pages } = this;
    drawOffer(parts, pet, heroId);
    pages.c_use.selectedPage = pet.equiperId ? "worn" : "free";
    pages.c_price.selectedPage = pet.freeCount > 0 ? "free" : "gold";
    parts.txt_free.text = `今日免費次數：${pet.freeCount}`;
    parts.cost.setBagResInfo(BagConsts.Gold_Coin, changePrice(pet.freeCount), undefined, false);
  }

  private onUse(): void {
    this.sendNotification("PET_EQUIP_REQ", [this.petIndex, this.heroId]);
  }
}
