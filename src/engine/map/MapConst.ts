/** The road that the picture of the ground shows already. */
export const STREET = "street";

export const MapConst = {
  /** The background comes in pieces of this size. */
  mapScreenW: 750,
  mapScreenH: 1000,
  /** The whole map, for panning. */
  mapMaxWidth: 9000,
  mapMaxHeight: 6800,
  editBuildUrl: "resource/assets/map/data/buildData.bin",
  sceneDataUrl: "resource/assets/map/data/10001.bin",
  /** The pictures for the first view of the own estate. */
  townUrl: "resource/assets/map/town.zip",
} as const;
