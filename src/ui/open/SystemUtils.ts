import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CBuildingBasic, CSystemOpen } from "../../data/tables";
import { SystemOpenVo } from "./SystemOpenVo";

/** The features that the server has opened, and the records that announce new ones. */
export class SystemUtils extends featureFace(CtrlConst.SystemOpenCtrl) {
  static readonly SYS_TYPE = 1;
  static readonly BUILD_TYPE = 2;

  static readonly getModel = () => SystemUtils.Model;

  static checkIsOpenBySysId(systemId: number): boolean {
    return SystemUtils.Model.openSysIds.includes(systemId);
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
