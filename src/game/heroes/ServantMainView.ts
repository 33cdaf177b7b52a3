import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { KitPart } from "../../platform/kit/KitObject";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { EsystemType } from "../../ui/open/EsystemType";
import { HeroNeed } from "../giftBags/LimitTimeGBCtrl";
import { LimitTimeGBUtil } from "../giftBags/LimitTimeGBUtil";
import { MainUtils } from "../main/MainUtils";
import { HeroLineItem } from "./HeroLineItem";
import { heroRows } from "./heroRows";
import { SerVantType } from "./SerVantType";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";

const MARKED = "#DD6B3E";

/** All heroes: the player's own first, then those who are still to be found. */
export class ServantMainView extends BaseView.of("Servant/Main") {
  static override readonly FuncId = EsystemType.Servant;

  private rows: ServantData[][] = [];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    this.parts.list_hero.setItemPicker(
      (index) => `ui://Servant/${this.rows[index]?.length ? "HeroLineItem" : "HeroEmptyItem"}`,
    );
  }

  override addEvent(): void {
    this.onTaps({ btn_item: this.onItems, btn_back: this.toEstate });
    this.onPages({ ctr_job: this.onJob });
    this.onNotices({
      Servant_List: this.showHeroes,
      Servant_Info_Update: this.showHeroes,
      Servant_Activity_Update: this.showHeroes,
      Servant_Money_Update: this.showPower,
      UPDATE_ROLE_SILVER: this.showMoney,
      UPDATE_ROLE_knowledge: this.showMoney,
    });
    EventMgr.addEvent(this.parts.list_hero, "scroll", this.onScroll, this);
  }

  override initData(): void {
    this.pages.ctr_job.selectSilently(SerVantType.All);
    this.showHeroes();
    this.parts.list_hero.scrollToItem(0);
    this.lines.forEach((line, i) => {
      line.deal(i);
    });
    this.showMoney();
    MainUtils.closeMainPendant();
  }

  override onDispose(): void {
    this.parts.list_hero.count = 0;
  }

  /** For the guide: a card of the first row, even if the player has scrolled that away. */
  getHeroItemByIndex(index: number): KitPart | null {
    this.parts.list_hero.scrollToItem(0);
    return this.lines[0]?.parts.list.rowAt(index) ?? null;
  }

  /** The rows of heroes in view. */
  private get lines(): HeroLineItem[] {
    return this.parts.list_hero.rowsInView.filter((row) => row instanceof HeroLineItem);
  }

  /** The pages of `ctr_job` stand in the order of `SerVantType`. */
  private onJob(): void {
    this.showHeroes();
    this.parts.list_hero.scrollToItem(0);
  }

  private showHeroes(): void {
    const job = this.pages.ctr_job.selectedIndex;
    const owned = ServantUtil.ActServantList(job);
    this.rows = heroRows(owned, ServantUtil.noActList(job), App.roleData.lvl);
    this.parts.txt_count.text = `英雄數量：[color=${MARKED}]${owned.length}[/color]`;
    this.parts.list_hero.show(this.rows, (row, heroes) => {
      if (row instanceof HeroLineItem) row.itemData = heroes;
    });
    this.showPower();
  }

  /** Shows the power of all heroes, whichever are listed. */
  private showPower(): void {
    const power = EuiUtils.overLength(ServantUtil.AllServantMoney);
    this.parts.txt_power.text = `英雄總战力：[color=${MARKED}]${power}[/color]`;
  }

  private showMoney(): void {
    const { silver, knowledge } = App.roleData;
    this.parts.txt_silver.text = EuiUtils.overLength(silver);
    this.parts.txt_knowledge.text = EuiUtils.overLength(knowledge);
  }

  private onItems(): void {
    App.ViewMgr.openPanel("ServantUseItemPanel");
    LimitTimeGBUtil.Ctrl.CS_CheckCreatHeroLimit(HeroNeed.items);
  }

  private onScroll(): void {
    this.sendNotification("UPDATE_GUIDE_POS_ROLL");
  }

  private toEstate(): void {
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.STORE);
  }
}
