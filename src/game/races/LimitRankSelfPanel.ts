import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { CActivity } from "../../data/tables";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { RankTitleDesDict } from "../ranks/boards";
import { RankUtil } from "../ranks/RankUtil";
import { Folds } from "./Folds";
import { LimitRankUtil } from "./LimitRankUtil";

const NO_RESULT = 435004;
const SAMPLE = 506;

/** A race: who leads, what the places bring, and the whole board. After its end the player claims a reward here. */
export class LimitRankSelfPanel extends BaseView.of("LimitRank/LimitRankSelf") {
  static override sample = () => [SAMPLE];

  override extraParams: [activityId: number];
  private activityId: number;
  private folds: Folds;
  private wasRunning = false;

  override initSkin(): void {
    const { list_reward } = this.parts;
    this.folds = new Folds(list_reward);
    list_reward.setItemPicker(() => `ui://LimitRank/LimitRewardItem_${this.isOfGuilds ? 1 : 0}`);
  }

  override addEvent(): void {
    this.onTaps({ btn_get: this.claim });
    this.drawnOn("Rank_Update_Info", "LimitRank_Get_State_Update", "LimitRank_Settlement_State_Update");
    App.TimerMgr.regSecondUpdate(this.showTime, this);
  }

  override initData(): void {
    [this.activityId] = this.extraParams;
    const row = CActivity.take(this.activityId);
    const { list_reward, comp_finish } = this.parts;
    this.setTitleStr(row?.activity_name ?? "");
    comp_finish.parts.loader_rankName.url = row ? `ui://LimitRank/CB_BT_hd_${row.type}` : "";
    this.pages.c1.selectedPage = "rewards";
    this.folds.clear();
    const bands = LimitRankUtil.getRewardCfgAry(this.activityId);
    list_reward.show(bands, (row, band, index) => {
      row.onFold = () => this.folds.toggle(index);
      row.setData(band, bands[index - 1], this.folds.has(index));
    });
    list_reward.scrollPane.scrollToTop();
    this.showTime();
  }

  /** Asks for the board first: only players with a value on it have a reward to claim. */
  override askServer(): void {
    RankUtil.Ctrl.CS_getRankMessage(this.board);
    LimitRankUtil.Ctrl.CS_LimitReceivedData();
  }

  override onDispose(): void {
    App.TimerMgr.unRegSecondUpdate(this.showTime, this);
    App.RoleHeadInfo.closeRolePanel();
  }

  protected override get helpOf(): number | undefined {
    return LimitRankUtil.actTypeToSysId(this.activityId);
  }

  private get board(): number {
    return LimitRankUtil.actIdToRankType(this.activityId) ?? 0;
  }

  private get isOfGuilds(): boolean {
    return this.board === ActivityTypeEnum.limit_rank_guild_exp;
  }

  private get ownValue(): number {
    return RankUtil.Model.getMyValue(this.board) ?? 0;
  }

  // --- the board ---

  draw(): void {
    const { Model } = RankUtil;
    const rows = Model.getRankAry(this.board);
    const place = Model.getMyRank(this.board);
    const captions = RankTitleDesDict[this.board];
    const { comp_finish, list_rank, txt_nobody, txt_myRank, txt_myValue, txt_r_des2, txt_r_des3 } =
      this.parts;
    const { item_player_1, item_player_2, item_player_3 } = comp_finish.parts;
    for (const [i, head] of [item_player_1, item_player_2, item_player_3].entries())
      head.setPlayerInfo(rows[i]?.simpleRoleDate, i + 1);
    list_rank.show(rows, (row, data) => row.setData(data, this.board));
    txt_nobody.visible = !rows.length;
    txt_myRank.text = place < 0 ? "未上榜" : `我的排名:${place}`;
    txt_myValue.text = `${captions?.own ?? ""}${EuiUtils.overLength(this.ownValue)}`;
    txt_r_des2.text = captions?.name ?? "";
    txt_r_des3.text = captions?.value ?? "";
    this.drawClaim();
  }

  // --- its end ---

  private showTime(): void {
    this.parts.comp_finish.parts.txt_state.text = LimitRankUtil.stateDes(this.activityId);
    const isRunning = ActivityUtils.actIsOpen(this.activityId);
    if (this.wasRunning && !isRunning) {
      LimitRankUtil.req_limitRank_settlement_proto();
      // Gains in the last moments may have changed the places.
      this.askServer();
    }
    this.wasRunning = isRunning;
  }

  private drawClaim(): void {
    const { activityId, ownValue } = this;
    const canEarn = LimitRankUtil.isSettlementState(activityId) && ownValue > 0;
    const isClaimed = canEarn && LimitRankUtil.Model.getRewardState(activityId, false);
    this.pages.c2.selectedPage = !canEarn ? "closed" : isClaimed ? "claimed" : "claimable";
    this.parts.btn_get.title = isClaimed ? "已領取" : "領取獎勵";
  }

  private claim(): void {
    if (!LimitRankUtil.isSettlementState(this.activityId)) return;
    if (this.ownValue > 0) LimitRankUtil.Ctrl.CSReceivedReward(this.activityId, false);
    else App.TipsMgr.ScaleTips(App.LangMgr.format(NO_RESULT));
  }
}
