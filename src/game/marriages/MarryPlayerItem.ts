import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { playerHead } from "../../ui/figures/looks";
import { onlineText } from "../../ui/players/onlineText";
import { expectNext } from "../../ui/targets/showTarget";
import { MarryReq, MarryWay } from "./MarryReq";
import { headOf, type MarryVo } from "./MarryVo";

/** A family to propose to, or a proposal that has come in. */
export class MarryPlayerItem extends BaseItemView.of("Marry/playItem") {
  private family: proto.MarriagePlayerStruct | null = null;
  /** The player's own child; without a `family`, the one who proposes. */
  private entry: MarryVo;

  override addEvent(): void {
    this.onTaps({ btn_marry: this.marry, btn_cancel: this.refuse });
  }

  setData(family: proto.MarriagePlayerStruct | null, entry: MarryVo): void {
    this.family = family;
    this.entry = entry;
    this.pages.c_hasRefuse.selectedPage = family ? "family" : "proposal";
    this.parts.btn_marry.title = family ? "提親" : "應允";
    stopCountDown(this.parts.txt_time);
    if (family) this.showFamily(family);
    else this.showSuitor(entry);
    this.parts.btn_head.isShowName(false);
  }

  private showFamily(family: proto.MarriagePlayerStruct): void {
    const { roleName, moneySpeed, onlineTime, headBox } = family;
    const { btn_head, txt_name, txt_money, txt_time } = this.parts;
    btn_head.setItemData(playerHead(family), roleName);
    btn_head.setHeadBox(headBox);
    txt_name.text = roleName;
    txt_money.text = EuiUtils.overLength(moneySpeed);
    txt_time.text = onlineText(onlineTime);
  }

  private showSuitor({ pupil, endMs }: MarryVo): void {
    const { btn_head, txt_name, txt_money, txt_time } = this.parts;
    btn_head.setItemData(headOf(pupil).headIcon, pupil.pupilName);
    txt_name.text = `${pupil.pupilName}　${pupil.roleName}`;
    txt_money.text = EuiUtils.overLength(pupil.moneySpeed);
    txt_time.text = "";
    if (pupil.time > 0) countDown(txt_time, endMs);
  }

  private marry(): void {
    if (this.family) MarryReq.propose(MarryWay.family, this.entry.index, this.family.roleId);
    else App.ViewMgr.openPanel("MarrySelectPupilView", [this.entry]);
  }

  private refuse(): void {
    expectNext(this);
    MarryReq.refuse(this.entry.index, this.entry.pupil.pupilName);
  }
}
