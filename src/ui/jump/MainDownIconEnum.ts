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

/** A tab, or a tab with the parameters for its scene. */
export type TabRequest = MainDownIconEnum | readonly [tab: MainDownIconEnum, params?: unknown[]];

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Without a tab: the inner estate. */
    OPEN_MAIN_DOWN_ICON: TabRequest | undefined;
  }
}
