import { rowsBy } from "../../data/rows";
import { CSenateAchievement } from "../../data/tables";

/** How far the fame of a senator reaches. */
export enum AchievementType {
  CITY = 1,
  PROVINCE,
  COUNTRY,
  STATE,
  WORLD,
}

export const achievementTypeName: Readonly<Record<number, string>> = {
  [AchievementType.CITY]: "罗马元老",
  [AchievementType.PROVINCE]: "帝国元老",
  [AchievementType.COUNTRY]: "世纪元老",
  [AchievementType.STATE]: "全球元老",
  [AchievementType.WORLD]: "宇宙元老",
};

type Row = Readonly<CSenateAchievement>;

/** A tier with what the player has reached in it. */
export class SenateAchievementVo {
  getNum = 0;
  receivedIds: readonly number[] = [];

  constructor(
    readonly subType: number,
    readonly static_vos: readonly Row[],
  ) {}

  isReceived(row: Row): boolean {
    return this.receivedIds.includes(row.id);
  }

  canGet(row: Row): boolean {
    return this.getNum >= row.condition && !this.isReceived(row);
  }
}

const rowsOfTier = rowsBy(CSenateAchievement, ({ type }) => type);

/** The tiers that the table knows, nothing reached yet. */
export const newTiers = (): Map<number, SenateAchievementVo> =>
  new Map(
    Object.keys(achievementTypeName)
      .map((tier) => new SenateAchievementVo(Number(tier), rowsOfTier(Number(tier))))
      .filter(({ static_vos }) => static_vos.length)
      .map((vo) => [vo.subType, vo]),
  );
