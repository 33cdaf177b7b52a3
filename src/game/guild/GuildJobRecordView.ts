import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { showPlace } from "../../ui/players/showPlayer";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { showFellow } from "./showMember";

const NOBODY = "無";
const countOf = ({ todayCount, tatolCount }: proto.RoleDateStruct) => `${todayCount}/${tatolCount}`;

/** Who works most for the guild. */
export class GuildJobRecordView extends BaseView.of("Guild/GuildJobRecordView") {
  override addEvent(): void {
    this.drawnOn("UPDATE_GUILD_SIDEHUSTLE_RANK");
  }

  override askServer(): void {
    GuildReq.reqCSSideHustleRoleDateStruct();
  }

  draw(): void {
    const rows = GuildUtils.getJobRankList();
    this.parts.list.show(rows, (row, record, index) => row.setData(record, index + 1));
    this.pages.c1.selectedPage = rows.length ? "list" : "nobody";
    const own = GuildUtils.getMyJobRankObj();
    this.parts.txt_place.text = own ? `${own.place}` : NOBODY;
    this.parts.txt_count.text = own ? countOf(own.row) : NOBODY;
  }
}

export class GuildJobRecordItem extends BaseItemView.of("Guild/jobRecordItem") {
  override sound = "";

  setData(record: proto.RoleDateStruct, place: number): void {
    if (record.simpleRoledata) showFellow(this, record.simpleRoledata);
    showPlace(this.parts, place);
    this.parts.txt_count.text = countOf(record);
  }
}
