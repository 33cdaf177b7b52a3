import { App } from "../core/App";
import { EventMgr } from "../core/events/EventMgr";
import { AppConst } from "../core/notice/AppConst";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { NetMsg } from "../net/NetMsg";
import { MainDownIconEnum } from "../ui/jump/MainDownIconEnum";

/** Over the castle: raise the own rank, or go in. */
export class BuildOperationView2 extends BaseSimpleView.of("Build/OperationView2") {
  override addEvent(): void {
    EventMgr.addClick(this.parts.btn_goto, this.onRank, this);
    EventMgr.addClick(this.parts.btn_ent, this.onEnter, this);
    App.NetManager.sendMsg(NetMsg.CSgetCastleInfo, {});
  }

  private onRank(): void {
    this.hide();
    App.ViewMgr.openPanel("RoleUpLvlView");
  }

  private onEnter(): void {
    this.hide();
    this.sendNotification(AppConst.OPEN_MAIN_DOWN_ICON, MainDownIconEnum.FU_NEI);
  }
}
