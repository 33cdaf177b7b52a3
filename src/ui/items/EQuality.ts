/** The quality of items, heroes, confidants and pets. */
export enum EQuality {
  COMMON = 1,
  NORMAL,
  EXCELLENT,
  BRILLIANT,
  LEGEND,
  PEERLESS,
}
