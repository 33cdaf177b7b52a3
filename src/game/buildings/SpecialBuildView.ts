import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { BuildConts } from "./BuildConts";
import type { BuildData } from "./BuildData";
import { BuildReq } from "./BuildReq";
import { ownerLevelFor } from "./catalogue";
import { getMyBankInfo } from "./ownBuildings";

/** A building that rises with its owner. */
export class SpecialBuildView extends BaseView.of("Build/SpecialBuildView") {
  override extraParams: [building: BuildData];

  static override sample(): unknown[] {
    return [getMyBankInfo() ?? App.BuildUtils.createBuildData(BuildConts.BANK_ID, 1)];
  }

  override addEvent(): void {
    this.onTaps({ btn_build: this.rise, btn_tips: (event: TouchEvent) => event.stop() });
    this.drawnOn("UPDATE_ROLE_LVL");
  }

  /** The level that the player needs to raise the building; 0 if it doesn't rise with its owner. */
  private get ownerLevel(): number {
    const grade = this.extraParams[0].getCurrentLvInfo();
    return grade ? ownerLevelFor(grade) : 0;
  }

  draw(): void {
    const [building] = this.extraParams;
    const { parts, ownerLevel } = this;
    const name = building.cbuildBasic?.build_nanme ?? "";
    this.setTitleStr(name);
    parts.bgLoad.url = building.getBuildTexture();
    parts.txt_buildLv.text = building.getBuildLv() + CN.SYS_LVL_STR;
    parts.txt_buildEff.text = `${name}效果`;
    parts.txt_uplvlCondtion.text = ownerLevel ? Util.format(CN.BUILD_UPCONDTION, [ownerLevel]) : "";
    parts.btn_build.enabled = ownerLevel > 0 && App.roleData.lvl >= ownerLevel;
  }

  private rise(event: TouchEvent): void {
    event.stop();
    BuildReq.CSUpgrade(this.extraParams[0].objId);
    this.hide();
  }
}
