/** What the popup of a new feature or building shows. */
export class SystemOpenVo {
  /** `SystemUtils.SYS_TYPE` or `SystemUtils.BUILD_TYPE`. */
  type = 0;
  /** The id of the feature or the building. */
  sysId = -1;
  sys_name = "";
  titleIcon = "";
  /** The picture's name. */
  iconUrl = "";
  okStr = "前往";
  okStr2 = "確定";
  cancelStr = "取消";
}
