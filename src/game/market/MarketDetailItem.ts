import { App } from "../../core/App";
import { overLength } from "../../core/eui/numbers";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import type { MarketProjectDetailData } from "./MarketProjectDetailData";
import { MarketUtil } from "./MarketUtil";
import { qualificationIcon } from "./qualification";
import { seatedPicture } from "./seatedPicture";

const FOUNDER = 1;
const BETWEEN_NODS_MS = 1100;

/** A seat of a project. A tap shows who sits there, or takes the next free seat. */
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
        if (joiner.seat === this.seat) this.show(joiner, true);
      },
    });
  }

  setData(project: MarketProjectDetailData, seat: number): void {
    const isKnown = this.project?.projectId === project.projectId && this.seat === seat;
    this.project = project;
    this.seat = seat;
    this.invites =
      !MarketUtil.Model.projectIdList.length && !project.checkIsJoin() && seat === project.seatDataLen + 1;
    this.show(project.getSeatDict(seat), isKnown);
    this.parts.comp_person.getTransition("nod")?.playWhile(true, { delay: seat * BETWEEN_NODS_MS });
  }

  /** Shows who has the seat. Somebody who takes it while the player looks on is seen sitting down. */
  private show(joiner: proto.JoinerData | undefined, isKnown: boolean): void {
    const comes = isKnown && joiner && joiner.simpleRole?.roleId !== this.joiner?.simpleRole?.roleId;
    this.joiner = joiner;
    const { parts } = this;
    const { simpleRole: holder, qualifications = 0 } = joiner ?? {};
    const isMine = holder?.roleId === App.roleData.id;
    const cloth = isMine ? "Mine" : this.seat === FOUNDER ? "Founder" : "";
    this.pages.c1.selectedPage = joiner ? "taken" : "free";
    parts.group_join.visible = !joiner && this.invites;
    parts.loader_table.url = `ui://Market/seatTable${joiner ? cloth : "Empty"}`;
    parts.comp_person.parts.loader_person.url = seatedPicture(holder);
    parts.txt_name.text = holder?.name ?? "";
    parts.txt_title.text = holder ? `${holder.title} ${holder.roleLevel}級` : "";
    parts.loader_qua.url = qualificationIcon(this.project?.cfg ?? null);
    parts.txt_qua.text = overLength(qualifications);
    if (comes) this.playTransition("sit");
  }

  private onTap(): void {
    if (this.joiner) this.sendNotification("SEE_MARKET_PLAYER_INFO", [this.joiner, this.toStage(0, 0)]);
    else if (this.invites && this.project) MarketUtil.Ctrl.CS_Challenge(this.project.projectId, this.seat);
  }
}
