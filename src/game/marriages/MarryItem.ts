import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { dateText } from "../../core/text/dates";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import type { KitPart } from "../../platform/kit/KitObject";
import { root } from "../../platform/kit/Root";
import { headDetails } from "./headDetails";
import { MarryReq, MarryWay } from "./MarryReq";
import { EpupilMarryStatus } from "./MarryUtils";
import { headOf, type MarryVo, sidesOf } from "./MarryVo";

const NOBODY = "-1";
/** What a row says about a proposal, by its state; other states aren't shown. */
const offers = ["", "全服聯姻中", "公會聯姻中", "指定聯姻中"];

/** A grown child, or a couple. */
export class MarryItem extends BaseItemView.of("Marry/marryItem") {
  private entry: MarryVo | null = null;
  private couple: proto.pupilMarriage | null = null;
  private status = EpupilMarryStatus.UNMARRY;
  /** The family that the child is meant for, if there is one. */
  private playerId = NOBODY;

  override addEvent(): void {
    const { btn_headLeft, btn_headRight } = this.parts;
    this.onTaps({
      btn_marry: this.onMarry,
      btn_headLeft: () => this.onShowHeadTip(btn_headLeft, 0),
      btn_headRight: () => this.onShowHeadTip(btn_headRight, 1),
    });
  }

  setData(row: MarryVo | proto.pupilMarriage, status: EpupilMarryStatus, playerId = NOBODY): void {
    this.status = status;
    this.playerId = playerId;
    this.pages.marrryStatus.selectedIndex = status;
    this.entry = "pupil" in row ? row : null;
    this.couple = "pupil" in row ? null : row;
    if (this.entry) this.showChild(this.entry);
    if (this.couple) this.showCouple(this.couple);
  }

  private showChild({ pupil, endMs }: MarryVo): void {
    const { btn_headLeft, txt_name, txt_money, txt_state, txt_time, btn_marry } = this.parts;
    btn_headLeft.setData(headOf(pupil));
    btn_headLeft.showName(false);
    txt_name.text = pupil.pupilName;
    txt_money.text = EuiUtils.overLength(pupil.moneySpeed);
    const offer = this.status === EpupilMarryStatus.UNMARRY ? offers[pupil.state] : "";
    const showsOffer = (isOffered: boolean) => {
      this.pages.c_tiqinstatu.selectedPage = isOffered ? "offered" : "free";
      btn_marry.title = isOffered ? "撤回" : "聯姻";
    };
    showsOffer(!!offer);
    txt_state.text = offer ?? "";
    txt_time.text = "";
    stopCountDown(txt_time);
    const over = () => {
      showsOffer(false);
      // Only the server's list makes the child free to be offered again.
      MarryReq.CSPuilUnmarriage();
    };
    if (offer && pupil.time > 0) countDown(txt_time, endMs, { over });
  }

  private showCouple(couple: proto.pupilMarriage): void {
    const { btn_headLeft, btn_headRight, txt_name, txt_date, txt_household, txt_time } = this.parts;
    const [own, other] = sidesOf(couple);
    stopCountDown(txt_time);
    this.pages.c_tiqinstatu.selectedPage = "free";
    btn_headLeft.setData(own && headOf(own));
    btn_headRight.setData(other && headOf(other));
    btn_headLeft.showName(true);
    btn_headRight.showName(true);
    txt_name.text = `世交:${other?.roleName ?? ""}`;
    txt_household.text = EuiUtils.overLength(couple.fig);
    txt_date.text = dateText(couple.p1?.time ?? 0);
  }

  private onMarry(): void {
    const { entry, playerId } = this;
    if (!entry || this.status !== EpupilMarryStatus.UNMARRY) return;
    if (offers[entry.pupil.state]) MarryReq.withdraw(entry.pupil.state, entry.index);
    else if (playerId !== NOBODY) MarryReq.propose(MarryWay.family, entry.index, playerId);
    else App.ViewMgr.openPanel("MarryProposalView", [entry]);
  }

  private onShowHeadTip(head: KitPart, side: 0 | 1): void {
    const child = this.couple ? sidesOf(this.couple)[side] : this.entry?.pupil;
    if (!child) return;
    const shows = this.status === EpupilMarryStatus.UNMARRY ? "dowry" : "income";
    root.popups.show(headDetails(child, shows, side === 1), head, "above");
  }
}
