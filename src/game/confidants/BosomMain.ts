import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EffUtils } from "../../core/effects/EffUtils";
import { EventMgr } from "../../core/events/EventMgr";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import type { KitPart } from "../../platform/kit/KitObject";
import { hangBadge } from "../../ui/badge/news";
import { showJobs } from "../../ui/choose/jobs";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { TaskUtil } from "../tasks/TaskUtil";
import { BosomConst, BosomType } from "./BosomConst";
import type { BosomData } from "./BosomData";
import { BosomLineItem } from "./BosomLineItem";
import { BosomUtils } from "./BosomUtils";
import { bosomRows } from "./bosomRows";

const marked = (value: number) => `[color=#DD6B3E]${value}[/color]`;
/** Main tasks that are about talks and outings. */
const TALK_TASKS = [114, 119];
/** How far the portraits swing when the screen opens, and when the list stops. */
const [OPENING_SWING, LIST_SWING] = [7, 2];

/** The portraits of all confidants: those whom the player has met first. */
export class BosomMain extends BaseView.of("BosomFriend/Main") {
  static override readonly FuncId = EsystemType.BosomFriend;

  private rows: BosomData[][] = [];
  private job = BosomType.All;
  private hearts: MovieClipBase | undefined;

  override initSkin(): void {
    const { list_show, list_tab, btn_talk } = this.parts;
    list_show.setItemPicker(
      (index) => `ui://BosomFriend/${this.rows[index]?.length ? "BosomtLineItem" : "BosomtEmptyItem"}`,
    );
    showJobs(list_tab, (job) => job !== this.job && this.showJob(job));
    hangBadge(btn_talk, () => BosomUtils.RedPointMgr.getDateRedPoint());
  }

  override addEvent(): void {
    const open = (panel: PanelName) => () => App.ViewMgr.openPanel(panel);
    this.onTaps({
      btn_add: this.onSpirit,
      btn_beauty: open("BosomBeautyDirectoryPanel"),
      btn_skill: open("BosomSkillDetailsPanel"),
      btn_condition: open("BosomConditionPanel"),
      btn_talk: this.onTalk,
    });
    this.drawnOn(
      "Bosom_List_Update",
      "Bosom_Update_Info",
      "Bosom_Activity_Update",
      "Bosom_TalkHeart_Update",
      "Bosom_Power_Update",
      "UPDATE_ROLE_LVL",
    );
    EventMgr.addEvent(this.parts.list_show, "scroll", this.onScroll, this);
    EventMgr.addEvent(this.parts.list_show.scrollPane, "scrollEnd", this.onScrollEnd, this);
  }

  override initData(): void {
    this.parts.list_tab.selectedIndex = BosomType.All;
    this.showJob(BosomType.All);
    this.swing(OPENING_SWING);
    this.hearts = PoolMgr.create(MovieClipBase, "BosomMain");
    this.hearts.playMcByName("bosom_dateBtn");
    this.parts.btn_talk.parts.comp_effect.addChild(this.hearts);
    if (TALK_TASKS.some((condition) => TaskUtil.isTypeTask(condition))) {
      EffUtils.setGlowFilter(this.parts.btn_talk);
    }
  }

  override onDispose(): void {
    EffUtils.removeGlow();
    stopCountDown(this.parts.txt_energy);
    this.parts.list_show.count = 0;
    if (this.hearts) PoolMgr.recover(this.hearts);
    this.hearts = undefined;
  }

  /** For the guide: a card of the first row, even if the player has scrolled that away. */
  getBosomItemByIndex(index: number): KitPart | null {
    this.parts.list_show.scrollToItem(0);
    return this.lines[0]?.parts.list_item.rowAt(index) ?? null;
  }

  /** The rows in view that hold portraits. */
  private get lines(): BosomLineItem[] {
    return this.parts.list_show.rowsInView.filter((row) => row instanceof BosomLineItem);
  }

  // --- the wall ---

  private showJob(job: BosomType): void {
    this.job = job;
    this.showConfidants();
    this.parts.list_show.scrollToItem(0);
  }

  draw(): void {
    this.showConfidants();
    this.parts.txt_friendship.text = `总影响力：${marked(BosomUtils.allFriendPoint())}`;
    this.parts.txt_charm.text = `总荣誉：${marked(BosomUtils.allCharmPoint())}`;
    this.showSpirit();
  }

  private showConfidants(): void {
    const owned = BosomUtils.getActBosomAry(this.job);
    const missing = BosomUtils.getNoActAry(this.job);
    const { txt_count, btn_condition, list_show } = this.parts;
    txt_count.text = `贵族數量：${marked(owned.length)}`;
    btn_condition.visible = missing.some(({ ConfigGet }) => ConfigGet);
    this.rows = bosomRows(owned, missing, App.roleData.lvl);
    list_show.show(this.rows, (row, confidants) => {
      if (row instanceof BosomLineItem) row.itemData = confidants;
    });
  }

  private onScroll(): void {
    this.sendNotification("UPDATE_GUIDE_POS_ROLL");
  }
  private onScrollEnd(): void {
    this.swing(LIST_SWING);
  }
  private swing(degrees: number): void {
    for (const line of this.lines) line.swing(degrees);
  }

  // --- spirit and talks ---

  /** Shows how much spirit is left or, without any, how long until there is some. */
  private showSpirit(): void {
    const { powerCount, recoverTime } = BosomUtils.Model;
    const limit = App.roleData.identityGradeVO?.talk_limit ?? 0;
    const { txt_energy } = this.parts;
    if (powerCount > 0 || limit <= 0) {
      stopCountDown(txt_energy);
      txt_energy.text = `${powerCount}/[color=#bd5a48]${limit}[/color]`;
    } else countDown(txt_energy, recoverTime);
  }

  private onSpirit(): void {
    const lacks = BosomUtils.Model.powerCount <= 0 && !BagUtils.getCountById(BosomConst.VigorItemId);
    if (lacks) BagUtils.openBagGetAccessView(BosomConst.VigorItemId);
    else BagUtils.openBagDetail(BosomConst.VigorItemId, true, -1, false);
  }

  private onTalk(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    EffUtils.removeGlow();
    if (!BosomUtils.bosomCount()) App.TipsMgr.ScaleTips("请先激活贵族");
    else if (BosomUtils.Model.powerCount <= 0) this.onSpirit();
    else if (this.parts.check_ten.selected) BosomUtils.Ctrl.CS_TalkHeart(true);
    else App.ViewMgr.openPanel("BosomTalkHeartPanel");
  }
}
