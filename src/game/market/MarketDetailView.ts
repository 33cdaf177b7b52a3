import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import type { Point } from "../../platform/display/geometry";
import { playerHead, playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import type { MarketDetailItem } from "./MarketDetailItem";
import type { RecordLine } from "./MarketProjectDetailData";
import { MarketUtil } from "./MarketUtil";
import { showQualification } from "./qualification";
import { showRemaining } from "./remaining";

const REFRESH_MS = 60_000;
const FIGURE_SCALE = 0.45;
const FOUNDER = 1;
/** The number of seats besides that of the founder, who sits apart. */
const OTHERS = 4;

/** The five seats of a project. */
export class MarketDetailView extends BaseView.of("Market/MarketDetailView") {
  private joiner: proto.JoinerData | null = null;
  private records: readonly RecordLine[] = [];
  private figure: PersonFigure;

  override initSkin(): void {
    const { list, comp_player, comp_records } = this.parts;
    list.setRenderer(this.drawSeat, this);
    comp_records.parts.comp_box.on("tap", (touch) => touch.stop());
    this.figure = new PersonFigure(comp_player.parts.comp_spine, FIGURE_SCALE);
    const { btn_info, btn_challenge, btn_copy, btn_close } = comp_player.parts;
    btn_info.on("tap", this.openProfile, this);
    btn_challenge.on("tap", this.challenge, this);
    btn_copy.on("tap", this.copyId, this);
    btn_close.on("tap", this.hidePlayer, this);
    comp_records.parts.comp_box.parts.btn_close.on("tap", this.hideRecords, this);
  }

  override addEvent(): void {
    this.onTaps({
      btn_tips: () => App.ViewMgr.openPanel("MarketTipsView"),
      btn_record: this.showRecords,
      comp_news: this.showRecords,
      comp_records: this.hideRecords,
    });
    this.drawnOn("SYNC_PROJECT_DETAIL_DATA", "SYNC_PROJECT_LIST");
    this.onNotices({ SEE_MARKET_PLAYER_INFO: this.showPlayer, SYNC_MARKET_RECORD_DATA: this.drawRecords });
  }

  override initData(): void {
    this.setBg(PathConfig.getBigBGUrl("YX_beijing3", PathConfig.RES_SUFFIX_JPG));
    this.hideRecords();
    this.hidePlayer();
    this.addTimer(REFRESH_MS, 1, this.askServer, this);
  }

  override askServer(): void {
    MarketUtil.Ctrl.refreshDetail();
  }

  override onDispose(): void {
    const { projectDetailData } = MarketUtil.Model;
    if (projectDetailData) MarketUtil.Ctrl.leaveDetail(projectDetailData.projectId);
  }

  // --- the seats ---

  draw(): void {
    const { projectDetailData: project } = MarketUtil.Model;
    if (!project) return;
    const { parts } = this;
    this.setTitleStr(project.cfg?.project_name ?? "");
    showQualification(parts, project.cfg, project.serversData.quaData);
    showRemaining(parts.txt_time, project.serversData.endTime);
    parts.comp_founder.setData(project, FOUNDER);
    parts.list.count = OTHERS;
    this.drawRecords();
  }

  private drawSeat(index: number, seat: MarketDetailItem): void {
    const { projectDetailData } = MarketUtil.Model;
    if (projectDetailData) seat.setData(projectDetailData, FOUNDER + 1 + index);
  }

  // --- what has happened ---

  private drawRecords(): void {
    this.records = MarketUtil.Model.projectDetailData?.getRecordArrStr() ?? [];
    const { comp_news, comp_records } = this.parts;
    comp_news.parts.title.text = this.records.at(-1)?.[1] ?? "";
    comp_records.parts.comp_box.parts.list.show(this.records, (row, record) => row.setData(record));
  }

  private showRecords(): void {
    this.parts.comp_records.visible = true;
    const last = this.records.length - 1;
    if (last >= 0) this.parts.comp_records.parts.comp_box.parts.list.scrollToItem(last);
  }
  private hideRecords(): void {
    this.parts.comp_records.visible = false;
  }

  // --- who sits there ---

  private showPlayer([joiner, { x, y }]: readonly [proto.JoinerData, Point]): void {
    const { simpleRole: holder } = joiner;
    const card = this.parts.comp_player;
    if (!holder) return;
    this.joiner = joiner;
    const { btn_head, txt_name, txt_title, txt_guild, txt_id, btn_challenge } = card.parts;
    btn_head.setItemData(playerHead(holder), "", holder);
    btn_head.isShowName(false);
    txt_name.text = holder.name;
    txt_title.text = RoleUtils.getTitleByPlayerInfo(holder);
    txt_guild.text = holder.gangName || "暫無";
    txt_id.text = holder.roleId;
    btn_challenge.visible = holder.roleId !== App.roleData.id;
    card.visible = true;
    // The card lies over the title as well.
    this.contentPane?.addChild(card);
    this.figure.show(playerLook(holder));
    const top = this.contentPane?.y ?? 0;
    card.setXY(Math.max(0, Math.min(x, App.stage.width - card.width)), Math.max(0, y - card.height) - top);
  }

  private hidePlayer(): void {
    this.parts.comp_player.visible = false;
  }

  private openProfile(): void {
    this.hidePlayer();
    if (this.joiner?.simpleRole) RoleUtils.seeOtherPlayerInfo(this.joiner.simpleRole.roleId);
  }

  private challenge(): void {
    this.hidePlayer();
    const { projectDetailData } = MarketUtil.Model;
    if (!this.joiner || !projectDetailData) return;
    if (this.joiner.seat === FOUNDER) App.TipsMgr.ErrorInfo("不能挑戰立項人");
    else MarketUtil.Ctrl.CS_Challenge(projectDetailData.projectId, this.joiner.seat);
  }

  private copyId(): void {
    if (Util.CopyToClipboard(this.parts.comp_player.parts.txt_id.text)) App.TipsMgr.ScaleTips("復制成功");
  }
}
