import { BaseView } from "../../core/view/BaseView";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { restForOthers } from "../../ui/targets/showTarget";
import { PupilConst } from "../descendants/PupilConst";
import { MarryReq } from "./MarryReq";
import { MarryUtils } from "./MarryUtils";

const ON = 1;

/** Who asks for a child of this house. */
export class MarryLocaListView extends BaseView.of("Marry/MarryLocaList") {
  override addEvent(): void {
    this.onTaps({
      btn_onekey: this.refuseAll,
      btn_check: this.toggle,
    });
    this.drawnOn("UPDATE_MYSERVICELIST", "UPDATEMARRYLIST");
  }

  override askServer(): void {
    MarryReq.CSToProposalToMe();
  }

  /** All have been seen. */
  override onDispose(): void {
    MarryUtils.getMarryModel().firstCheck = false;
    RedPointUtil.Model.removeRedPoint(EsystemType.MARRY_SYS);
    this.sendNotification("RedPoint_Update", [EsystemType.MARRY_SYS]);
  }

  draw(): void {
    const suitors = MarryUtils.getMyLocaList();
    const { length } = suitors;
    this.parts.btn_check.selected = MarryUtils.getOpenCloseStatus() === ON;
    this.parts.list.show(suitors, (item, suitor) => item.setData(null, suitor));
    const ids = suitors.map(({ index }) => index);
    restForOthers(this.parts.list, ids);
    this.parts.txt_num.text = `${length}/${PupilConst.MAX_MARRYNUM}`;
    this.pages.c_hasData.selectedPage = length ? "list" : "nobody";
  }

  /** Nothing answers, so who is left has to be asked for. */
  private refuseAll(): void {
    MarryReq.CSAllRefuse();
    MarryReq.CSToProposalToMe();
  }

  /** The switch turns once the server has agreed. */
  private toggle(): void {
    MarryReq.CSOpenOrCloseReuseProposalRequir();
    this.draw();
  }
}
