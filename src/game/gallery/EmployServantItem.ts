import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { Log } from "../../core/Log";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn } from "../../data/lists";
import { CGuest } from "../../data/tables";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { SerVantJobName } from "../heroes/SerVantType";
import { ServantUtil } from "../heroes/ServantUtil";
import { EmployUtil } from "./EmployUtil";
import type { Entry } from "./entries";
import { recruit } from "./recruit";

/** A guest with their price. */
export class EmployServantItem extends BaseItemView.of("Employ/EmployServantItem") {
  itemData: Entry | null = null;
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_hero, "fit");
    this.figure.onCome = () => this.greet();
  }

  override addEvent(): void {
    EventMgr.addClick(this.parts.comp_tap, this.introduce, this);
    EventMgr.addClick(this.parts.btn_employ, this.recruit, this);
  }

  dataChanged(): void {
    const { itemData: entry, parts } = this;
    const hero = CGuest.take(entry?.content);
    if (!entry || !hero) {
      Log.error(`CEmploy ${entry?.id}: no hero ${entry?.content}`);
      return;
    }
    this.figure.show(heroLook(hero.id));
    parts.txt_job.text = `职业:${SerVantJobName[hero.job]}`;
    parts.txt_talent.text = `资质:${hero.intelligence}`;
    parts.loader_job.url = `ui://UILibNew/GYZY_ZC_${hero.job}`;
    parts.btn_employ.parts.cost.setBagResInfo(...pairIn(entry.show));
    // Only the hero counts: a confidant who comes along may arrive later, and nobody is to pay for that twice.
    this.pages.c1.selectedPage = ServantUtil.servantIsAct(hero.id) ? "owned" : "open";
    this.redPointUpdate();
  }

  redPointUpdate(): void {
    const { btn_employ } = this.parts;
    EuiUtils.showRedPoint(btn_employ, !!EmployUtil.Model.getOneRedPoint(this.itemData?.id ?? 0));
  }

  greet(): void {
    this.figure.act("wave");
  }

  private introduce(event: TouchEvent): void {
    event.stop();
    if (this.itemData) App.ViewMgr.openPanel("EmployHeroIntroPanel", [this.itemData.id]);
  }

  private recruit(event: TouchEvent): void {
    event.stop();
    if (this.itemData) recruit(this.itemData, this.parts.btn_employ.parts.cost);
  }
}
