import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { clockText } from "../../core/text/durations";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { showPlayer } from "../../ui/players/showPlayer";
import { packageRewardFormat } from "../../ui/reward/awards";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { WorldBossUtil } from "./WorldBossUtil";

const MUSIC = "bgm-gujiduobao";
const { Hunting, WorldBoss } = EsystemType;
/** Places of the hunt's badge, which also serves for the boss. */
const [TO_HUNT, BOXES, TO_FIGHT, SHOP, TO_CALL] = [1, 2, 3, 4, 5];

const looks = {
  boss: {
    ...{ system: WorldBoss, title: "天災首領", board: "傷害榜", end: "首領已離去" },
    ...{ ground: "WorldBoss_Bg_0", gate: "ruinGate" },
  },
  hunt: {
    ...{ system: Hunting, title: "古跡尋寶", board: "尋寶榜", end: "活动已结束" },
    ...{ ground: "G_bg", gate: "ruinDen" },
  },
} as const;

/** The gate of the ruins: by turns the giant sits behind it, or beasts hide there. */
export class WorldBossMainView extends BaseView.of("WorldBoss/Main") {
  static override FuncId: number = Hunting;

  override initSkin(): void {
    const { btn_call, btn_exchange, btn_box, btn_state } = this.parts;
    hangBadge(btn_call, newsAt(Hunting, TO_CALL));
    hangBadge(btn_exchange, newsAt(Hunting, SHOP));
    hangBadge(btn_box, newsAt(Hunting, BOXES));
    hangBadge(btn_state, newsAt(Hunting, TO_HUNT, TO_FIGHT));
  }

  override addEvent(): void {
    this.onTaps({
      btn_rank: this.showBoard,
      btn_exchange: this.visitShop,
      btn_call: () => App.ViewMgr.openPanel("WorldBossCallPanel"),
      btn_state: this.enter,
    });
    this.drawnOn("World_Boss_Info_Update");
    this.onNotices({
      ACT_Preview_Update: this.onActivity,
      ACT_Start_Update: this.onActivity,
      ACT_End_Update: this.onEnd,
      Com_Close_Reward_View: this.showBox,
    });
  }

  /** Until the server has told what is on, the gate keeps its last look. */
  override initData(): void {
    App.SoundMgr.playBg(MUSIC, this.clsName);
    const { txt_des_0, txt_des_1 } = this.parts;
    txt_des_0.text = App.LangMgr.format(CTextId.cId_20006);
    txt_des_1.text = App.LangMgr.format(CTextId.cId_422001);
  }

  override askServer(): void {
    WorldBossUtil.Ctrl.CS_HuntingData();
  }

  /** The badge is always that of the hunt, even while `FuncId` is that of the boss. */
  override onDispose(): void {
    if (WorldBossMainView.FuncId !== Hunting) RedPointUtil.handleReqPointUpdate(Hunting);
  }

  private get huntInfo() {
    return WorldBossUtil.Model.worldBossData;
  }
  private get mode(): keyof typeof looks {
    const { huntInfo } = this;
    return !huntInfo || huntInfo.actType === ActivityTypeEnum.type_world_boss ? "boss" : "hunt";
  }
  private get scene() {
    return this.parts.frame.parts.comp_scene;
  }

  // --- what shows ---

  draw(): void {
    const { system, title, board, end, ground, gate } = looks[this.mode];
    const { loader_bg, loader_gate } = this.scene.parts;
    if (this.huntInfo) WorldBossMainView.FuncId = system;
    this.pages.c2.selectedPage = this.mode;
    this.setTitleStr(title);
    this.parts.btn_rank.title = board;
    loader_bg.url = PathConfig.getBigBGUrl(ground, PathConfig.RES_SUFFIX_JPG);
    loader_gate.url = `${PathConfig.image}place/${gate}.png`;
    this.parts.txt_endDes.text = end;
    this.drawState();
    this.drawGate();
  }

