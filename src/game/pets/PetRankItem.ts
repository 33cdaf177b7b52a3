import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { settings } from "../../data/settings";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { showPlace, showPlayer } from "../../ui/players/showPlayer";
import { bonusFor } from "./petRules";

/** The owner of a pet on the board of its species. */
export class PetRankItem extends BaseItemView.of("Pet/PetRankItem") {
  setData(position: number, { rareAnimalObj: pet, simpleRoleData: owner }: proto.BeastKing): void {
    const robot = -Number(owner?.roleId);
    if (owner) {
      // Unlike the robots of the war, these bring their own names, so `showPlayer` must not take them for such.
      showPlayer(this, robot > 0 ? { ...owner, roleId: "0" } : owner);
      this.parts.txt_server.text = `【${owner.serverNumber}服】`;
    }
    if (robot > 0) this.parts.btn_head.icon = PathConfig.getHeadIcon(settings.robotHeads[robot % 2] ?? "");
    showPlace(this.parts, position + 1);
    const job = CGuest.take(pet?.equiperId)?.job;
    this.parts.txt_awake.text = `+${pet?.sumontLv ?? 0}`;
    this.parts.txt_plus.text = `${pet && job ? bonusFor(pet, job) : 0}%`;
  }
}
