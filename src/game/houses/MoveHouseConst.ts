export const MoveHouseConst = {
  /** The highest floor that is listed. */
  MAX_FLOOL: 50,
  /** How long a fight can be replayed, in seconds. */
  MAX_SECOND: 259_200,
  /** Houses with a higher id are those that players contend for. */
  MAX_HOUSEID: 100,
  /** Places of badges: reports, shop and buying. The badge of a contested house has the house's id as its place. */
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

/** Where the player's ship lies, by the house where the player lives. */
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
  /** The floors of one house, from the first on; of a house that players contend for, only those that are held. */
  house,
  /** The floors that the player may buy, with the player's own at the bottom. */
  offers,
}
