/** Where the player's silver per second comes from, as the server last told. */
export class MainSpeedDetailData {
  static pupilMonSpeed = 0;
  static historyPupilMonSpeed = 0;
  static buildingMonSpeed = 0;
  static historyBuildingMonSpeed = 0;
  /** In hundredths of a percent. */
  static privilegeAdd = 0;
  /** In hundredths of a percent; below 0 after mischief. */
  static visitAdd = 0;
  static historyMonSpeed = 0;
}
