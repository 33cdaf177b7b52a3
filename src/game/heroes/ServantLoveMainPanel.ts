import { BaseView } from "../../core/view/BaseView";
import { ServantUtil } from "./ServantUtil";

export class ServantLoveMainPanel extends BaseView.of("Servant/ServantLoveMain") {
  static override sample(): unknown[] {
    return [ServantUtil.ActServantList()[0]?.ID];
  }

  override extraParams: [heroId: number];

  override initData(): void {
    [this.parts.comp_love.servantId] = this.extraParams;
  }
}
