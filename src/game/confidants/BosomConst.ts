import { SerVantType } from "../heroes/SerVantType";

export const GiftKind = { influence: 0, honour: 1 } as const;

export const BosomConst = {
  /** Stands for the fate points of one confidant, which are in no bag. */
  LovePointItemId: 1005,
  /** Restores the spirit for talks. */
  VigorItemId: 2008,
  SkillUpItemId: 2009,
  PlayLakeItemId: 2010,
  /** Presents: the item, what it raises, and by how much. */
  ItemIdAry: [
    [2003, GiftKind.influence, 1],
    [2004, GiftKind.influence, 2],
    [2005, GiftKind.influence, 5],
    [2006, GiftKind.honour, 1],
    [2007, GiftKind.honour, 2],
  ],
} as const;

/** Confidants have the same callings as heroes. */
export const BosomType = SerVantType;
export type BosomType = SerVantType;
