import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { listsIn } from "../../data/lists";
import { CSystemOpen } from "../../data/tables";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ScrollView } from "../../platform/kit/list/ScrollView";
import { stopTweens } from "../../platform/time/Tween";
import { hangBadge, hasNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { CourtLife } from "./CourtLife";

interface Place {
  readonly system: EsystemType;
  readonly panel: PanelName;
  /** True if a tap on the closed feature tells why it is closed. */
  readonly tells?: boolean;
}

/** Buildings, each of which shows once its feature is open. */
const buildings = {
  btn_wife: { system: EsystemType.BosomFriend, panel: "BosomMain", tells: true },
  btn_pets: { system: EsystemType.Rare_animal, panel: "PetMainView", tells: true },
  btn_student: { system: EsystemType.PUPIL, panel: "PupilMainView" },
  btn_marry: { system: EsystemType.MARRY_SYS, panel: "MarryMainPanel" },
  btn_room: { system: EsystemType.WeaveRoom, panel: "WeaveRoomMainView", tells: true },
  btn_email: { system: EsystemType.Diplomatic_Relations, panel: "FamilyFriendMainView" },
  btn_castle: { system: EsystemType.Castle, panel: "RoleUpLvlView", tells: true },
} as const satisfies Record<string, Place>;

/** People and animals, who are always there. */
const inhabitants = {
  btn_nu: { system: EsystemType.BosomFriend, panel: "BosomMain", tells: true },
  btn_child: { system: EsystemType.PUPIL, panel: "PupilMainView", tells: true },
  btn_ma: { system: EsystemType.Rare_animal, panel: "PetMainView", tells: true },
} as const satisfies Record<string, Place>;

type BuildingName = keyof typeof buildings;
const buildingNames = Object.keys(buildings) as BuildingName[];

/** From this level on the castle always has a badge. */
const CASTLE_LEVEL = 4;

const LOW_SCREEN = 1150;
const RAISED = 90;

/** How far the signs of the houses bob, and for how long each way. */
const BOB = 10;
const BOB_MS = 700;

/** Which parts of the main view show over the inner estate. */
const pendants = [
  ["HIDE_TOPUI", true],
  ["HIDE_MAIN_LEFT_ICON", true],
  ["HIDE_MAIN_LEFT_ICON_INMANOR", false],
  ["HIDE_MAIN_RIGHT_ICON", true],
  ["HIDE_MAIN_BUILD_ICON", false],
] as const;

const openingNotes = [
  "PUPIL_LIST_UPDATE",
  "Bosom_List_Update",
  "UPDATE_ROLE_LVL",
  "Servant_List",
  "UPDATE_TASK",
  "UPDATE_SYSTEM_OPEN",
] as const;

/** The inner estate: a long picture with the houses of the family. */
export class MainSceneFuNeiUI extends BaseView.of("Main/Scene_FuNei") {
  static ins: MainSceneFuNeiUI | undefined;
  /** If this is set to `Rare_animal`, the pets come into view when the screen shows next. */
  static args: EsystemType | null = null;

  private life: CourtLife;

  static setPendant(): void {
    for (const [name, isVisible] of pendants) NotificationMgr.sendNotification(name, isVisible);
  }

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_SCENE;
    this.life = new CourtLife(this.parts);
    for (const name of buildingNames) hangBadge(this.parts[name], buildings[name].system);
    hangBadge(this.parts.btn_castle, () => App.roleData.lvl >= CASTLE_LEVEL || hasNews(EsystemType.Castle));
    MainSceneFuNeiUI.ins = App.LayerMgr.fuNeiUI = this;
  }

  override addEvent(): void {
    this.onNotices({
      UPDATE_MANSION: this.onHouse,
      HIDE_OR_MAIN_VIEW: this.onVisible,
      HIDE_OR_SHOW_FU_NEI: this.onVisible,
    });
    for (const [name, place] of Object.entries({ ...buildings, ...inhabitants })) {
      EventMgr.addClick(this.getBtn(name), () => this.enter(name, place), this);
    }
    EventMgr.addEvent(this.scroller, "scroll", this.onScroll, this);
    for (const name of openingNotes) this.addNotification(name, this.showOpened);
  }

  override initData(): void {
    App.SoundMgr.restBgSoundResRecord();
    App.SoundMgr.playBg("bgm-castle", this.clsName);
    MainSceneFuNeiUI.setPendant();
    this.visible = true;
    this.showOpened();
    if (!this.isGuided) this.scroller.scrollPane.scrollToView(this.parts.btn_tst, true, true);
    this.doGuide();
    this.life.start();
    this.stillSigns();
    for (const sign of this.signs) TweenUtils.tweenUpAndDown(sign, 0, BOB, BOB_MS);
  }

  /** On a low screen the task strip would cover the boards of the front houses. */
  override onResize(): void {
    super.onResize();
    this.scroller.y = App.stage.height < LOW_SCREEN ? -RAISED : 0;
  }

  override onDispose(): void {
    this.life.stop();
    this.stillSigns();
  }

  private get signs() {
    return buildingNames.map((name) => this.parts[name].parts.sign);
  }

  private stillSigns(): void {
    for (const sign of this.signs) {
      stopTweens(sign);
      sign.y = sign.designY;
    }
  }

  getBtn(name: string): KitPart | null {
    return this.contentPane?.getChild<KitPart>(name) ?? null;
  }

  /** Brings a house to the middle of the screen. */
  scrollToView({ x, width }: KitPart): void {
    const { scrollPane, viewWidth } = this.scroller;
    scrollPane.scrollTo(x + (width - viewWidth) / 2, 0, true);
  }

  doGuide(): void {
    if (MainSceneFuNeiUI.args !== null) this.scrollToView(this.parts.btn_pets);
    MainSceneFuNeiUI.args = null;
  }

  /** True while the guide points at something here: it scrolls there itself. */
  private get isGuided(): boolean {
    return [App.GuideMgr, App.GuideCommonMgr].some((guide) => guide?.currStepCfg?.viewName === this.clsName);
  }

  private get scroller(): ScrollView {
    return this.contentPane as ScrollView;
  }

  private enter(name: string, { system, panel, tells }: Place): void {
    if (name in buildings) App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    if (!App.SysOpenMgr.checkIsOpen(system, tells).val) return;
    if (name === "btn_pets") EffUtils.removeGlow();
    App.ViewMgr.openPanel(panel);
  }

  private showOpened(): void {
    for (const name of buildingNames) {
      this.parts[name].visible = SystemUtils.checkIsOpenBySysId(buildings[name].system);
    }
  }

  /** Shows the weaving room as soon as the new house has one, before the server opens the feature. */
  private onHouse(): void {
    const [[, needed] = []] = listsIn(CSystemOpen.take(EsystemType.WeaveRoom)?.condition);
    if (needed !== undefined) {
      this.parts.btn_room.visible = App.MoveHouseUtils.getMyHouseId() >= needed;
    }
  }

  private onVisible(isVisible: boolean): void {
    this.visible = isVisible;
  }

  private onScroll(): void {
    this.sendNotification("UPDATE_GUIDE_BUILD_POS");
  }
}
