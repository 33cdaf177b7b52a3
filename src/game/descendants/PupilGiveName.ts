import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { BagConsts } from "../../ui/items/BagConsts";
import { PupilReq } from "./PupilReq";
import { PupilUtils } from "./PupilUtils";
import type { PupilVo } from "./PupilVo";
import { priceAt } from "./TeachItem";

/** Here the player sends a newborn to a school; the server has chosen the name. */
export class PupilGiveName extends BaseView.of("Pupil/PupilSetName") {
  static override sample = () => [PupilUtils.getPupilList()[0]];

  override extraParams: [seat: PupilVo];

  override addEvent(): void {
    this.onTaps({ btn_select: this.enrol });
  }

  override initData(): void {
    const { btnItem1, btnItem2, btnItem3, txt_name } = this.parts;
    const schools = PupilUtils.getTeachType();
    this.pages.c1_type.selectedIndex = 0;
    txt_name.text = this.names.join("、");
    for (const [place, button] of [btnItem1, btnItem2, btnItem3].entries()) {
      const school = schools[place];
      button.visible = school !== undefined;
      if (school !== undefined) button.setData(school, place);
    }
  }

  override onDispose(): void {
    this.sendNotification("CHECK_TASK_GUIDE_STATUS");
  }

  /** One name for each child: twins have two. */
  private get names(): string[] {
    return this.extraParams[0].pupilData.pupils.map(({ pupilName }) => pupilName);
  }

  private enrol(): void {
    const { selectedIndex: place } = this.pages.c1_type;
    if (!EuiUtils.costJudgeTips([[BagConsts.Sliver_Coin, priceAt(place)]], true)) return;
    const school = PupilUtils.getTeachType()[place];
    if (school) PupilReq.CSNameGiving(this.extraParams[0].index, school, this.names);
    this.hide();
  }
}
