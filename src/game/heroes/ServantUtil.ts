import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { heroOfItem } from "../../data/creationItems";
import { CGuest, CSkin } from "../../data/tables";
import { tellNews } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { SerVantType } from "./SerVantType";
import type { ServantData } from "./ServantData";

declare module "../../core/App" {
  interface SharedObjects {
    ServantUtil: typeof ServantUtil;
  }
}

/** What other features ask of heroes. */
export class ServantUtil extends featureFace(CtrlConst.ServantCtrl) {
  static get ServantCtrl() {
    return ServantUtil.Ctrl;
  }
  static get model() {
    return ServantUtil.Model;
  }

  static get AllServantMoney(): number {
    return ServantUtil.Model.getTotalMoney();
  }

  /** The player's heroes. */
  static ActServantList(job = SerVantType.All): ServantData[] {
    return ServantUtil.Model.activityList(job);
  }
  static noActList(job = SerVantType.All): ServantData[] {
    return ServantUtil.Model.noActList(job);
  }
  static getSetvantInfo(heroId: number): ServantData {
    return ServantUtil.Model.getGuestInfo(heroId);
  }
  static servantIsAct(heroId: number): boolean {
    return ServantUtil.getSetvantInfo(heroId).isAct;
  }
  static get heroNoEquipAnimal(): boolean {
    return ServantUtil.ActServantList().some(({ isEquipAnimal }) => !isEquipAnimal);
  }

  /** What a hero's skills add to shops, in hundredths of a percent. */
  static addPerToShop(heroId: number): number {
    return ServantUtil.getSetvantInfo(heroId).totalSkillAddToShops();
  }

  static jumpToHeroPanel(heroId: number): void {
    App.ViewMgr.openPanel(ServantUtil.servantIsAct(heroId) ? "ServantFosterPanel" : "ServantIntroPanel", [
      heroId,
    ]);
  }

  /** The hero who comes with an item. */
  static itemIdGetGuestId(itemId: number): number | undefined {
    const heroId = heroOfItem(itemId);
    if (!heroId) Log.error("===配置表有問題===");
    return heroId;
  }

  /** The name of the hero's figure, in the clothes that they wear. */
  static getServantSpineName(heroId: number): string {
    const { fId, Config } = ServantUtil.getSetvantInfo(heroId);
    return CSkin.take(fId)?.model ?? Config?.painting ?? CGuest.take(heroId)?.painting ?? "";
  }
}

App.ServantUtil = ServantUtil;

tellNews(EsystemType.Servant, {
  test: () => ServantUtil.Model.redPoint_total || RedPointUtil.getPoinFlagBySysId(EsystemType.Servant),
  changedBy: ["Servant_RedPoint_Update", "UPDATE_ITEM"],
});
