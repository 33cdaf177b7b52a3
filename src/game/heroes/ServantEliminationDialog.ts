import { App } from "../../core/App";
import { countUp } from "../../core/eui/countUp";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { showStars } from "./heroMarks";
import { ServantUtil } from "./ServantUtil";

const COUNT_MS = 900;

/** Shows a hero's new star, and what came with it. */
export class ServantEliminationDialog extends BaseView.of("Servant/ServantElimination") {
  static override sample(): unknown[] {
    return [ServantUtil.ActServantList()[0]?.ID, 100, true];
  }

  override extraParams: [heroId: number, before: number, hasNewTalents: boolean];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const [heroId, before, hasNewTalents] = this.extraParams;
    const hero = ServantUtil.getSetvantInfo(heroId);
    const { comp_card, comp_stars, txt_before, txt_after, list_talent } = this.parts;
    comp_card.isBare = true;
    comp_card.itemData = hero;
    showStars(comp_stars, hero.star);
    txt_before.text = EuiUtils.overLength(before);
    countUp(txt_after, hero.makeMoney, COUNT_MS, EuiUtils.overLength, before);
    list_talent.show(hasNewTalents ? hero.TalentAry : [], (cell, talent) => {
      cell.itemData = talent;
      cell.setIsNew(true);
    });
    this.contentPane?.playTransition("star");
    App.SoundMgr.playEffect("guestbreak");
  }
}
