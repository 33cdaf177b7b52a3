import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CPupilQuality } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { BagData } from "../../ui/items/BagData";
import { createDto } from "../../ui/items/records";
import type { MarryVo } from "./MarryVo";

declare module "../../core/App" {
  interface SharedObjects {
    MarryUtils: typeof MarryUtils;
  }
}

/** The tabs of the hall. */
export enum EpupilMarryStatus {
  UNMARRY,
  MARRY,
  SINGLE,
}

export enum MarrySort {
  power = 1,
  time,
}

/** The ids of the books, by profession from 1 to 5. */
const books = [0, 4001, 4002, 4003, 4004, 4005];

const byMost =
  <Entry>(value: (entry: Entry) => number) =>
  (a: Entry, b: Entry) =>
    value(b) - value(a);

export class MarryUtils extends featureFace(CtrlConst.MarryCtrl) {
  static readonly sortMarryMoney = byMost<proto.pupilMarriage>(({ fig }) => fig);
  static readonly sortMarryTime = byMost<proto.pupilMarriage>(({ p1 }) => p1?.time ?? 0);
  static readonly sortSinleMoney = byMost<MarryVo>(({ pupil }) => pupil.moneySpeed);
  static readonly sortSinleTime = byMost<MarryVo>(({ pupil }) => pupil.time);

  static readonly getMarryModel = () => MarryUtils.Model;

  static getPupilList(
    status: EpupilMarryStatus,
    sortType: MarrySort = MarrySort.power,
  ): readonly (MarryVo | proto.pupilMarriage)[] {
    if (status === EpupilMarryStatus.MARRY) return MarryUtils.getMarryList(sortType);
    return status === EpupilMarryStatus.SINGLE
      ? MarryUtils.getSingleMarryList(sortType)
      : MarryUtils.getUnMarryList();
  }

  static getUnMarryList(): readonly MarryVo[] {
    return MarryUtils.Model.unMarryList;
  }

  /** Sorts the model's own list, so that equals keep their order. */
  static getMarryList(sortType: MarrySort): readonly proto.pupilMarriage[] {
    const order = sortType === MarrySort.time ? MarryUtils.sortMarryTime : MarryUtils.sortMarryMoney;
    return MarryUtils.Model.marryList.sort(order);
  }
  static getSingleMarryList(sortType: MarrySort): readonly MarryVo[] {
    const order = sortType === MarrySort.time ? MarryUtils.sortSinleTime : MarryUtils.sortSinleMoney;
    return MarryUtils.Model.singleList.sort(order);
  }

  static getMyLocaList(): readonly MarryVo[] {
    return MarryUtils.Model.myServiceList;
  }
  static getAllList(): readonly MarryVo[] {
    return MarryUtils.Model.allServiceList;
  }
  /** The player's children of one sex who are free to answer a proposal. */
  static getUnMarryListBySex(sex: number): MarryVo[] {
    return MarryUtils.getUnMarryList().filter(({ pupil }) => pupil.sex === sex && pupil.state === 0);
  }
  static getOpenCloseStatus(): number {
    return MarryUtils.Model.openStatus;
  }

  /** The books that a grown descendant brings into a marriage. */
  static getBook(job: number, quality: number): BagData {
    return createDto(books[job] ?? 0, 0, CPupilQuality.take(quality)?.book ?? 0);
  }

  static getPupilNum(): number {
    return MarryUtils.Model.totalPupilNum;
  }
  static getPupilMoney(): number {
    const { unMarryList, singleList, marryList } = MarryUtils.Model;
    const alone = [...unMarryList, ...singleList].reduce((sum, { pupil }) => sum + pupil.moneySpeed, 0);
    return marryList.reduce((sum, { fig }) => sum + fig, alone);
  }
  /** The number of grown children without those who stay single. */
  static getMarryPupilNum(): number {
    const { unMarryList, marryList } = MarryUtils.Model;
    return unMarryList.length + marryList.length;
  }
}

App.MarryUtils = MarryUtils;
