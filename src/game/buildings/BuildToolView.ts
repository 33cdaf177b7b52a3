import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { CTextId } from "../../core/text/CTextId";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick } from "../../platform/kit/list/List";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import { timers } from "../../platform/time/Timers";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { BottomPanel } from "./BottomPanel";
import { BuildConts } from "./BuildConts";
import { BuildData } from "./BuildData";
import { BuildReq } from "./BuildReq";
import type { BuildToolItem } from "./BuildToolItem";
import { BuildUtils } from "./BuildUtils";
import {
  canSceneBuildCreateById,
  checkBuildIsOpen,
  checkCanBuildRed,
  getRoomFor,
  getToolList,
  reqCreateLimit,
  resetBuildSkewY,
} from "./businesses";
import { getDecorateList } from "./catalogue";
import { canPay } from "./costs";
import { EBuildType } from "./EBuildType";

const { cId_407028: ENTERED, cId_407029: LEFT } = CTextId;
const { cId_407034: ENOUGH_BUILT, cId_407005: NO_MATERIAL, cId_407046: NO_ORNAMENTS } = CTextId;
/** For how long after a refused card a touch opens the buildings of the town, instead of lifting them. */
const LOCK_MS = 3000;
/** How long the player needs to see where a new building would stand. */
const LOOK_MS = 600;
const ROAD_PICTURE = "road_5";
const tell = (text: number) => App.TipsMgr.ScaleTips(App.LangMgr.format(text));
/** Shows a tip at once, whatever else is being told. */
const refuse = (text: number) => App.TipsMgr.ErrorInfo(App.LangMgr.format(text));

function roadCard(): BuildData {
  const card = new BuildData();
  card.buildId = BuildConts.ROAD_ID;
  card.build_model = ROAD_PICTURE;
  return card;
}

/** Cards of all that can be built. A tap on one puts its building on the map, where the player says yes or no. */
export class BuildToolView extends BottomPanel.of("Build/BuildToolView") {
  /** The kind of building for which the player came. */
  override extraParams: [kind?: number];
  private cards: BuildData[] = [];
  /** Whether a touch lifts buildings; else it opens them. */
  private lockBuildState: boolean;
  /** The road card is chosen, and the player can lay one road after the other. */
  private isPaving: boolean;

  protected override get place(): 2 {
    return 2;
  }

  protected override get guidedTask(): 106 {
    return 106;
  }

  override addEvent(): void {
    this.onTaps({ list: this.onCard, btn_Buildset: this.onQuickBuild });
    this.onPages({ c1: this.onTab });
    this.onNotices({
      UPDATE_BUILD: this.showCards,
      ADD_BUILD: this.dealCards,
      MERGE_BUILD: this.showCards,
      SET_FASTBUILD: this.dealCards,
      UPDATE_ITEM: this.showCards,
      READY_BUILD: this.showChosen,
      READY_BUILD_CANCEL: this.showChosen,
      CREATE_ROAD_END: this.onPaved,
      SAVE_CREATE_ROAD: this.endPaving,
      HIDE_TOOLVIEW: this.hide,
      CLOSE_BUILD_TOOL_VIEW: this.hide,
    });
  }

  override initData(): void {
    this.isPaving = false;
    this.showBuildings();
    this.setEditMode(true);
    this.lock();
  }

  override askServer(): void {
    BuildReq.reqCSCheckBuildingOpen();
  }

  override hide(): void {
    this.leaveEditMode();
    super.hide();
  }

  override onDispose(): void {
    this.leaveEditMode();
  }

  private leaveEditMode(): void {
    if (!this.isShowing || !this.scene?.isEditMode) return;
    this.setEditMode(false);
    tell(LEFT);
  }

  private setEditMode(isOn: boolean): void {
    const { scene } = this;
    if (scene) scene.isEditMode = isOn;
    this.sendNotification("UPDATE_BUILDICON_LABLE");
  }

  /** Whether a touch may lift a building of a kind. Otherwise it opens: it can be merged and staffed. */
  getLockBuildState(kind: number): boolean {
    if (this.lockBuildState) return true;
    if (!checkCanBuildRed()) return false;
    const canBuild = canSceneBuildCreateById(kind);
    if (!canBuild) refuse(ENOUGH_BUILT);
    return canBuild;
  }

  private lock(): void {
    timers.stop(this.lock, this);
    this.lockBuildState = true;
  }

