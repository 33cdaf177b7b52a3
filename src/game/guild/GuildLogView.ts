import { BaseView } from "../../core/view/BaseView";
import type { GuildLogItem } from "./GuildLogItem";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";

/** What has happened in the guild. */
export class GuildLogView extends BaseView.of("Guild/GuildLogView") {
  override initSkin(): void {
    this.parts.list.setRenderer(this.drawLine, this);
  }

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

  private get lines() {
    return GuildUtils.getLogList(this.parts.btn_hide.selected);
  }

  draw(): void {
    const guild = GuildUtils.getModel().myGuildInfo;
    if (guild) this.parts.txt_notice.text = guild.serviceData.notice;
    const { length } = this.lines;
    this.parts.list.count = length;
    this.pages.c1.selectedPage = length ? "list" : "silent";
  }

  private drawLine(index: number, item: GuildLogItem): void {
    const line = this.lines[index];
    if (line) item.setData(line);
  }
}
