import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { CBuildingBasic, CSystemOpen } from "../../data/tables";
import type { SystemOpenModel } from "./SystemOpenModel";
import { SystemOpenVo } from "./SystemOpenVo";

/** The features that the server has opened, and the records that announce new ones. */
export class SystemUtils {
  static readonly SYS_TYPE = 1;
  static readonly BUILD_TYPE = 2;

  static getModel(): SystemOpenModel {
    return App.ControllerMgr.getCtr(CtrlConst.SystemOpenCtrl).model;
  }

  static checkIsOpenBySysId(systemId: number): boolean {
    return SystemUtils.getModel().openSysIds.includes(systemId);
  }

  /** Makes the record that announces a feature or a building: `bringPanel("SystemOpenView", [record])`. */
  static createSysVo(type: number, id: number, ok = "前往", cancel = "取消"): SystemOpenVo {
    const record = new SystemOpenVo();
    record.type = type;
    record.sysId = id;
    record.titleIcon = SystemUtils.getTitleUrl(type);
    record.okStr = ok;
    record.cancelStr = cancel;
    if (type === SystemUtils.SYS_TYPE) {
      const row = CSystemOpen.take(id);
      record.sys_name = row?.systemName ?? "";
      record.iconUrl = row?.icon ?? "";
    } else if (type === SystemUtils.BUILD_TYPE) {
      const grade = App.BuildUtils.getBuildGradeInfo(id, 1);
      record.sys_name = CBuildingBasic.take(id)?.build_nanme ?? "";
      record.iconUrl = grade?.build_model ?? "";
    }
    return record;
  }

  static getTitleUrl(type: number): string {
    if (type === SystemUtils.SYS_TYPE) return "ui://SystemOpen/GN_mingzi";
    return type === SystemUtils.BUILD_TYPE ? "ui://SystemOpen/GN_mingzi2" : "";
  }
}