  private unlock(): void {
    this.lockBuildState = false;
    timers.start(LOCK_MS, 1, this.lock, this);
  }

  private get scene() {
    return App.LayerMgr.mainScene;
  }

  // --- cards ---

  protected override onUp(): void {
    // No tip while a new kind of building is being announced.
    if (!App.ViewMgr.announcements.areGoing) tell(ENTERED);
    this.dealCards();
    const [wanted] = this.extraParams;
    this.parts.list.scrollToItem(
      this.cards.findIndex(({ buildId }) => buildId === wanted),
      true,
    );
  }

  private onTab(): void {
    this.endPaving();
    this.dealCards();
  }

  /** Shows the tab of buildings, since no task leads to a decoration. */
  showBuildings(): void {
    this.pages.c1.selectedPage = "buildings";
  }

  /** Draws the cards anew, all with their front. */
  private dealCards(): void {
    resetBuildSkewY();
    this.showCards();
  }

  private showCards(): void {
    if (!this.isTweenEnd) return;
    const offers =
      this.pages.c1.selectedPage === "buildings"
        ? getToolList().map(({ build_id, level }) => BuildUtils.createBuildData(build_id, level))
        : [roadCard(), ...getDecorateList().map(({ id }) => BuildUtils.createBuildData(id, 1))];
    this.cards = offers.filter((card) => card !== null);
    this.showChosen();
  }

  /** The card of a kind, for the guide. */
  getCard(kind: number): KitPart | null {
    const { list } = this.parts;
    const index = this.cards.findIndex(({ buildId }) => buildId === kind);
    if (index >= 0) list.scrollToItem(index);
    return list.rowAt(index);
  }

  /** Draws the cards. The one whose building waits on the map is marked. */
  private showChosen(): void {
    const { list } = this.parts;
    list.show(this.cards, (row, card) => {
      row.show(card);
      row.isPlacing = card.buildId === this.waitingKind;
    });
    list.selectedIndex = this.cards.findIndex(({ buildId }) => buildId === this.waitingKind);
    this.sendNotification("UPDATE_GUIDE_POS");
  }

  private get waitingKind(): number | undefined {
    if (this.isPaving) return BuildConts.ROAD_ID;
    return this.scene?.newBuilding.building?.data?.buildId;
  }

  private onCard({ index, row }: ItemClick<BuildToolItem>): void {
    const card = this.cards[index];
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    row.markSeen();
    if (card && !row.turnBack()) this.choose(card, row);
    this.showChosen();
  }

  private choose(card: BuildData, row: BuildToolItem): void {
    const { buildId, cbuildBasic: kind } = card;
    const wasPaving = this.isPaving;
    this.endPaving();
    if (buildId === BuildConts.ROAD_ID) {
      if (!wasPaving) this.pave();
      return;
    }
    const { count, limit } = getRoomFor(buildId);
    if (!kind) return;
    if (count < limit && !checkBuildIsOpen(buildId)) {
      App.TipsMgr.ErrorInfo(kind.des);
      return;
    }
    if (count < limit && canPay(card.getCreateBuildCost())) {
      const before = this.scene?.newBuilding.building;
      this.sendNotification("READY_BUILD", card);
      const now = this.scene?.newBuilding.building;
      // A second tap on the card confirms the building, so it counts only once the player has seen where that stands.
      if (now && now !== before) root.deafen(row, LOOK_MS);
      return;
    }
    this.unlock();
    if (count >= limit) refuse(ENOUGH_BUILT);
    else if (kind.type === EBuildType.DECORATE) refuse(NO_ORNAMENTS);
    else {
      refuse(NO_MATERIAL);
      reqCreateLimit(buildId);
    }
  }

  private pave(): void {
    this.sendNotification("READY_BUILD_CANCEL");
    this.isPaving = true;
    root.deafen(this.parts.list);
    this.sendNotification("CREATE_ROAD");
    App.TipsMgr.ScaleTips("手指劃過空地即可鋪路，沿舊路再劃便可拆除");
  }

  private onPaved(): void {
    if (this.isPaving) this.sendNotification("CREATE_ROAD");
  }

  private endPaving(): void {
    const { scene } = this;
    this.isPaving = false;
    if (scene) scene.roads.isCreateRoad = false;
    this.showChosen();
  }

  private onQuickBuild(event: TouchEvent): void {
    event.stop();
    const popup = createObject("ui://Build/BuildFastTipsView");
    if (popup) root.popups.show(popup, this.parts.btn_Buildset, "above");
  }
}
