import { BaseView } from "../../core/view/BaseView";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { restForOthers } from "../../ui/targets/showTarget";
import { PupilConst } from "../descendants/PupilConst";
import { MarryReq } from "./MarryReq";
import { MarryUtils } from "./MarryUtils";

const ON = 1;

/** Proposals of other families to the player's children. */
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

  /** The player has seen all proposals, so the badge goes. */
  override onDispose(): void {
    MarryUtils.Model.firstCheck = false;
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

  /** Refuses all proposals. Nothing answers that, so the list is asked for again. */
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
