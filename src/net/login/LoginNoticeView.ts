import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { Component } from "../../platform/kit/Component";

export class LoginNoticeView extends BaseView.of("Login/LoginNoticeView") {
  override initSkin(): void {
    this.modal = true;
    this.outTouchAndClose = true;
    this.default_show_hide_animation = true;
    this.setDialogPos();
  }

  override addEvent(): void {
    EventMgr.addClick(this.parts.closeButton, this.hide, this);
  }

  override initData(): void {
    const { list_show } = this.parts;
    list_show.removeRows();
    const { txt_des } = list_show.addRow<Component<Screens["Login/noticeItem"]>>().parts;
    txt_des.text = App.isOperator() ? App.notice : App.LangMgr.format(CTextId.cId_448001);
  }
}
