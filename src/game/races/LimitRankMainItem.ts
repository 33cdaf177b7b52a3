import { App } from "../../core/App";
import { ColorUtil } from "../../core/text/ColorUtil";
import { dayTimeText } from "../../core/text/dates";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { ActivityData } from "../../ui/activity/ActivityData";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { LimitRankUtil } from "./LimitRankUtil";

const green = (time: string) => HtmlUtil.createColor2(time, ColorUtil.C_40AD66_STR);

/** The row of a race that runs, or whose rewards can be claimed. */
export class LimitRankMainItem extends BaseItemView.of("LimitRank/LimitRankActItem_sub") {
  itemData: ActivityData;

  override addEvent(): void {
    this.on("tap", this.onTap, this);
  }

  dataChanged(): void {
    const { activityId, actCfg } = this.itemData;
    const type = actCfg?.type ?? 0;
    const { loader_title, txt_des } = this.parts;
    this.title = actCfg?.activity_name ?? "";
    this.icon = PathConfig.getBigBGUrl(`CB_MB_ditu${type}`);
    loader_title.url = `ui://LimitRank/CB_MB_chongbanghuodong_${type}`;
    this.pages.c1.selectedPage = ActivityUtils.actIsOpen(activityId) ? "running" : "paying";
    const period = LimitRankUtil.Model.getActNextTime(activityId);
    const [open, close] = period.map((ms) => dayTimeText(ms, "/"));
    txt_des.text = open ? `時間:${open}-${close}` : "";
    hangBadge(this, newsAt(EsystemType.Rank_activity, type));
    this.showTime();
  }

  showTime(): void {
    this.parts.txt_time.text = LimitRankUtil.stateDes(this.itemData.activityId, green);
  }

  private onTap(): void {
    App.ViewMgr.openPanel("LimitRankSelfPanel", [this.itemData.activityId]);
  }
}
