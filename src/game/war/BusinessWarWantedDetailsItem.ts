import { App } from "../../core/App";
import { ColorUtil } from "../../core/text/ColorUtil";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { sendOnce } from "../../net/send";
import { showPlayer } from "../../ui/players/showPlayer";
import { BusinessWarData } from "./BusinessWarData";
import { gradeTitle } from "./gradeTitle";

const [BEATEN, NOBODY_BEATEN] = [416008, 416035];

/** A player who has chased a wanted one, and whom that one can beat back. */
export class BusinessWarWantedDetailsItem extends BaseItemView.of("BusinessWar/WantedDetailsItem") {
  private chaserId = "";

  override addEvent(): void {
    this.onTaps({ btn_beatBack: this.beatBack });
  }

  setData({ simpleRole, defeatNum }: proto.ChaserStruct, wanted: proto.WantedSimpleRoleData): void {
    const { txt_title, txt_des, btn_beatBack } = this.parts;
    this.chaserId = simpleRole?.roleId ?? "";
    showPlayer(this, simpleRole ?? null);
    txt_title.text = gradeTitle(simpleRole?.roleLevel ?? 0);
    const beaten = HtmlUtil.createColor2(defeatNum, ColorUtil.C_40AD66_STR);
    txt_des.text = App.LangMgr.format(defeatNum > 0 ? BEATEN : NOBODY_BEATEN, [beaten]);
    btn_beatBack.visible = wanted.simpleRole?.roleId === App.roleData.id && wanted.beatBackTimes > 0;
  }

  private beatBack(): void {
    BusinessWarData.wantedId = this.chaserId;
    sendOnce("CSChase", { wantedId: this.chaserId, type: 0 });
  }
}
