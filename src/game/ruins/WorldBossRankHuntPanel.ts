import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CWorldBoss } from "../../data/tables";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";
import { showDamageBoard } from "./damageBoard";
import { WorldBossUtil } from "./WorldBossUtil";

const { rank_worldBoss_hurt, rank_worldBoss_reward } = RankTypeEnum;

export class WorldBossRewardItem extends BaseItemView.of("WorldBoss/RankRewardItem") {
  setData({ des, reward }: Readonly<CWorldBoss>): void {
    this.parts.txt_rank.text = des;
    bagInitCFG_1_Data(this.parts.list_reward, pairsIn(reward));
  }
}

/** What the places on the board of damage bring, and who has them. */
export class WorldBossRankHuntPanel extends BaseView.of("WorldBoss/WorldRankworld") {
  static override sample = () => [rank_worldBoss_reward];

  override extraParams: [tab: RankTypeEnum];
  /** Whether the board has come since the panel last asked; then its tab doesn't ask for it again. */
  private isReq = false;

  override initSkin(): void {
    this.parts.list_reward.show(rowsOf(CWorldBoss), (row, reward) => row.setData(reward));
  }

  override addEvent(): void {
    this.asksByTab("c1");
    this.drawnOn("Rank_Update_Info");
  }

  override initData(): void {
    const [tab] = this.extraParams;
    this.pages.c1.selectSilently(Number(tab === rank_worldBoss_hurt));
    this.isReq = false;
  }

  override askAndDraw(): void {
    if (this.isReq) this.drawSoon();
    else super.askAndDraw();
  }

  override askServer(): void {
    this.isReq = false;
    if (this.isDamage)
      RankUtil.Ctrl.CS_getRankMessage(rank_worldBoss_hurt, WorldBossUtil.Model.worldBossData?.actId);
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  private get isDamage(): boolean {
    return this.pages.c1.selectedPage === "damage";
  }

  draw(): void {
    const { group_empty, btn_rankType, btn_reward } = this.parts;
    this.isReq ||= this.isDamage;
    const isEmpty = !showDamageBoard(this.parts);
    group_empty.visible = this.isDamage && isEmpty;
    this.setTitleStr((this.isDamage ? btn_rankType : btn_reward).title);
  }
}
