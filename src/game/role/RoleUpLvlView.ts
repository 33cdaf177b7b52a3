import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { pairIn, pairsIn } from "../../data/lists";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import type { KitPart } from "../../platform/kit/KitObject";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { ownLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { putGridItem } from "../../ui/items/cells";
import { showContent } from "../../ui/targets/showChest";
import { BuildConts } from "../buildings/BuildConts";
import { TaskUtil } from "../tasks/TaskUtil";
import { inMissionOrder, isAboutIncome, isDone, missionOf } from "./castleMissions";
import { type Grade, showFlag, unlockTextAcross } from "./grades";
import { PagedCards } from "./PagedCards";

/** Height of the scene above the desk, for which it was painted, and what the eave covers of it. */
const [ROOM, EAVE] = [647, 95];
const [LEAST, MOST] = [0.7, 1.25];

/** The way to the next grade: what it asks for, what it brings. */
export class RoleUpLvlView extends BaseView.of("Role/RoleUpLvl") {
  private me: PersonFigure;
  private cards: PagedCards;
  private ahead: readonly Grade[] = [];

  override initSkin(): void {
    this.default_show_hide_animation = true;
    const { list_preview, btn_box, btn_up } = this.parts;
    this.me = new PersonFigure(this.scene.parts.comp_me, "fit");
    list_preview.setRenderer((index, card) => {
      const grade = this.ahead[index];
      if (grade) card.setData(grade);
    });
    this.cards = new PagedCards(this.parts, list_preview, (index) => this.showCard(index));
    hangBadge(btn_box, () => canClaim());
    hangBadge(btn_up, isReady);
  }

  override addEvent(): void {
    this.onTaps({
      btn_up: this.rise,
      btn_box: () => sendOnce("CSGetDailyReward", {}),
      btn_boxOpen: this.tellReward,
      btn_preview: this.turn,
    });
    this.onNotices({
      UPDATE_ROLE_LVL: this.showOwnGrade,
      SNYC_CASTLE_TASK: this.showMissions,
      UPDATE_ROLE_AWARD: this.showBox,
      ROLE_INIT_FINISH: this.showBox,
    });
  }

  override initData(): void {
    App.ViewMgr.closePanel("BuildToolView");
    App.ViewMgr.closePanel("BuildInfoView");
    this.pages.view.selectedPage = "missions";
    this.me.show(ownLook());
    this.showBox();
    this.showMissions();
    this.parts.list.scrollToItem(0);
    this.showOwnGrade();
    this.contentPane?.playTransition("t0", {
      onEnd: () => this.sendNotification("UPDATE_GUIDE_POS_ROLL"),
    });
  }

  override askServer(): void {
    send("CSgetCastleInfo", {});
  }

  override hide(): void {
    if (this.isShowing && !this.isClosing) this.contentPane?.playTransition("t0", { backwards: true });
    super.hide();
  }

  override onResize(): void {
    super.onResize();
    const { scene } = this;
    scene.scaleX = scene.scaleY = Math.max(LEAST, Math.min((scene.y - EAVE) / ROOM, MOST));
  }

  private get scene() {
    return this.parts.frame.parts.comp_scene;
  }

  private get isPreview(): boolean {
    return this.pages.view.selectedPage === "preview";
  }

  // --- the player's grade and the next one ---

  private showOwnGrade(): void {
    if (this.isPreview) return;
    const { lvl } = App.roleData;
    this.showGrades(lvl);
    this.showCastle(lvl);
    const next = App.roleData.nextIdentityGradeVO();
    const { group_gain, item_reward, txt_unlock, group_summit, btn_preview } = this.parts;
    group_summit.visible = !next;
    const reward = pairIn(next?.reward1);
    group_gain.visible = btn_preview.visible = !!next;
    item_reward.visible = !!reward[0];
    if (reward[0]) putGridItem(item_reward, reward);
    txt_unlock.text = next ? unlockTextAcross(next.id) : "";
  }

  private showGrades(level: number): void {
    const { comp_now, comp_next, img_glow } = this.parts;
    const next = App.roleData.getIdentityGrade(level + 1);
    showFlag(comp_now, App.roleData.getIdentityGrade(level));
    showFlag(comp_next, next);
    comp_next.visible = img_glow.visible = !!next;
  }

  private showCastle(level: number): void {
    const castle = App.BuildUtils.createBuildData(BuildConts.CASTLE_ID, level);
    if (castle) this.scene.parts.loader_castle.url = castle.getBuildTexture();
  }

  // --- missions ---

  private showMissions(): void {
    const { list } = this.parts;
    list.show(inMissionOrder(App.roleData.castleMissionArr), (row, mission) => row.setData(mission));
    this.openWay();
    drawBadges();
  }

  /** When the player may rise, or has reached the top, the mist parts and the flag beats in the wind. */
  private openWay(): void {
    const isOpen = isReady() || App.roleData.isMaxLvl();
    this.scene.parts.comp_mist.pages.way.selectedPage = isOpen ? "open" : "hidden";
    this.parts.comp_next.getTransition("beat")?.playWhile(isOpen);
  }

  /** Where the guide points: at an open mission not about income, which has guides of its own, or at the rise. */
  getWayOn(): KitPart | null {
    const { btn_up, list } = this.parts;
    const next = App.roleData.castleMissionArr.findIndex((one) => !isDone(one) && !isAboutIncome(one));
    return isReady() ? btn_up : (list.rowAt(Math.max(0, next))?.parts.btn_go ?? null);
  }

  private rise(): void {
    const { roleData, TipsMgr, SoundMgr } = App;
    const isTop = roleData.isMaxLvl();
    if (isTop || !roleData.castleMissionArr.every(isDone)) {
      TipsMgr.ErrorInfo(isTop ? "已經最大級" : "要求的任務未完成");
      SoundMgr.playEffect(SoundConst.BTN_RETURN);
      return;
    }
    SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    sendOnce("CSUpgradeLevel", {});
  }

  // --- the day's reward ---

  private showBox(): void {
    const { btn_box, btn_boxOpen } = this.parts;
    btn_box.visible = canClaim();
    btn_boxOpen.visible = !btn_box.visible;
    drawBadges();
  }

  private tellReward(): void {
    showContent(this.parts.btn_boxOpen, pairsIn(App.roleData.identityGradeVO?.reward2));
  }

  // --- the grades ahead ---

  private turn(): void {
    this.pages.view.selectedPage = this.isPreview ? "missions" : "preview";
    if (!this.isPreview) {
      this.showOwnGrade();
      return;
    }
    const { lvl, identityGradeVO, allIdentityGradeArr } = App.roleData;
    const end = Math.max(identityGradeVO?.display ?? 0, lvl + 1);
    this.ahead = allIdentityGradeArr.filter(({ id }) => id >= lvl && id < end);
    this.cards.begin(this.ahead.length);
  }

  private showCard(index: number): void {
    const grade = this.ahead[index];
    if (!grade || !this.isPreview) return;
    this.showGrades(grade.id);
    if (App.roleData.getIdentityGrade(grade.id + 1)) this.showCastle(grade.id + 1);
  }
}

const isReady = (): boolean => !App.roleData.isMaxLvl() && App.roleData.castleMissionArr.every(isDone);

/** Whether the day's reward can be claimed; beginners have none yet. */
const canClaim = (): boolean => App.roleData.isCanAward && App.roleData.lvl > 1;

export class RoleUpLvlItem extends BaseItemView.of("Role/RoleUpLvlItem") {
  private record: proto.MissionData;

  override addEvent(): void {
    this.onTaps({ btn_go: this.goThere });
  }

  setData(record: proto.MissionData): void {
    this.record = record;
    const mission = missionOf(record);
    if (!mission) return;
    const { txt_desc, pro_bar } = this.parts;
    const { state } = this.pages;
    if (isDone(record) && state.selectedPage === "doing") this.playTransition("stamp");
    state.selectedPage = isDone(record) ? "done" : "doing";
    txt_desc.text = mission.text;
    pro_bar.max = mission.goal;
    pro_bar.value = mission.value;
    pro_bar.title = [mission.value, mission.goal].map((count) => EuiUtils.overLength(count)).join("/");
  }

  private goThere(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    const { way = "", guideGroup = 0 } = missionOf(this.record) ?? {};
    const leave = () => App.ViewMgr.closePanel("RoleUpLvlView");
    TaskUtil.goBy({ doIt: way, guideGroup }, { forTown: leave, forScreen: leave });
  }
}
