/** What a line of the award popup stands for. */
export enum AwardKind {
  item = 1,
  confidant,
  reputation,
  hero,
}

export interface AwardRecord {
  type: number;
  baseId: number;
  count: number;
  /** The confidant or hero. */
  cId: number;
}
