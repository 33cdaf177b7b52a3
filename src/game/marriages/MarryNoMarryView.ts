import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import type { MarryItem } from "./MarryItem";
import { MarryReq } from "./MarryReq";
import { EpupilMarryStatus, MarryUtils } from "./MarryUtils";

/** One of the own children for a certain family. */
export class MarryNoMarryView extends BaseView.of("Marry/MarryNoMarryView") {
  static override sample = () => ["900003"];

  override extraParams: [roleId: string];

  override initSkin(): void {
    this.parts.list.setRenderer(this.drawRow, this);
  }

  override addEvent(): void {
    this.onTaps({ btn_go: this.toChildren });
    this.drawnOn("UPDATEMARRYLIST");
    this.onNotices({ FRIEND_LIST_DELUPDATE: this.hide });
  }

  override initData(): void {
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_412001);
  }

  override askServer(): void {
    MarryReq.CSPuilUnmarriage();
  }

  draw(): void {
    const { length } = MarryUtils.getUnMarryList();
    this.parts.list.count = length;
    this.pages.c_nodata.selectedPage = length ? "list" : "nobody";
  }

  private drawRow(index: number, item: MarryItem): void {
    const entry = MarryUtils.getUnMarryList()[index];
    if (entry) item.setData(entry, EpupilMarryStatus.UNMARRY, this.extraParams[0]);
  }

  private toChildren(): void {
    this.hide();
    App.ViewMgr.closePanel("FamilyFriendMainView");
    App.ViewMgr.closePanel("FamilyFriendManagerView");
    JumpUtils.jumpToView(EsystemType.PUPIL);
  }
}
