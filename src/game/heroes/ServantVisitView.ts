import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import type { NoticeBodies } from "../../core/notice/AppConst";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import { EsystemType } from "../../ui/open/EsystemType";
import { HeroLineItem } from "./HeroLineItem";
import { strongestFirst } from "./heroRows";
import { SerVantType } from "./SerVantType";
import type { ServantData } from "./ServantData";
import { ServantItem } from "./ServantItem";
import { ServantUtil } from "./ServantUtil";

/** The heroes of another player. */
export class ServantVisitView extends BaseView.of("Servant/MainVisit") {
  static override readonly FuncId = EsystemType.Servant;
  static override sample = () => ["900001"];

  override readonly asksAnew = true;
  override extraParams: [roleId: string];
  private heroes: readonly ServantData[] = [];
  private rows: readonly ServantData[][] = [];

  override addEvent(): void {
    this.onTaps({ btn_back: this.toEstate });
    this.onPages({ ctr_job: this.onJob });
    this.drawnOn("Servant_Visit_List", "Servant_Money_Update");
    this.onNotices({ Servant_Visit_List: this.onList });
  }

  override initData(): void {
    ServantUtil.Model.isVisitMode = true;
    this.heroes = this.rows = [];
    this.pages.ctr_job.selectSilently(SerVantType.All);
  }

  override askServer(): void {
    ServantUtil.Ctrl.reqCS_DgList(this.extraParams[0]);
  }

  override onDispose(): void {
    ServantUtil.Model.isVisitMode = false;
    this.heroes = [];
    this.parts.list_hero.count = 0;
  }

  /** A late answer may hold the heroes of somebody visited before. */
  private onList({ roleId, heroes }: NoticeBodies["Servant_Visit_List"]): void {
    if (roleId === this.extraParams[0]) this.heroes = heroes;
  }

  draw(): void {
    const isFirst = !this.rows.length;
    this.showHeroes();
    if (!isFirst) return;
    for (const [i, line] of this.parts.list_hero.rowsInView.entries())
      if (line instanceof HeroLineItem) line.deal(i);
  }

  /** The pages of `ctr_job` stand in the order of `SerVantType`. */
  private onJob(): void {
    this.showHeroes();
    this.parts.list_hero.scrollToItem(0);
  }

  private showHeroes(): void {
    const job = this.pages.ctr_job.selectedIndex;
    const listed = this.heroes.filter(({ Type }) => job === SerVantType.All || Type === job);
    this.rows = strongestFirst(listed);
    this.parts.txt_count.text = `英雄數量：${listed.length}`;
    this.parts.list_hero.show(this.rows, (row, heroes) => {
      row.itemData = heroes;
      EventMgr.addEvent(row.parts.list, "itemClick", this.onHero, this);
    });
    this.showPower();
  }

  /** Shows the power of all heroes, whichever are listed. */
  private showPower(): void {
    const power = this.heroes.reduce((sum, { makeMoney }) => sum + makeMoney, 0);
    this.parts.txt_power.text = `英雄總战力：${EuiUtils.overLength(power)}`;
  }

  private onHero({ row }: ItemClick): void {
    if (row instanceof ServantItem && row.hero?.isAct)
      App.ViewMgr.openPanel("ServantVisitDetailView", [row.hero, this.extraParams[0]]);
  }

  private toEstate(): void {
    this.sendNotification("OTHER_VISTVIEW_CLOSE");
  }
}
