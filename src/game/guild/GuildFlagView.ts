import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CPartyflag } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { GuildUtils } from "./GuildUtils";
import { GuildConst } from "./guildConsts";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The flag for a guild that is to be founded. */
    UPDATE_GUILD_FLAG: number;
  }
}

/** Chooses a banner: for a guild that is to be founded, or for the player's own. */
export class GuildFlagView extends BaseView.of("Guild/GuildFlagView") {
  override extraParams: [flagId?: number, mode?: number];
  private flag: Readonly<CPartyflag> | undefined;

  override addEvent(): void {
    this.onTaps({ list: this.onFlag, btn_confirm: this.confirm });
  }

  override initData(): void {
    const flags = rowsOf(CPartyflag);
    const index = Math.max(
      0,
      flags.findIndex(({ id }) => id === this.extraParams[0]),
    );
    this.parts.list.show(flags, (item, flag) => item.setData(flag));
    this.parts.list.selectedIndex = index;
    this.preview(flags[index]);
  }

  private onFlag({ index }: ItemClick): void {
    this.preview(rowsOf(CPartyflag)[index]);
  }

  private preview(flag: Readonly<CPartyflag> | undefined): void {
    this.flag = flag;
    this.parts.loader_flag.url = PathConfig.getGuildFlagSkin(flag?.id ?? 0);
    this.parts.btn_confirm.visible = !!flag && !GuildUtils.isFlagLocked(flag);
  }

  private confirm(): void {
    const { flag } = this;
    if (!flag) return;
    if (this.extraParams[1] === GuildConst.TYPE_2) GuildUtils.Ctrl.change({ headId: flag.id });
    else this.sendNotification("UPDATE_GUILD_FLAG", flag.id);
    this.hide();
  }
}
