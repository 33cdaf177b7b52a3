import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { playerHead } from "../../ui/figures/looks";
import type { MarketProjectData } from "./MarketProjectData";
import { MarketUtil } from "./MarketUtil";
import { showQualification } from "./qualification";
import { showRemaining } from "./remaining";

/** A project, its founder, and what it yields. */
export class MarketProjectItem extends BaseItemView.of("Market/MarketProjectItem") {
  private project: MarketProjectData | null = null;

  override addEvent(): void {
    this.onNotices({ SYNC_MARKET_PROJECT_ID_LIST: this.mark });
  }

  setData(project: MarketProjectData): void {
    this.project = project;
    const { parts } = this;
    const { cfg, type, serversData } = project;
    const { simpleRole: founder, curJoinerNum, quaData, endTime } = serversData;
    parts.txt_project.text = cfg?.project_name ?? "";
    parts.txt_name.text = founder?.name ?? "";
    parts.txt_title.text = founder?.title ?? "";
    parts.txt_level.text = `${founder?.roleLevel ?? 0}級`;
    parts.btn_head.setItemData(founder ? playerHead(founder) : "", "", founder);
    parts.btn_head.isShowName(false);
    parts.loader_type.url = PathConfig.getServantType(type);
    parts.loader_stall.url = `ui://Market/stall${type}`;
    showQualification(parts, cfg, quaData);
    parts.txt_seats.text = `${curJoinerNum}/5`;
    showRemaining(parts.txt_time, endTime);
    this.mark();
  }

  private mark(): void {
    if (!this.project) return;
    const { projectId, serversData } = this.project;
    const isMember = MarketUtil.Model.projectIdList.includes(projectId);
    const isFounder = serversData.founderRoleId === App.roleData.id;
    this.pages.mark.selectedPage = isFounder ? "founder" : isMember ? "member" : "seats";
  }
}
