import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { CHomePage } from "../../data/tables";
import { send } from "../../net/send";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick } from "../../platform/kit/list/List";
import { tween } from "../../platform/time/Tween";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { liftCurtain } from "./curtain";
import { drawIcon, iconNotes, isShown, timeLeft } from "./homeIcons";
import { getHomePageData, gridRows } from "./homePage";
import type { MainDownIconView } from "./MainDownIconView";
import type { MainLeftInManorView } from "./MainLeftInManorView";
import type { MainRightIconView } from "./MainRightIconView";
import { MainUtils } from "./MainUtils";
import { SilverIncome } from "./SilverIncome";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Parts of the main view come or go. */
    HIDE_OR_MAIN_VIEW: boolean;
    HIDE_OR_SHOW_FU_NEI: boolean;
    HIDE_TOPUI: boolean;
    HIDE_MAIN_LEFT_ICON: boolean;
    HIDE_MAIN_LEFT_ICON_INMANOR: boolean;
    HIDE_MAIN_RIGHT_ICON: boolean;
    HIDE_MAIN_BUILD_ICON: boolean;
    /** 0 when nothing lies over the lower part of the estate; else a building's panel or the build tool does. */
    CHANGE_TASK_VIEW_POS: 0 | 1 | 2;
    /** The screen over which the chat strip stays, if any does. */
    CHANGE_CHAT_VIEW_LAYOUT: BaseView | null;
  }
}

declare module "../../core/App" {
  interface SharedObjects {
    mainView: MainView;
  }
}

/** The group of `CHomePage` that the grid shows. */
const GRID = 4;
/** The x of the task strip in its place beside the left edge. */
const STRIP_X = 13;
const STRIP_SLIDE_MS = 500;
/** How long the task strip takes to get to its other place. */
const STRIP_MOVED_MS = 210;

