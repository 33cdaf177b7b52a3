/** `CBuildingBasic.type`. */
export enum EBuildType {
  // The businesses: they have workers, heroes and an income.
  SHI = 1,
  NONG,
  GONG,
  SHUANG,
  XIA,
  /** Pays for each tap. */
  BANK,
  CASTLE,
  /** The warehouse, to which collected goods fly. */
  MANOR,
  /** The prison. */
  CHURCH,
  DECORATE,
  FARMLAND,
  PRODUCT,
  /** A tap opens the feature of `CBuildingBasic.sys_id`. */
  ENTER,
}
