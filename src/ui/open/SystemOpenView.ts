import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { Effect } from "../../engine/avatar/Effect";
import type { Point } from "../../platform/display/geometry";
import { EsystemType } from "./EsystemType";
import type { SystemOpenVo } from "./SystemOpenVo";
import { SystemUtils } from "./SystemUtils";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The sign of a new feature flies to its entry. */
    UPDATE_SYSTEM_OPEN_EFF: [systemId: number, from: Point];
  }
}

/** How long the picture stays in the popup before it flies to its entry on the main screen. */
const FLIGHT_MS = 500;
const CLAIM_MS = 100;

/** The guide leads to this building once it is open, so the main task that is done then is claimed. */
const HUNTING_GROUND = 3;

/** Announces a new feature or building. Its parameter is a record of `SystemUtils.createSysVo`. */
export class SystemOpenView extends BasePopupCDView.of("SystemOpen/SystemOpenView") {
  static override sample(): unknown[] {
    return [SystemUtils.createSysVo(SystemUtils.SYS_TYPE, 24)];
  }

  override extraParams: [record: SystemOpenVo];
  private record: SystemOpenVo;
  /** Where the OK button stands when there are two. */
  private okPlace: number;

  override initSkin(): void {
    this.exclusion = ViewExclusionEnum.SystemOpenView;
    this.okPlace = this.parts.btn_ok.x;
  }

  override addEvents(): void {
    this.onTaps({ btn_ok: this.onClose, btn_cancel: this.onClose });
  }

  override initData(): void {
    [this.record] = this.extraParams;
    const { btn_eff1, btn_eff2 } = this.parts;
    btn_eff1.addChild(new Effect()).loadEffect("ui026");
    btn_eff2.addChild(new Effect()).loadEffect("ui032");
    if (App.BusinessUtil.Model.isStartBattle) {
      this.setVisible = false;
      this.onNotices({ Business_BattleView_Clsoe: this.onBattleOver });
    } else {
      this.fill();
    }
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
    const { type, sysId, sys_name, titleIcon, iconUrl, cancelStr, okStr2 } = this.record;
    const { iconLoad, loadTitle, txt_name, btn_cancel, btn_ok } = this.parts;
    const isSystem = type === SystemUtils.SYS_TYPE;
    txt_name.text = sys_name;
    loadTitle.url = titleIcon;
    btn_cancel.title = cancelStr;
    btn_ok.title = okStr2;
    // If both buttons say the same, one is enough.
    btn_cancel.visible = cancelStr !== okStr2;
    btn_ok.x = btn_cancel.visible ? this.okPlace : (btn_cancel.x + this.okPlace) / 2;
    iconLoad.url = isSystem ? PathConfig.getSystemOpenIconUrl(iconUrl) : PathConfig.getMapPictureUrl(iconUrl);
    if (isSystem) this.addTimer(FLIGHT_MS, 1, this.sendIconHome, this);
    if (sysId === (isSystem ? EsystemType.MoveHouse : HUNTING_GROUND)) {
      this.addTimer(CLAIM_MS, 1, this.claimTask, this);
    }
  }

  private sendIconHome(): void {
    const { x, y } = this.parts.iconLoad.toStage();
    this.sendNotification("UPDATE_SYSTEM_OPEN_EFF", [this.record.sysId, { x, y }]);
  }

  private claimTask(): void {
    App.mainTask?.autoGetAward();
  }
}
