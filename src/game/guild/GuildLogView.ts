import { BaseView } from "../../core/view/BaseView";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";

/** What has happened in the guild. */
export class GuildLogView extends BaseView.of("Guild/GuildLogView") {
  override addEvent(): void {
    this.onTaps({ btn_hide: this.draw });
    this.drawnOn("UPDATE_GUILD_LOG");
  }

  override initData(): void {
    this.parts.btn_hide.selected = false;
    this.parts.list.scrollToItem(0);
  }

  override askServer(): void {
    GuildReq.reqCSGangLog();
  }

  draw(): void {
    const guild = GuildUtils.Model.myGuildInfo;
    if (guild) this.parts.txt_notice.text = guild.serviceData.notice;
    const lines = GuildUtils.getLogList(this.parts.btn_hide.selected);
    this.parts.list.show(lines, (item, line) => item.setData(line));
    this.pages.c1.selectedPage = lines.length ? "list" : "silent";
  }
}
