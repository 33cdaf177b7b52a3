export const MoveHouseConst = {
  /** No floor above it is listed. */
  MAX_FLOOL: 50,
  /** So long a fight can be seen again. */
  MAX_SECOND: 259_200,
  /** Players contend for the houses above it. */
  MAX_HOUSEID: 100,
  /** Places of badges: reports, shop and buying; those of the great houses are their ids. */
  REDTYPE1: 1,
  REDTYPE2: 2,
  REDTYPE6: 4,
} as const;

type Spots = Readonly<Record<number, readonly [x: number, y: number]>>;

/** Where the swords hang over each house, in the painting of the harbour. */
export const yiruzhuTagPostion: Spots = {
  1: [558, 2812],
  2: [154, 2343],
  3: [579, 2166],
  101: [209, 1725],
  102: [437, 1234],
  103: [400, 708],
};

/** Where the player's ship lies. */
export const shipPostion: Spots = {
  1: [318, 2847],
  2: [389, 2530],
  3: [563, 2393],
  101: [366, 1839],
  102: [478, 1459],
  103: [312, 889],
};

/** What the list of floors shows. */
export enum FloorsOf {
  /** One house from its first floor on, or whoever holds one that players contend for. */
  house,
  /** Those that the player may buy, with the own one at the bottom. */
  offers,
}
