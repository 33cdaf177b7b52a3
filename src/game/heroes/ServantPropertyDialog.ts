import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { CProgressLv } from "../../data/tables";
import type { Label } from "../../platform/kit/Label";
import type { List } from "../../platform/kit/list/List";
import { PetUtils } from "../pets/PetUtils";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";

/** What confidants add is kept in hundredths of a percent. */
const percent = (hundredths: number) => `${hundredths / 100}%`;

function talentShares(hero: ServantData): string[] {
  const pet = PetUtils.getPetIdByHeroId(hero.dgId);
  return [
    `基礎+${hero.Config?.intelligence ?? 0}`,
    `技能+${hero.SkillAddTalent()}`,
    `猛獸+${pet?.intelligence ?? 0}`,
    `突破+${hero.BreakAddTalent()}`,
    `贵族+${hero.bosomAddIntell()}`,
  ];
}

/** The parts of a hero's earnings, for two columns. The empty one lets the amounts begin on a new line. */
export function earningShares(hero: ServantData): string[] {
  const pet = PetUtils.getPetIdByHeroId(hero.dgId);
  const { earn = 0, earnPercent = 0 } = CProgressLv.take(hero.star) ?? {};
  return [
    `基礎+${EuiUtils.overLength(Math.floor(hero.baseMoney))}`,
    `猛獸+${pet?.getMoneySpeedStr(hero.Type) ?? 0}`,
    `贵族+${percent(hero.bosomAddMoneyPer())}`,
    "光環+0%",
    `进阶+${earnPercent}%`,
    "",
    `贵族+${EuiUtils.overLength(Math.floor(hero.bosomAddMoneyValue()))}`,
    `道具+${hero.addMmInItem}`,
    `戰力+${EuiUtils.overLength(hero.addMmInWob)}`,
    `进阶+${earn}`,
  ];
}

/** What a hero's talent, levels and earnings are made of. */
export class ServantPropertyDialog extends BaseView.of("Servant/ServantProperty") {
  static override sample(): unknown[] {
    return [ServantUtil.ActServantList()[0]?.dgId];
  }

  override extraParams: [heroId: number];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const hero = ServantUtil.getSetvantInfo(this.extraParams[0]);
    const { txt_desc, txt_talent, txt_level, txt_power, list_talent, list_level, list_earn } = this.parts;
    txt_desc.text = hero.Config?.dec ?? "";
    txt_talent.text = String(hero.intell);
    txt_level.text = String(hero.lvLimit);
    txt_power.text = EuiUtils.overLength(hero.makeMoney);
    write(list_talent, talentShares(hero));
    write(list_level, [`基礎+${hero.baseLevel}`]);
    write(list_earn, earningShares(hero));
  }
}

function write(list: List<Label>, texts: readonly string[]): void {
  list.show(texts, (row, text) => {
    row.title = text;
  });
}
