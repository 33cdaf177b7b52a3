/** What `SCReward` tells of, by its `type`. */
export enum EAwardType {
  ITEM = 1,
  /** Staff for buildings. */
  BUSINESS = 2,
  HERO = 4,
  TASK = 6,
  /** Confidants. */
  ZHIJI = 7,
}
