import { BaseView } from "../../core/view/BaseView";
import { PetReq } from "./PetReq";
import { PetUtils } from "./PetUtils";
import type { PetVo } from "./PetVo";

/** All who have a pet of a great species, and the player's place among them. */
export class PetBossRankView extends BaseView.of("Pet/PetBossRankView") {
  static override sample(): unknown[] {
    return PetUtils.getBossList();
  }

  override readonly asksAnew = true;
  override extraParams: [king: PetVo];

  override addEvent(): void {
    this.drawnOn("PET_BOSS_RANK_UPDATE");
  }

  override askServer(): void {
    PetReq.reqCSBeastkingRank(this.extraParams[0].rareAnimalBaseId);
  }

  draw(): void {
    const { list_rank, txt_place, txt_awake } = this.parts;
    list_rank.show(PetUtils.getPetModel().bossRankList, (row, entry, index) => row.setData(index, entry));
    const [place, awakenings] = PetUtils.getMyRank(this.extraParams[0].rareAnimalBaseId);
    txt_place.text = place > 0 ? String(place) : "未上榜";
    txt_awake.text = awakenings > 0 ? `覺醒+${awakenings}` : "未覺醒";
  }
}
