import { BaseItemView } from "../../core/view/BaseItemView";
import { faceOf } from "../../ui/players/showPlayer";
import type { ChatMsgVo } from "./ChatModel";
import { besideNotice, followNotice, noticeRow } from "./notices";

const AROUND_TEXT = 46;

/** A notice of the game, with a button that leads to what it is about. */
export class NoticeItem extends BaseItemView.of("Chat/noticeItem") {
  private msg: ChatMsgVo;

  override addEvent(): void {
    this.onTaps({ btn_chakan: () => followNotice(this.msg) });
  }

  setMsg(message: ChatMsgVo): void {
    this.msg = message;
    const row = noticeRow(message);
    const { player, picture } = besideNotice(row, message);
    const { btn_head, txt_sysloader, txt_sysmsg, btn_chakan } = this.parts;
    this.pages.c_picture.selectedPage = player ? "player" : picture ? "picture" : "none";
    txt_sysloader.url = picture ?? "";
    if (player) {
      const { head, frame } = faceOf(player);
      btn_head.setItemData(head, player.name);
      btn_head.setHeadBox(frame);
      btn_head.isShowName(true);
      btn_head.setClickHeadInfo(player);
    }
    txt_sysmsg.text = message.msg;
    btn_chakan.title = row?.text || "查看詳情";
    this.height = Math.max(this.designHeight, txt_sysmsg.height + AROUND_TEXT);
    txt_sysmsg.y = (this.height - txt_sysmsg.height) / 2 - 4;
  }
}
