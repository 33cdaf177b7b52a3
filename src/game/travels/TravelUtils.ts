import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { numbersIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeautyGet, type CTravel, CTravelEvent } from "../../data/tables";
import type { proto } from "../../net/proto";
import { ETravelKonwType } from "./TravelConts";

declare module "../../core/App" {
  interface SharedObjects {
    TravelUtils: typeof TravelUtils;
  }
}

const NEVER = -1;

export class TravelUtils extends featureFace(CtrlConst.TravelCtrl) {
  static readonly getTravelModel = () => TravelUtils.Model;

  /** The dialogue with which an event begins; 0 for none. */
  static getStoryGroupId(eventId: number): number {
    return CTravelEvent.take(eventId)?.story_1 ?? 0;
  }

  // --- confidants ---

  /** When the player met a confidant on a journey; -1 for never. */
  static getKnowTime(cId: number): number {
    const time = TravelUtils.Model.confidantDate.get(cId)?.get_to_know_time ?? 0;
    return time > 0 ? time : NEVER;
  }
  static getProgress(cId: number): number {
    return TravelUtils.Model.progressConfidant.get(cId)?.progress ?? 0;
  }
  /** The influence of an acquaintance, else how near the player is to meeting them. */
  static getYxlOrHgd(cId: number): number {
    return TravelUtils.Model.confidantDate.get(cId)?.data ?? TravelUtils.getProgress(cId);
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
    return TravelUtils.Model.sjList;
  }
}

App.TravelUtils = TravelUtils;
