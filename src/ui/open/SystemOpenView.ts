import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { AppConst } from "../../core/notice/AppConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { Effect } from "../../engine/avatar/Effect";
import { EsystemType } from "./EsystemType";
import type { SystemOpenVo } from "./SystemOpenVo";
import { SystemUtils } from "./SystemUtils";

/** Until the picture flies from the popup to its entry on the main screen. */
const FLIGHT_MS = 500;
const CLAIM_MS = 100;

/** What the tutorial leads to once it is open: the main task before it is done then. */
const HUNTING_GROUND = 3;

/** Announces a new feature or building. Its parameter is a record of `SystemUtils.createSysVo`. */
export class SystemOpenView extends BasePopupCDView.of("SystemOpen/SystemOpenView") {
  static override sample(): unknown[] {
    return [SystemUtils.createSysVo(SystemUtils.SYS_TYPE, 24)];
  }

  private record: SystemOpenVo;

  override initSkin(): void {
    this.modal = this.outTouchAndClose = this.default_show_hide_animation = true;
    this.exclusion = ViewExclusionEnum.SystemOpenView;
  }

  override addEvents(): void {
    const { btn_ok, btn_cancel } = this.parts;
    EventMgr.addClick(btn_ok, this.onClose, this);
    EventMgr.addClick(btn_cancel, this.onClose, this);
  }

  override initData(): void {
    [this.record] = this.extraParams as [SystemOpenVo];
    const { btn_eff1, btn_eff2 } = this.parts;
    btn_eff1.addChild(new Effect()).loadEffect("ui026");
    btn_eff2.addChild(new Effect()).loadEffect("ui032");
    if (App.BusinessUtil.Model.isStartBattle) {
      this.setVisible = false;
      this.addNotification(AppConst.Business_BattleView_Clsoe, this.onBattleOver);
    } else {
      this.fill();
    }
  }

  override onResize(): void {
    this.setDialogPos();
  }

  override onDispose(): void {
    for (const holder of [this.parts.btn_eff1, this.parts.btn_eff2]) {
      for (const effect of [...holder.children]) effect.dispose();
    }
  }

  private onClose(): void {
    if (this.isCanClose) this.hide();
  }

  private onBattleOver(): void {
    this.setVisible = true;
    this.fill();
  }

  private fill(): void {
    const { type, sysId, sys_name, titleIcon, iconUrl, iconTexture, cancelStr, okStr2 } = this.record;
    const { iconLoad, loadTitle, txt_name, btn_cancel, btn_ok } = this.parts;
    const isSystem = type === SystemUtils.SYS_TYPE;
    txt_name.text = sys_name;
    loadTitle.url = titleIcon;
    btn_cancel.title = cancelStr;
    btn_ok.title = okStr2;
    if (isSystem) {
      iconLoad.url = PathConfig.getSystemOpenIconUrl(iconUrl);
      this.addTimer(FLIGHT_MS, 1, this.sendIconHome, this);
    } else {
      iconLoad.texture = iconTexture;
    }
    if (sysId === (isSystem ? EsystemType.MoveHouse : HUNTING_GROUND)) {
      this.addTimer(CLAIM_MS, 1, this.claimTask, this);
    }
  }

  private sendIconHome(): void {
    const { x, y } = this.parts.iconLoad.toStage();
    this.sendNotification(AppConst.UPDATE_SYSTEM_OPEN_EFF, [this.record.sysId, { x, y }]);
  }

  private claimTask(): void {
    App.mainTask?.autoGetAward();
  }
}
