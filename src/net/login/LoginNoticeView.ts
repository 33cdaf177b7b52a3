import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { fitRows } from "../../core/view/fitRows";

const LEAST_HEIGHT = 160;

export class LoginNoticeView extends BaseView.of("Login/LoginNoticeView") {
  override addEvent(): void {
    this.onTaps({ closeButton: this.hide });
  }

  override initData(): void {
    const { list_show } = this.parts;
    list_show.removeRows();
    const row = list_show.addRow();
    const { txt_des } = row.parts;
    txt_des.text = App.isOperator() ? App.notice : App.LangMgr.format(CTextId.cId_448001);
    row.height = txt_des.height;
    fitRows(this, list_show, LEAST_HEIGHT);
  }
}
