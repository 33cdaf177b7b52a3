import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { isAwaited } from "../../net/send";
import type { Component } from "../../platform/kit/Component";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { EsystemType } from "../../ui/open/EsystemType";
import { IncomeClock } from "../prison/IncomeClock";
import { PrisonConsts } from "../prison/PrisonConsts";
import { PrisonReq } from "../prison/PrisonReq";
import { PrisonUtils } from "../prison/PrisonUtils";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { BusinessConsts, BusinessWarBattleType } from "./BusinessConsts";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";

const MUSIC = "bgm-lueduo";
const { BusinessWar } = EsystemType;
const { REDMODUEL_2, REDMODUEL_3, REDMODUEL_4, REDMODUEL_5, SHOP } = BusinessConsts;
const { FACTORY_TYPE1 } = PrisonConsts;
/**
 * The answers to these requests also tell how rested the heroes are, so the player can't go out before they come.
 * If the server refuses, the next panel asks.
 */
const comesWithHeroes = ["CSComBattle", "CSComMatch", "CSOtherFight", "CSWantedSendGuest"] as const;

/** The terrace from which the player goes to war, with what his gold washers have gathered. */
export class BusinessWarMainView extends BaseView.of("BusinessWar/Main") {
  static override readonly FuncId = EsystemType.BusinessWar;

  private fighters: readonly PersonFigure[];
  private clock: IncomeClock;

  private get washers() {
    return this.parts.comp_income.parts;
  }
  private get scene() {
    return this.parts.frame.parts.comp_scene.parts;
  }

  private get places(): readonly Component[] {
    const { comp_hero0, comp_hero1, comp_hero2 } = this.scene;
    return [comp_hero0, comp_hero1, comp_hero2];
  }

  override initSkin(): void {
    this.fighters = this.places.map((place) => new PersonFigure(place, "fit"));
    this.clock = new IncomeClock(this.washers.btn_step, this.washers.txt_sui, (isFull) => this.shine(isFull));
    const { btn_fightRecord, btn_tongJi, btn_changge } = this.parts;
    hangBadge(btn_fightRecord, newsAt(BusinessWar, REDMODUEL_2, REDMODUEL_5));
    hangBadge(btn_tongJi, newsAt(BusinessWar, REDMODUEL_3));
    hangBadge(this.washers.btn_TAX, newsAt(BusinessWar, REDMODUEL_4));
    hangBadge(btn_changge, newsAt(BusinessWar, SHOP));
  }

  override addEvent(): void {
    this.onTaps({
      btn_fight: this.goOut,
      btn_speedUp: this.onQuick,
      btn_fightRecord: () => App.ViewMgr.openPanel("BusinessWarReport"),
      btn_tongJi: () => App.ViewMgr.openPanel("BusinessWarWantedView"),
      btn_taxOffice: () => App.ViewMgr.openPanel("BusinessWarTaxView"),
      btn_rank: () => App.ViewMgr.openPanel("RankComDialog", [RankTypeEnum.rank_BusyBattle]),
      btn_changge: () => App.ViewMgr.openPanel("ShopExchagenView", [ShopTypeEnum.SHOP_GUILDWAR]),
    });
    this.washers.btn_TAX.on("tap", this.visitWashers, this);
    this.washers.btn_step.on("tap", () => PrisonReq.reqCSreceiveProduct(FACTORY_TYPE1), this);
    this.onNotices({ PRISON_BUILD_UPDATE: this.showIncome, UPDATE_PRODUCTGET_INFO: this.showIncome });
  }

  override initData(): void {
    App.SoundMgr.playBg(MUSIC, this.clsName);
    this.showFighters();
    this.showIncome();
  }

  override askServer(): void {
    PrisonReq.reqCSgetFactoryInfo();
    // The answer about the heroes may have been lost with the connection.
    if (!BusinessWarData.menKeData) BusinessUtil.Ctrl.CS_ComBattle(BusinessWarBattleType.type1);
  }

  override onDispose(): void {
    this.clock.stop();
  }

  /** The strongest hero stands in front. */
  private showFighters(): void {
    const best = App.ServantUtil.ActServantList().sort((a, b) => b.makeMoney - a.makeMoney);
    for (const [i, place] of this.places.entries()) {
      place.visible = !!best[i];
      this.fighters[i]?.show(best[i] ? heroLook(best[i].ID) : null);
    }
  }

  private showIncome(): void {
    const { comp_income } = this.parts;
    comp_income.visible = !!PrisonUtils.Model.factoryBuildData.get(FACTORY_TYPE1)?.sData;
    if (comp_income.visible) this.clock.start(FACTORY_TYPE1);
    else this.clock.stop();
  }

  private shine(isFull: boolean): void {
    this.parts.comp_income.getTransition("t0")?.playWhile(isFull);
  }

  private visitWashers(): void {
    const factory = PrisonUtils.Model.factoryBuildData.get(FACTORY_TYPE1);
    App.ViewMgr.openPanel("PrisonFactorySandView", [factory]);
  }

  private onQuick(): void {
    const { btn_speedUp } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUSINESSWAR_FIGHT, true).val) btn_speedUp.selected = false;
  }

  private goOut(): void {
    if (!BusinessWarData.menKeData && comesWithHeroes.some((name) => isAwaited(name))) return;
    this.scene.comp_drum.getTransition("beat")?.play();
    if (this.parts.btn_speedUp.selected) App.ViewMgr.openPanel("BusinessWarQuickBattle");
    else App.ViewMgr.openPanel("BusinessWarAppoint");
  }
}
