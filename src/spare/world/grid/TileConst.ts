/** The upright grid of the scene engine; the estate has a slanted one of its own. */
export const TileConst = {
  BLOCK_TYPE: 0,
  ROAD_TYPE: 1,
  TILE_WIDTH: 70,
  TILE_HEIGHT: 35,
  /** Half the width and half the height. */
  WH: 35,
  HH: 17.5,
} as const;
