/** The tabs of the bar at the bottom. */
export enum MainDownIconEnum {
  /** The inner estate. */
  FU_NEI,
  /** The estate on the map. */
  STORE,
  /** The heroes. */
  MEN_KE,
  /** The chapters. */
  GUAN_QIA,
  /** The suburb. */
  FU_WAI,
  BAG,
}
