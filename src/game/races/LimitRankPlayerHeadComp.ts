import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { faceOf } from "../../ui/players/showPlayer";

/** The portrait of a player on one of the first three places. */
export class LimitRankPlayerHeadComp extends BaseItemView.of("LimitRank/HeadItem") {
  private player: proto.SimpleRoleData | null = null;

  override addEvent(): void {
    this.on("tap", this.onTap, this);
  }

  setPlayerInfo(player: proto.SimpleRoleData | null | undefined, place: number): void {
    this.player = player ?? null;
    const face = player && faceOf(player);
    this.pages.c1.selectedIndex = place - 1;
    this.title = face?.name ?? "虛位以待";
    this.icon = face?.head ?? "";
    this.pages.c_has.selectedPage = player ? "player" : "nobody";
  }

  private onTap(): void {
    if (this.player) App.RoleHeadInfo.openRoleHead(this.player, this.toStage(), false, this);
  }
}
