import { App } from "../../core/App";
import { getJobName } from "../../core/eui/names";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CBeauty, CChapterBasic, CChapterEvent, CGuest, CInspire } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { ServantUtil } from "../heroes/ServantUtil";
import { appointed, Demand, entriesOf, starsOf } from "./appointing";
import { costValue, earnValue, mostEvents, tradeCost, wastage } from "./chapterRules";
import { nextStep, type Situation, type Step } from "./nextStep";
import { PassConst, PassEventType } from "./PassConst";
import type { Appointee, PendingEvent } from "./PassModel";

declare module "../../core/App" {
  interface SharedObjects {
    PassUtil: typeof PassUtil;
  }
}

const eventPanels = {
  [PassEventType.event_pt]: "PassEvnetNormalPanel",
  [PassEventType.event_option]: "PassEvnetOptionPanel",
  [PassEventType.event_appoint]: "PassEvnetAppointPanel",
} as const;

/** What other features ask of the chapters. */
export class PassUtil extends featureFace(CtrlConst.PassCtrl) {
  static get PassCtrl() {
    return PassUtil.Ctrl;
  }
  static get PassModel() {
    return PassUtil.Model;
  }

  static judgeIsPass(chapterId: number): boolean {
    return PassUtil.Model.judgeIsPass(chapterId);
  }

  static readonly costValue = costValue;
  static readonly earnValue = earnValue;

  static get EventMaxCount(): number {
    return mostEvents(App.roleData.lvl);
  }

  /** The part of a trade's silver that is really paid, before the carriage saves some. */
  static get wastage(): number {
    const { passInfo } = PassUtil.Model;
    return passInfo ? wastage(passInfo, ServantUtil.AllServantMoney) : PassConst.WastageMaxPer;
  }
  /** Silver for the next trade. */
  static get tradeCost(): number {
    const { passInfo } = PassUtil.Model;
    return passInfo ? tradeCost(passInfo, ServantUtil.AllServantMoney, passInfo.imageId) : 0;
  }

  static heroIsAllDie(): boolean {
    return !PassUtil.Model.guestBattleAry.some(({ remainbattle }) => remainbattle > 0);
  }

  static trafficIsOpen(carriageId: number): boolean {
    return !!PassUtil.Model.passInfo?.unlockImageArrage.includes(carriageId);
  }

  static get nextStep(): Step {
    return nextStep(PassUtil.situation);
  }

  private static get situation(): Situation {
    const { passInfo, enemyPoints, eventAry, guestBattleAry } = PassUtil.Model;
    const row = CInspire.take(PassConst.InspireType_1);
    return {
      section: passInfo?.sectionId ?? 1,
      enemyPoints,
      events: eventAry.length,
      mostEvents: PassUtil.EventMaxCount,
      silver: BagUtils.getCountById(BagConsts.Sliver_Coin),
      cost: PassUtil.tradeCost,
      heroes: guestBattleAry,
      inspire: {
        isOpen: App.SysOpenMgr.checkIsOpen(EsystemType.Inspire).val,
        used: passInfo?.itemNumberOfCuts ?? 0,
        most: row?.inspire_times ?? 0,
        items: BagUtils.getCountById(row?.cost_type ?? 0),
        price: PassUtil.inspirePrice,
        budget: PassUtil.Model.getSpireData()[0] ?? 0,
      },
    };
  }

  /** Items for one inspire; 0 where there are no inspires. */
  static get inspirePrice(): number {
    return PassUtil.chapter?.item_cost ?? 0;
  }
  static get chapter(): Readonly<CChapterBasic> | null {
    return CChapterBasic.take(PassUtil.Model.passInfo?.chapterId ?? 0);
  }

  // --- events ---

  static eventRow({ id }: PendingEvent): Readonly<CChapterEvent> | null {
    return CChapterEvent.take(id);
  }

  static openEventPanel(event: PendingEvent, isPlayMove = false): void {
    const type = PassUtil.eventRow(event)?.type as keyof typeof eventPanels | undefined;
    if (!type) return;
    if (isPlayMove) App.ViewMgr.bringPanel(eventPanels[type], [event, isPlayMove]);
    else App.ViewMgr.openPanel(eventPanels[type], [event, isPlayMove]);
  }

  static appointEventDes(eventId: number): string {
    const entries = entriesOf(eventId);
    if (!entries.length) return "";
    const texts = entries.map(([kind, id, count]) => {
      if (kind === Demand.hero) return CGuest.take(id)?.guestName;
      if (kind === Demand.confidant) return CBeauty.take(id)?.beautyName;
      return `${count}名${getJobName(id)}${kind === Demand.heroes ? "英雄" : "貴族"}`;
    });
    return `委任${texts.join("、")}`;
  }
  static appointEventServantValue(eventId: number): number {
    return appointed(eventId).heroes;
  }
  static appointEventBosomValue(eventId: number): number {
    return appointed(eventId).confidants;
  }
  static appointEventValue(eventId: number): number {
    const { heroes, confidants } = appointed(eventId);
    return heroes + confidants;
  }
  static appointStar(eventId: number, chosen: readonly Appointee[]): number {
    return starsOf(eventId, chosen);
  }

  /** Where the button for events is on the stage. */
  static getMainViewEventBtnPos(): { x: number; y: number } {
    const view = App.ViewMgr.getView("PassMainView");
    const button = view?.isShowing ? view.parts.btn_event : null;
    return button ? button.toStage(button.width / 2, button.height / 2) : { x: 77, y: 286 };
  }
}

App.PassUtil = PassUtil;
