import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { numbersIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeautyGet, type CTravel, CTravelEvent } from "../../data/tables";
import type { proto } from "../../net/proto";
import { ETravelKonwType } from "./TravelConts";
import type { TravelCtrl } from "./TravelCtrl";
import type { TravelModel } from "./TravelModel";

declare module "../../core/App" {
  interface SharedObjects {
    TravelUtils: typeof TravelUtils;
  }
}

const NEVER = -1;

export class TravelUtils {
  static get ctrl(): TravelCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.TravelCtrl);
  }
  static getTravelModel(): TravelModel {
    return TravelUtils.ctrl.model;
  }

  /** The dialogue with which an event begins; 0 for none. */
  static getStoryGroupId(eventId: number): number {
    return CTravelEvent.take(eventId)?.story_1 ?? 0;
  }

  // --- confidants ---

  /** When the player met a confidant on a journey; -1 for never. */
  static getKnowTime(cId: number): number {
    const time = TravelUtils.getTravelModel().confidantDate.get(cId)?.get_to_know_time ?? 0;
    return time > 0 ? time : NEVER;
  }
  static getProgress(cId: number): number {
    return TravelUtils.getTravelModel().progressConfidant.get(cId)?.progress ?? 0;
  }
  /** The influence of an acquaintance, else how near the player is to meeting them. */
  static getYxlOrHgd(cId: number): number {
    return TravelUtils.getTravelModel().confidantDate.get(cId)?.data ?? TravelUtils.getProgress(cId);
  }
  /** Points that it takes to meet somebody on the way; undefined for people who are met elsewhere. */
  static pointsToMeet(cId: number): number | undefined {
    const row = CBeautyGet.take(cId);
    return row && row.condition in ETravelKonwType ? numbersIn(row.param)[0] : undefined;
  }

  /** The people who can be met at a place; the latest acquaintance first. */
  static getZhijiList(spot: Readonly<CTravel> | null): number[] {
    return [...numbersIn(spot?.Get_id)].sort(TravelUtils.sortZHIJI);
  }
  static getPSXFList(): number[] {
    return rowsOf(CBeautyGet)
      .filter(({ condition }) => condition === ETravelKonwType.CONDTION_TYPE)
      .map(({ id }) => id)
      .sort(TravelUtils.sortZHIJI);
  }
  static sortZHIJI(a: number, b: number): number {
    return TravelUtils.getKnowTime(b) - TravelUtils.getKnowTime(a);
  }

  // --- allied families ---

  static getSjList(): readonly proto.FriendStruct[] {
    return TravelUtils.getTravelModel().sjList;
  }
}

App.TravelUtils = TravelUtils;