  private drawState(): void {
    const { huntInfo } = this;
    if (!huntInfo) return;
    const { openTime = 0 } = huntInfo.activity ?? {};
    if (ActivityUtils.actIsOpen(huntInfo.actId)) {
      this.stopWaiting();
      this.pages.c1.selectedPage = "running";
      if (huntInfo.monster_hit_point <= 0) this.showDefeat();
    } else if (!WorldBossUtil.actIsPrevHeat(openTime)) this.showDefeat();
    else if (openTime > App.TimerMgr.serverUnixtime) this.waitFor(openTime);
  }

  private drawGate(): void {
    const { gate } = this.scene.pages;
    const state = this.pages.c1.selectedPage;
    if (this.mode === "hunt") gate.selectedPage = "den";
    else if (state === "running") gate.selectedPage = "awake";
    else gate.selectedPage = state === "waiting" ? "rising" : "fallen";
  }

  private showDefeat(): void {
    const { repsulor = null } = this.huntInfo ?? {};
    this.stopWaiting();
    this.pages.c1.selectedPage = repsulor ? "defeated" : "over";
    if (repsulor) showPlayer(this.parts.item_player, repsulor);
  }

  private waitFor(openTime: number): void {
    const { txt_time, btn_state } = this.parts;
    const isBoss = this.mode === "boss";
    this.pages.c1.selectedPage = isBoss ? "waiting" : "waitingForHunt";
    countDown(txt_time, openTime, {
      format: (seconds) => {
        const left = clockText(seconds);
        btn_state.title = isBoss ? left : "";
        return `准备中:${left}`;
      },
      over: () => this.stopWaiting(),
    });
  }

  private stopWaiting(): void {
    stopCountDown(this.parts.txt_time);
    this.parts.btn_state.title = "";
  }

  // --- activities ---

  private onActivity([activityId]: readonly [number]): void {
    if (activityId !== this.huntInfo?.actId) return;
    if (ActivityUtils.actIsOpen(activityId)) this.askServer();
    else this.draw();
  }

  private onEnd([activityId]: readonly [number]): void {
    if (activityId !== this.huntInfo?.actId) return;
    this.askServer();
    App.ViewMgr.bringPanel("WorldBossEndPanel");
  }

  /** Opens the box that an attack of the hunt has brought, after the other rewards were seen. */
  private showBox(): void {
    const { Model } = WorldBossUtil;
    const records = packageRewardFormat(Model.boxRewardAry);
    if (this.mode !== "hunt" || !records?.length) return;
    Model.boxRewardAry = [];
    App.ViewMgr.bringPanel("HuntBoxEffectPanel", [records]);
  }

  // --- buttons ---

  private showBoard(): void {
    if (this.mode === "hunt") App.ViewMgr.openPanel("RankComDialog", [RankTypeEnum.Hunt_COIN_GET]);
    else App.ViewMgr.openPanel("WorldBossRankHuntPanel", [RankTypeEnum.rank_worldBoss_reward]);
  }

  private visitShop(): void {
    App.ViewMgr.openPanel("ShopExchagenView", [ShopTypeEnum.SHOP_HUNTING]);
    if (RedPointUtil.Model.getRPModuleFlag(Hunting, SHOP)) RedPointUtil.removeReqPoint(Hunting, SHOP);
  }

  private enter(): void {
    const { huntInfo } = this;
    if (!huntInfo || !ActivityUtils.actIsOpen(huntInfo.actId)) return;
    if (!App.ServantUtil.ActServantList().length) App.TipsMgr.ErrorInfo("请先激活英雄");
    else if (this.mode === "hunt") App.ViewMgr.openPanel("HuntScenePanel");
    else {
      App.ViewMgr.openPanel("WorldBossBattlePanel");
      RedPointUtil.handRemovePoint(Hunting, TO_FIGHT);
    }
  }
}
