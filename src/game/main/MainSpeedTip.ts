import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseView } from "../../core/view/BaseView";
import { send } from "../../net/send";
import { within } from "../../platform/display/geometry";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { MainSpeedDetailData } from "./MainSpeedDetailData";

const { cId_10001, cId_10002, cId_10003, cId_10004, cId_10005 } = CTextId;

const percent = (hundredths: number) => `${hundredths / 100}%`;

const visitLine = (hundredths: number) =>
  hundredths < 0
    ? `來訪加成：${HtmlUtil.createColor2(percent(hundredths), ColorUtil.C_EA3F3F_STR)}`
    : App.LangMgr.format(cId_10003, [percent(hundredths)]);

/** Where the income comes from. */
export class MainSpeedTip extends BaseView.of("Main/MainSpeedTip") {
  override addEvent(): void {
    this.drawnOn("SYNC_SPEED_DETAIL");
    EventMgr.addClick(this, this.onTap, this);
  }

  override askServer(): void {
    send("CSMonSpeedDetail", {});
  }

  draw(): void {
    const { txt1, txt2, txt3, txt4, txt5 } = this.parts;
    const { LangMgr, roleData } = App;
    const detail = MainSpeedDetailData;
    const short = EuiUtils.overLength;
    txt1.text = LangMgr.format(cId_10001, [
      short(detail.pupilMonSpeed),
      short(detail.historyPupilMonSpeed),
      short(detail.buildingMonSpeed),
      short(detail.historyBuildingMonSpeed),
    ]);
    txt2.text = LangMgr.format(cId_10002, [percent(detail.privilegeAdd)]);
    txt3.text = visitLine(detail.visitAdd);
    txt4.text = LangMgr.format(cId_10004, [short(roleData.moneySpeed), short(detail.historyMonSpeed)]);
    txt5.text = LangMgr.format(cId_10005);
  }

  private onTap({ stageX, stageY }: TouchEvent): void {
    if (!within(this.parts.group1.rectToStage(), stageX, stageY)) this.hide();
  }
}
