import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { EsystemType } from "../../ui/open/EsystemType";
import type { BuildData } from "./BuildData";
import { BuildReq } from "./BuildReq";
import type { Grade } from "./catalogue";
import { checkIsInProduct, getSameLvlCount, hasTwins, ownOfKind } from "./ownBuildings";
import { tellOfGoods } from "./tellOfGoods";

const gainOf = (grade: Grade | null) => `+${EuiUtils.thousandForm(grade?.buff ?? 0)}%`;

/** What a building does for its neighbours, and the way to merge all of its kind at once. */
export class BuildHalo extends BaseSimpleView.of("Build/BuildHalo") {
  private building: BuildData;

  override addEvent(): void {
    this.onTaps({ btn_tip2: this.explain, btn_onekeyUp: this.mergeAll });
  }

  setData(building: BuildData): void {
    const { parts } = this;
    const next = building.getNextLvInfo();
    this.building = building;
    this.pages.c1.selectedPage = next ? "rising" : "full";
    parts.buildLoad1.url = parts.buildLoad3.url = building.getBuildTexture();
    parts.buildLoad2.url = building.getBuildNextLvTexture();
    parts.txt_val1.text = gainOf(building.cbuildGrade);
    parts.txt_val2.text = gainOf(next);
    parts.txt_buildNum.text = `:${getSameLvlCount(building.buildId, building.getBuildLv()) - 1}`;
    parts.btn_onekeyUp.enabled = App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_ONEKEY_UP).val;
  }

  private explain(): void {
    App.ViewMgr.openPanel("BuildBuffTipsView", [this.building]);
  }

  private mergeAll(): void {
    const { buildId, objId, cbuildBasic } = this.building;
    const own = ownOfKind(buildId);
    if (hasTwins(own.filter((one) => !checkIsInProduct(one.objId)))) BuildReq.reqCSOneKeyMerge(objId);
    else if (hasTwins(own)) tellOfGoods(own);
    else App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_407048, [cbuildBasic?.build_nanme]));
  }
}
