import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { MarryReq } from "./MarryReq";
import { EpupilMarryStatus, MarryUtils } from "./MarryUtils";

/** Lets the player choose a child for a certain family. */
export class MarryNoMarryView extends BaseView.of("Marry/MarryNoMarryView") {
  static override sample = () => ["900003"];

  override extraParams: [roleId: string];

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
    const entries = MarryUtils.getUnMarryList();
    this.parts.list.show(entries, (item, entry) =>
      item.setData(entry, EpupilMarryStatus.UNMARRY, this.extraParams[0]),
    );
    this.pages.c_nodata.selectedPage = entries.length ? "list" : "nobody";
  }

  private toChildren(): void {
    this.hide();
    App.ViewMgr.closePanel("FamilyFriendMainView");
    App.ViewMgr.closePanel("FamilyFriendManagerView");
    JumpUtils.jumpToView(EsystemType.PUPIL);
  }
}
