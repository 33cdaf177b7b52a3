import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { dinerOf, openCard } from "./guests";

/** A seat at a feast. */
export class BanquetTableItem extends BaseItemView.of("Banquet/tableItem") {
  private occupant: proto.SimpleRoleData | null = null;
  private invites = false;

  override initSkin(): void {
    this.on("tap", this.onTap, this);
  }

  /** Seats face each other, so every second one is mirrored. */
  setData(index: number, guest: proto.SimpleRoleData | null, invites: boolean): void {
    const { tableImg1, tableImg2, btn_head, btn_arrow, txt_name, txt_service } = this.parts;
    const isMine = guest?.roleId === App.roleData.id;
    this.occupant = guest;
    this.invites = invites;
    tableImg1.flipX = index % 2 === 0;
    tableImg2.flipX = !tableImg1.flipX;
    tableImg1.url = `ui://Banquet/seatTable${guest ? (isMine ? "Mine" : "") : "Empty"}`;
    this.pages.c1.selectedPage = guest ? "taken" : "free";
    btn_head.url = guest ? dinerOf(guest) : "";
    txt_name.text = guest?.name ?? "";
    txt_service.text = guest?.serverNumber ? `【${guest.serverNumber}服】` : "";
    btn_arrow.visible = invites;
  }

  private onTap({ stageY }: TouchEvent): void {
    if (this.invites) this.sendNotification("ADD_JOIN_BANQUET");
    else openCard(this.occupant, stageY, this);
  }
}
