import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { RoleUtils, type TitledPlayer } from "../../net/role/RoleUtils";
import type { TitleData } from "../../net/role/TitleData";

/** The title of a player: the one worn as an adornment, else the plain one. */
export class TitleCom extends BaseSimpleView.of("UILibNew/titleCom") {
  setTitle(player: TitledPlayer): void {
    this.setTitleByData(RoleUtils.getTitleData(player));
  }

  setTitleByData(data: TitleData | null | undefined): void {
    if (!data) return;
    const { txt_title, txt_effTitle, loader_titleIcon, loader_bg } = this.parts;
    this.pages.c1.selectedPage = data.effTitle ? "effect" : "plain";
    if (data.effTitle) {
      txt_effTitle.text = data.effTitle;
      loader_titleIcon.url = data.effTitleIcon;
      loader_bg.url = data.effTitleBg;
    } else {
      txt_title.text = RoleUtils.getTitleDesByData(data);
    }
  }

  /** How much of its width the title takes. */
  get lineWidth(): number {
    const { txt_title, loader_bg } = this.parts;
    return this.pages.c1.selectedPage === "effect" ? loader_bg.width : txt_title.textWidth;
  }

  setTitleColor(color: number): void {
    this.parts.txt_title.color = color;
  }
}
