import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { send } from "../../net/send";
import { ChatUtils } from "./ChatUtils";

export class BlacklistView extends BaseView.of("Chat/BlacklistView") {
  override addEvent(): void {
    this.drawnOn("UPDATE_BLACKLIST");
  }

  override initData(): void {
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_403010);
  }

  override askServer(): void {
    send("CSBlackList", {});
  }

  draw(): void {
    const { balcklistData } = ChatUtils.Model;
    this.pages.c1.selectedPage = balcklistData.length ? "list" : "nobody";
    this.parts.list.show(balcklistData, (row, player) => row.setData(player));
  }
}
