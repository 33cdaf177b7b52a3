/**
 * Popups that announce something don't stand on one another: the one with the highest value shows, the others
 * wait for their turn.
 */
export enum ViewExclusionEnum {
  none = -1,
  order_color_egg = 0,
  banquet_get_newView = 1,
  ServantGetPanel = 2,
  RoleUpLvlSucceedView2 = 3,
  SystemOpenView = 4,
  bosom_get_panel = 5,
  /** Never waits, yet counts as a visible popup for the others. */
  PupilAdultView = 6,
  pet_get_view = 7,
  King_Bulletin_MainView = 8,
  Main_Offline_Panel = 9,
  hunt_boxReward_panel = 10,
  hunt_boxEffect_panel = 11,
  pass_victory_panel = 12,
  com_AwardView = 13,
  GDP_Add = 14,
  Servant_power = 15,
  BattleMainView = 16,
}
