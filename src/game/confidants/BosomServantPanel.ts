import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { numbersIn } from "../../data/lists";
import { ServantUtil } from "../heroes/ServantUtil";
import type { BosomData } from "./BosomData";
import { BosomUtils } from "./BosomUtils";

/** The skills by which a confidant strengthens the heroes who are close to them. */
export class BosomServantPanel extends BaseSimpleView.of("BosomFriend/BosomServant") {
  bosom_id: number;

  override addEvent(): void {
    this.drawnOn("Bosom_changed_BosomId", "Bosom_Update_Info", "Bosom_List_Update", "Servant_Info_Update");
    this.onNotices({
      Bosom_changed_BosomId: (id) => {
        this.bosom_id = id;
      },
    });
  }

  protected skillsOf(confidant: BosomData): readonly number[] {
    return confidant.loveSkillAry;
  }
  protected moneyFor(confidant: BosomData, heroId: number): number {
    return confidant.loveSkillMoneyValue(heroId);
  }

  draw(): void {
    const confidant = BosomUtils.getBosomInfo(this.bosom_id);
    if (!confidant) return;
    this.parts.list_show.show(this.skillsOf(confidant), (row, skillId) => row.show(confidant, skillId));
    const heroIds = numbersIn(confidant.Config?.guestId);
    const { btn_guest_1, btn_guest_2, btn_guest_3, btn_guest_4 } = this.parts;
    for (const [i, slot] of [btn_guest_1, btn_guest_2, btn_guest_3, btn_guest_4].entries()) {
      const heroId = heroIds[i];
      const hero = heroId ? ServantUtil.getSetvantInfo(heroId) : undefined;
      slot.pages.c1.selectedPage = !hero ? "empty" : hero.isAct ? "owned" : "missing";
      slot.icon = hero ? PathConfig.getHeadIcon(hero.Config?.head ?? "") : "";
      slot.parts.txt_name.text = hero?.Config?.guestName ?? "";
      const money = heroId ? Math.floor(this.moneyFor(confidant, heroId)) : 0;
      slot.title = hero ? `战力:+${EuiUtils.overLength(money)}` : "";
    }
  }
}
