import { Log } from "../../core/Log";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CGuest } from "../../data/tables";
import { ServantConst } from "./ServantConst";

interface Portrayed {
  readonly quality: number;
  readonly job: number;
  readonly half: string;
}

/** The portrait of a hero or a confidant, in the colours of their quality. */
export class ServantBgItem extends BaseItemView.of("UILibNew/item_hero_bg") {
  set itemData(heroId: number) {
    const row = CGuest.take(heroId);
    if (!row) {
      Log.log("===ServantBgItem===>>>>英雄id错误");
      return;
    }
    this.showPerson(row);
  }

  showPerson(row: Portrayed): void {
    const { comp_picture, loader_quality, loader_up, loader_job } = this.parts;
    const { loader_ground, loader_half, loader_kuang } = comp_picture.parts;
    loader_ground.url = `ui://UILibNew/YX_ZC_${row.quality}`;
    loader_half.url = PathConfig.getHaltIcon(row.half);
    loader_kuang.url = ServantConst.kuangUrl(row.quality);
    loader_up.url = PathConfig.heroUpKuangBg(row.quality);
    loader_quality.url = PathConfig.getTypeQuatilyBg(row.quality);
    loader_job.url = PathConfig.getServantType(row.job);
  }

  set isShowQuality(flag: boolean) {
    this.parts.loader_quality.visible = flag;
  }

  /** Shows only the shadow of a person whom the player doesn't have yet. */
  set isMissing(flag: boolean) {
    this.pages.who.selectedPage = flag ? "missing" : "known";
  }
}
