import { App } from "../../core/App";
import { keepShort } from "../../core/eui/keepShort";
import { CTextId } from "../../core/text/CTextId";
import { dateText } from "../../core/text/dates";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { SenateReq } from "./SenateReq";
import { SenateUtils } from "./SenateUtils";

const RESPECT = "mobai";
const marked = (text: string | number) => `[color=#dd6b3e]${text}[/color]`;

/** Here a senator proclaims a policy, and sees what earlier ones have brought. */
export class GuoceAlertView extends BaseView.of("Senate/GuoceAlertView") {
  override initSkin(): void {
    keepShort(this.parts.txt_zc);
  }

  override addEvent(): void {
    this.onTaps({
      btn_confirm: this.proclaim,
      btn_cancel: this.hide,
      btn_closeView: this.hide,
      btn_Tips: () => this.showTips(true),
      btn_closeTips: () => this.showTips(false),
    });
    this.drawnOn("Senate_Log_Update", "UPDATE_INFORMATION");
  }

  override initData(): void {
    this.parts.txt_zc.text = App.LangMgr.format(CTextId.cId_431002);
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_431006);
    this.showTips(false);
  }

  override askServer(): void {
    SenateUtils.Ctrl.CS_getDistributeLog();
  }

  private showTips(visible: boolean): void {
    this.parts.group_tips.visible = this.parts.btn_closeTips.visible = visible;
  }

  draw(): void {
    const { remainingTimes, recordAry: records } = SenateUtils.Model;
    this.parts.txt_count.text = App.LangMgr.format(CTextId.cId_431003, [marked(`:${remainingTimes}`)]);
    this.parts.btn_confirm.enabled = remainingTimes > 0;
    this.parts.list_record.show(records, (row, record, index) =>
      row.show(record, index === records.length - 1),
    );
    this.pages.c1.selectedPage = records.length ? "list" : "nothing";
  }

  private proclaim(): void {
    App.SoundMgr.playEffect(RESPECT);
    SenateReq.reqCSdistribute(this.parts.txt_zc.text || App.LangMgr.format(CTextId.cId_431002));
  }
}

export class GuoceRecordItem extends BaseItemView.of("Senate/recordItem") {
  show({ num, rewardInfo, time }: proto.distributeLogStruct, isLast: boolean): void {
    const { txt_des, txt_time, img_tail } = this.parts;
    const counts = [num, rewardInfo[0]?.count ?? 0].map(marked);
    txt_des.text = App.LangMgr.format(CTextId.cId_431010, counts);
    txt_time.text = dateText(time * 1000);
    img_tail.visible = isLast;
  }
}
