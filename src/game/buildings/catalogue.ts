// What the tables tell of buildings and crops.
import { numbersIn } from "../../data/lists";
import { rowsBy, rowsOf } from "../../data/rows";
import { settings } from "../../data/settings";
import { CBuildingBasic, CBuildingGrade, CCrops } from "../../data/tables";
import { EsystemCondition } from "../../ui/open/EsystemCondition";
import { EsystemType } from "../../ui/open/EsystemType";
import { BuildConts } from "./BuildConts";
import { EBuildType } from "./EBuildType";

export type Kind = Readonly<CBuildingBasic>;
export type Grade = Readonly<CBuildingGrade>;

const PRISON = 103;

const gradesOf = rowsBy<Grade, number>(CBuildingGrade, ({ build_id }) => build_id);
const gradesWithModel = rowsBy<Grade, string>(CBuildingGrade, ({ build_model }) => build_model);
const stagesOf = rowsBy<Readonly<CCrops>, number>(CCrops, ({ item_id }) => item_id);

// --- kinds ---

export const isBusiness = ({ type }: Kind): boolean => type >= EBuildType.SHI && type <= EBuildType.XIA;

/** Whether a kind is a business that the player builds. */
export const isBuiltBusiness = (kind: Kind | null): kind is Kind =>
  !!kind && kind.built === BuildConts.CANBUILD && isBusiness(kind);

export function getDecorateList(): Kind[] {
  return rowsOf(CBuildingBasic).filter(({ type }) => type === EBuildType.DECORATE);
}

/** The building that leads to a feature. */
export function findBuildBySystemId(sysId: number): Kind | null {
  if (sysId === EsystemType.PRISON) return CBuildingBasic.take(PRISON);
  const entrances = rowsOf(CBuildingBasic).filter(({ type }) => type === EBuildType.ENTER);
  return entrances.find((kind) => kind.sys_id === sysId) ?? null;
}

// --- grades ---

export function getBuildGradeInfo(kind: number, level: number): Grade | null {
  return gradesOf(kind).find((row) => row.level === level) ?? null;
}

/** The grade that has this model. Where several levels look alike, the last of them counts. */
export function getGradeInfoByModel(model: string): Grade | null {
  return gradesWithModel(model).at(-1) ?? null;
}

export function getCurrentGrade(kind: number, level: number): number {
  return getBuildGradeInfo(kind, level)?.attr_level ?? 0;
}

/** The level that the player needs before a building can rise from this grade; 0 if it doesn't depend on that. */
export function ownerLevelFor({ up_conditions, parameter }: Grade): number {
  return up_conditions === EsystemCondition.CONDITION_1 ? (numbersIn(parameter)[0] ?? 0) : 0;
}

// --- crops ---

export function getFarmModel(itemId: number, stage = 1): Readonly<CCrops> | null {
  return stagesOf(itemId).find((row) => row.stage === stage) ?? null;
}

/** The stage in which a crop is. `CCrops.time` is the part of the whole time, in percent, at which a stage ends. */
export function getFarmStep(itemId: number, secondsLeft: number, totalSeconds: number): number {
  const rows = stagesOf(itemId);
  const elapsed = totalSeconds - secondsLeft;
  const toCome = rows.filter(({ time }) => (totalSeconds * time) / 100 > elapsed);
  if (toCome.length) return Math.min(...toCome.map(({ stage }) => stage));
  return Math.max(1, ...rows.map(({ stage }) => stage));
}

// --- formulas ---

/** The silver that `count` more workers cost a kind that has `workers`. */
export function getNeedMoney(kind: number, workers: number, count = 1): number {
  const recruit = CBuildingBasic.take(kind)?.recruit ?? 0;
  let sum = 0;
  for (let w = workers; w < workers + count; w++) {
    sum += Math.floor((recruit / 100) * Math.sqrt(Math.ceil(w / 100)) * w ** 2.4 + w + recruit);
  }
  return sum;
}

export function getMoneySpeed(a: number, b: number, c: number, d: number): number {
  return (a * b + c) * d;
}

/** Seconds after which profits can be sold; without `first`, seconds after which they stop growing. */
export function getMinMaxTime(first = true): number {
  const [min = 0, max = 0] = settings.tradeSeconds;
  return first ? min : max;
}