/** What lies over every scene of the game. It opens with the player's role and stays for good. */
export class MainView extends BaseView.of("Main/MainUI") {
  private isFirst = true;
  private grid: (CHomePage | null)[];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_MAIN_UI;
    const { mainTop, mainMarquee } = this.parts;
    MainUtils.silverImg = mainTop.parts.imgSilver;
    MainUtils.btn_tip = mainTop.parts.btn_tip;
    new SilverIncome().start();
    App.LayerMgr.addTo("LAYER_TOP", mainMarquee);
    if (App.roleData.openingAni === -1) this.setInitViewStatus();
    App.mainView = this;
  }

  /**
   * Brings the bar last: the bar and its scenes tell what shows over them, and by then every part of the main view has
   * to listen.
   */
  override show(): void {
    const isNew = !this.isShowing;
    super.show();
    if (isNew) App.ViewMgr.bringPanel("MainDownIconView");
  }

  override addEvent(): void {
    this.onTaps({ upIconList: this.onGridIcon });
    this.onPages({ c1: this.onStripMoves });
    this.onNotices({
      HIDE_OR_MAIN_VIEW: this.onVisible,
      HIDE_MAIN_LEFT_ICON: this.onGridVisible,
      CHANGE_TASK_VIEW_POS: this.onStripPlace,
      CHANGE_CHAT_VIEW_LAYOUT: this.onChatPlace,
    });
    for (const name of iconNotes) this.addNotification(name, this.showGrid);
    this.addTimer(1000, -1, this.onSecond, this);
  }

  override initData(): void {
    this.pages.c1.selectedPage = "normal";
    this.showGrid();
    if (!this.isFirst) return;
    this.isFirst = false;
    liftCurtain();
    for (const name of ["LoginServerView", "CreateRoleMainView", "LoginMainView"] as const) {
      App.ViewMgr.closePanel(name);
    }
    MainUtils.mainIsFinish = true;
    MainUtils.openOfflinePanel();
  }

  /** The seconds that a phone has slept may not have been counted, and a new day brings new badges. */
  override askServer(): void {
    send("CSSilver", {});
    RedPointUtil.Ctrl.askAll();
  }

  get chatView() {
    return this.parts.mainChat;
  }
  get rightIconView() {
    return this.parts.MainRightIcon;
  }

  /** The entry of a feature beside the estate, unfolded and scrolled into view; none if it isn't there. */
  getMainLeftInManorId(systemId: number): KitPart | null {
    return this.inManor.reveal(({ id }) => id === systemId);
  }
  getMainLeftInManorIndex(index: number): KitPart | null {
    return this.inManor.reveal((_, at) => at === index);
  }
  /** The entry of a feature beside the inner estate, unfolded and scrolled into view; null if it isn't there. */
  getMainRightIcon(systemId: number): KitPart | null {
    const column = this.rightIconView as Component as MainRightIconView;
    return column.reveal(({ id }) => id === systemId);
  }
  private get inManor(): MainLeftInManorView {
    return this.parts.MainLeftInManor as Component as MainLeftInManorView;
  }

  /** Hides the task strip until the opening story is over; then lets it slide in. */
  setInitViewStatus(): void {
    const { mainTask } = this.parts;
    const isOpening = App.roleData.openingAni === -1;
    this.pages.c2.selectedPage = this.pages.c3.selectedPage = isOpening ? "opening" : "playing";
    if (isOpening) mainTask.x = -mainTask.width;
    else tween<Component>(mainTask).to({ x: STRIP_X }, STRIP_SLIDE_MS).call(this.onStripIn, this);
  }

  private onVisible(isVisible: boolean): void {
    this.visible = isVisible;
  }

  // --- the grid at the upper right ---

  private showGrid(): void {
    this.grid = gridRows(getHomePageData(GRID).filter(isShown));
    this.parts.upIconList.show(this.grid, (icon, row) => {
      icon.alpha = row ? 1 : 0;
      icon.touchable = !!row;
      if (!row) return;
      drawIcon(icon, row);
      icon.parts.txt_time.text = timeLeft(row);
    });
  }

  /** Looks each second whether an offer has ended, since no message tells it. */
  private onSecond(): void {
    if (this.grid.some((row) => row && !isShown(row))) this.showGrid();
    for (const [index, row] of this.grid.entries()) {
      const icon = row && timeLeft(row) ? this.parts.upIconList.rowAt(index) : null;
      if (row && icon) icon.parts.txt_time.text = timeLeft(row);
    }
  }

  private onGridIcon({ index }: ItemClick): void {
    const row = this.grid[index];
    if (!row) return;
    MainUtils.openEnterView(row.id);
  }

  private onGridVisible(isVisible: boolean): void {
    this.parts.upIconList.visible = isVisible;
  }

  // --- task strip ---

  private onStripPlace(place: 0 | 1 | 2): void {
    const { ViewMgr } = App;
    const isCovered = ViewMgr.isShow("BuildToolView") || ViewMgr.isShow("BuildInfoView");
    const bar = App.mainDownView as MainDownIconView | undefined;
    if (place) this.pages.c1.selectedPage = "aside";
    else if (!isCovered || bar?.isConIndex(MainDownIconEnum.GUAN_QIA)) this.pages.c1.selectedPage = "normal";
  }

  private onStripMoves(): void {
    this.addTimer(STRIP_MOVED_MS, 1, this.onStripMoved, this);
  }
  private onStripMoved(): void {
    this.sendNotification("CHANGE_TASK_VIEW_POS_COMPLETE");
  }
  private onStripIn(): void {
    this.sendNotification("CHECK_TASK_GUIDE_EFF_STATUS");
  }

  // --- chat strip ---

  private onChatPlace(screen: BaseView | null): void {
    const chat = this.chatView;
    const layer = screen?.parent;
    chat.removeFromParent();
    if (screen && layer) layer.addChildAt(chat, layer.getChildIndex(screen) + 1);
    else this.contentPane?.addChild(chat);
    chat.updateData();
  }
}
