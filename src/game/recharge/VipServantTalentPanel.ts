import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CGuest } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import { ServantUtil } from "../heroes/ServantUtil";

/** The talents of a hero whom a VIP level brings. */
export class VipServantTalentPanel extends BaseView.of("Vip/VipServantTalent") {
  static override sample(): unknown[] {
    return [rowsOf(CGuest)[0]?.id];
  }

  override extraParams: [heroId: number];
  private talents: readonly number[] = [];

  override addEvent(): void {
    this.onTaps({ list_talent: ({ index }: ItemClick) => this.showTalent(index) });
  }

  override initData(): void {
    const { list_talent } = this.parts;
    this.talents = ServantUtil.getSetvantInfo(this.extraParams[0]).TalentAry;
    this.pages.c1.selectedPage = this.talents.length ? "talents" : "none";
    list_talent.show(this.talents, (item, id) => {
      item.icon = PathConfig.getSkillIcon(id);
    });
    list_talent.selectedIndex = 0;
    this.showTalent(0);
  }

  private showTalent(index: number): void {
    const id = this.talents[index];
    if (!id) return;
    const { txt_name, txt_des } = this.parts.comp_talent.parts;
    txt_name.text = SkillUtil.take(id)?.skillName ?? "";
    txt_des.text = SkillUtil.levelDes(id);
  }
}
