import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { PetVo } from "./PetVo";

/** The king of a species, or that there is none yet. */
export class PetBossItem extends BaseItemView.of("Pet/PetBossItem") {
  setData({ animalName, staticConf, rareAnimalLv, bossData }: PetVo): void {
    const owner = bossData?.simpleRoleData;
    const { loader_half, txt_name, txt_lv, txt_server, txt_owner } = this.parts;
    this.pages.c1.selectedPage = bossData ? "king" : "nobody";
    loader_half.url = PathConfig.getHaltIcon(staticConf?.half ?? "");
    txt_name.text = animalName;
    txt_lv.text = bossData ? `Lv.${rareAnimalLv}` : "";
    txt_server.text = bossData ? `${owner?.serverNumber ?? ""}服` : "暫無玩家獲得";
    txt_owner.text = owner?.name ?? "";
  }
}
