import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { numbersIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CPupilQuality, CTeach } from "../../data/tables";
import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { EPupilTeachType } from "./PupilConst";
import type { PupilVo } from "./PupilVo";
import { getPupilHead, getRealShow, getTwinsHead } from "./pupilHeads";

declare module "../../core/App" {
  interface SharedObjects {
    PupilUtils: typeof PupilUtils;
  }
}

/** The column of `CTeach` that tells whether a school is open, and its name on a child's card. */
const schools = {
  [EPupilTeachType.LOWEST]: ["lowest", "自學"],
  [EPupilTeachType.LOWER]: ["lower", "私塾"],
  [EPupilTeachType.MIDDLE]: ["middle", "府學"],
  [EPupilTeachType.HIGER]: ["higer", "名師"],
  [EPupilTeachType.HIGHTEST]: ["hightest", "太學"],
} as const;

const NONE = -1;

export class PupilUtils extends featureFace(CtrlConst.PupilCtrl) {
  static readonly getPupilHead = getPupilHead;
  static readonly getTwinsHead = getTwinsHead;
  static readonly getRealShow = getRealShow;

  static readonly getPupilModel = () => PupilUtils.Model;

  static getPupilVo(index: number): PupilVo | undefined {
    return PupilUtils.Model.pupilSoltData.get(index);
  }

  static getPupilList(): PupilVo[] {
    return [...PupilUtils.Model.pupilSoltData.values()];
  }

  /** Whether there is no room for another child. */
  static checkIsFullSolt(): boolean {
    return !PupilUtils.Model.hasRoom;
  }

  // --- schools ---

  /** The schools that the player's grade offers, three at most. */
  static getTeachType(): readonly number[] {
    return numbersIn(CTeach.take(App.roleData.lvl)?.type);
  }

  static isOpenAt(row: Readonly<CTeach> | null, school: number): boolean {
    const column = schools[school as EPupilTeachType]?.[0];
    return !!row && !!column && row[column] >= 0;
  }

  /** The first grade that opens a school; -1 for the family's, which is always open. */
  static getOpenMinLv(school: number): number {
    const column = schools[school as EPupilTeachType]?.[0];
    if (!column || column === "lowest") return NONE;
    return rowsOf(CTeach).find((row) => row[column] > 0)?.id ?? NONE;
  }

  static getTeachName(school: number): string {
    return schools[school as EPupilTeachType]?.[1] ?? "";
  }

  static getQualityName(quality: number): string {
    return CPupilQuality.take(quality)?.quaDec ?? "";
  }
}

App.PupilUtils = PupilUtils;

tellNews(EsystemType.PUPIL, {
  test: () => PupilUtils.getPupilList().some((seat) => seat.hasNews(App.roleData.createDay)),
  changedBy: ["PUPIL_LIST_UPDATE", "PUPIL_DATA_UPDATE"],
});
