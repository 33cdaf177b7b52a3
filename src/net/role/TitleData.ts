/** What stands under a player's name. */
export class TitleData {
  title = "";
  /** The adornment worn as a title, which shows in place of the plain one. */
  effTitle = "";
  effTitleIcon = "";
  effTitleBg = "";
}
