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
    const look = this.getController("c1");
    if (look) look.selectedIndex = data.effTitle ? 1 : 0;
    if (data.effTitle) {
      txt_effTitle.text = data.effTitle;
      loader_titleIcon.url = data.effTitleIcon;
      loader_bg.url = data.effTitleBg;
    } else {
      txt_title.text = RoleUtils.getTitleDesByData(data);
    }
  }

  setTitleColor(color: number): void {
    this.parts.txt_title.color = color;
  }
}
