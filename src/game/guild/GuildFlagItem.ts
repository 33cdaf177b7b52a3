import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { CPartyflag } from "../../data/tables";
import { GuildUtils } from "./GuildUtils";

export class GuildFlagItem extends BaseItemView.of("Guild/flagItem") {
  setData(flag: Readonly<CPartyflag>): void {
    const isLocked = GuildUtils.isFlagLocked(flag);
    this.icon = PathConfig.getGuildFlagSkin(flag.id);
    if (this.iconLoader) this.iconLoader.grayed = isLocked;
    this.parts.img_lock.visible = isLocked;
  }
}
