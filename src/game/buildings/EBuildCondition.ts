/** What opens a kind of building (`CBuildingBasic.condition`) or activates one (`CBuildingGrade.up_conditions`). */
export enum EBuildCondition {
  /** A place in the chapters is passed: [chapter, section]. */
  CONDITION_1 = 105,
  /** The role has a level. */
  CONDITION_2 = 113,
  /** A main task is done. */
  CONDITION_3 = 219,
}
