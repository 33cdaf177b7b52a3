import { App } from "../../core/App";
import { overLength } from "../../core/eui/numbers";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CAdorning } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { MarketProjectDetailData } from "./MarketProjectDetailData";
import { MarketUtil } from "./MarketUtil";
import { qualificationIcon } from "./qualification";

const FOUNDER = 1;

/** A seat of a project: whoever sits there can be looked at, the next free one be taken. */
export class MarketDetailItem extends BaseItemView.of("Market/MarketDetailItem") {
  private seat = 0;
  private project: MarketProjectDetailData | null = null;
  private joiner: proto.JoinerData | undefined;
  private invites = false;

  override initSkin(): void {
    this.on("tap", this.onTap, this);
  }

  override addEvent(): void {
    this.onNotices({
      SYNC_MARKET_SEAT_DATA: (joiner) => {
        if (joiner.seat === this.seat) this.show(joiner);
      },
    });
  }

  setData(project: MarketProjectDetailData, seat: number): void {
    const isSame = this.project?.projectId === project.projectId && this.seat === seat;
    const before = this.joiner?.simpleRole?.roleId;
    this.project = project;
    this.seat = seat;
    this.invites =
      !MarketUtil.Model.projectIdList.length && !project.checkIsJoin() && seat === project.seatDataLen + 1;
    const joiner = project.getSeatDict(seat);
    this.show(joiner);
    // Somebody has come while the player looks on.
    if (isSame && joiner && joiner.simpleRole?.roleId !== before) this.playTransition("sit");
  }

  private show(joiner: proto.JoinerData | undefined): void {
    this.joiner = joiner;
    const { parts } = this;
    const { simpleRole: holder, qualifications = 0 } = joiner ?? {};
    const isMine = holder?.roleId === App.roleData.id;
    const cloth = isMine ? "Mine" : this.seat === FOUNDER ? "Founder" : "";
    this.pages.c1.selectedPage = joiner ? "taken" : "free";
    parts.group_join.visible = !joiner && this.invites;
    parts.loader_table.url = `ui://Market/seatTable${joiner ? cloth : "Empty"}`;
    parts.loader_person.url = holder
      ? PathConfig.getDinerIcon(CAdorning.take(holder.headId)?.painting ?? "")
      : "";
    parts.txt_name.text = holder?.name ?? "";
    parts.txt_title.text = holder ? `${holder.title} ${holder.roleLevel}級` : "";
    parts.loader_qua.url = qualificationIcon(this.project?.cfg ?? null);
    parts.txt_qua.text = overLength(qualifications);
  }

  private onTap(): void {
    if (this.joiner) this.sendNotification("SEE_MARKET_PLAYER_INFO", [this.joiner, this.toStage(0, 0)]);
    else if (this.invites && this.project) MarketUtil.Ctrl.CS_Challenge(this.project.projectId, this.seat);
  }
}
