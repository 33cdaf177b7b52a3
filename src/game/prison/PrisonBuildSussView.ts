import { PathConfig } from "../../core/text/PathConfig";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { rowsOf } from "../../data/rows";
import { CPrisonBuild } from "../../data/tables";
import { PrisonUtils } from "./PrisonUtils";

/** Shows what has just been built in the yard. */
export class PrisonBuildSussView extends BasePopupCDView.of("Prison/PrisonBuildSussView") {
  static override sample = () => [rowsOf(CPrisonBuild)[0]?.id];

  override extraParams: [decorationId: number];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const row = CPrisonBuild.take(this.extraParams[0]);
    if (!row) return;
    const { loader_photo, txt_name, txt_effect } = this.parts;
    loader_photo.url = PathConfig.getBuildIconUrl(row.photo);
    txt_name.text = row.build_name;
    txt_effect.text = PrisonUtils.getBuildEff(row);
  }
}
