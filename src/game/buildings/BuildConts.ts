export const BuildConts = {
  // Ids of `CBuildingBasic`.
  SHOP_ID1: 1,
  SHOP_ID2: 2,
  SHOP_ID3: 3,
  farmland1: 2001,
  BANK_ID: 100,
  CASTLE_ID: 101,
  /** On the cards of the build tool, this stands for a road in place of a building's id. */
  ROAD_ID: -10000,

  /** `CBuildingBasic.built` of what the player builds. */
  CANBUILD: 1,
  /** Seconds of income that a business shows at once. */
  SHOW_AUTOTIME: 3,

  /** Kinds of things that buildings make: goods beside them, and crops on a field. */
  PRODUCTTYPE1: 1,
  PRODUCTTYPE2: 2,

  /** `data` of buttons over the map: a touch that begins there isn't one of the map. */
  BUILDBTN: "buildBtn",
  /** Milliseconds in which two buildings slide together. */
  MERGE_TIME: 300,

  /** Sides of a footprint, in tiles. */
  GRIDW_1: 1,
  GRIDW_2: 2,
  GRIDW_3: 3,
  GRIDW_4: 4,

  /** The picture of the tiles that a carried building would help; `BUFF_OUT` isn't used. */
  BUFF_IN: "buff_in",
  BUFF_OUT: "buff_out",
  /** Pictures of the ground under a building that may be put down, that may not, and that is chosen. */
  canDown_txture: "LD_DK_lvse",
  canNotdown_txture: "LD_DK_hongse",
  XUANZE_TXTURE: "LD_DK_xuanzhong",
  FARMLAND_OPEN: "sc10001",
  FARMLAND_NoOPEN: "sc10000",

  /** Tiles at which a new player's first businesses are offered, by how many there are. */
  defaultPos: [
    { x: 2, y: 97 },
    { x: 2, y: 101 },
    { x: 6, y: 97 },
    { x: 0, y: 93 },
    { x: 6, y: 101 },
    { x: -1, y: 88 },
  ],
} as const;
