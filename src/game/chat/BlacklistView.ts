import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { NetMsg } from "../../net/NetMsg";
import type { BlacklistItem } from "./BlacklistItem";
import { ChatUtils } from "./ChatUtils";

export class BlacklistView extends BaseView.of("Chat/BlacklistView") {
  override initSkin(): void {
    this.parts.list.setRenderer(this.drawRow, this);
  }

  override addEvent(): void {
    this.drawnOn("UPDATE_BLACKLIST");
  }

  override initData(): void {
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_403010);
  }

  override askServer(): void {
    this.sendNetMsg(NetMsg.CSBlackList, {});
  }

  draw(): void {
    const { length } = ChatUtils.getModel().balcklistData;
    this.pages.c1.selectedPage = length ? "list" : "nobody";
    this.parts.list.count = length;
  }

  private drawRow(index: number, row: BlacklistItem): void {
    const player = ChatUtils.getModel().balcklistData[index];
    if (player) row.setData(player);
  }
}
