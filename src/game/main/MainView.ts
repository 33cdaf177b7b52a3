import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { AppConst } from "../../core/notice/AppConst";
import type { GameNotification } from "../../core/notice/GameNotification";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { CHomePage } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick } from "../../platform/kit/list/List";
import { callPage } from "../../platform/page/page";
import { tween } from "../../platform/time/Tween";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { drawIcon, type HomeIcon, iconNotes, isShown } from "./homeIcons";
import { getHomePageData, gridRows } from "./homePage";
import type { MainDownIconView } from "./MainDownIconView";
import type { MainLeftInManorView } from "./MainLeftInManorView";
import { MainUtils } from "./MainUtils";
import { openBeside } from "./openBeside";
import { SilverIncome } from "./SilverIncome";

declare module "../../core/App" {
  interface SharedObjects {
    mainView: MainView;
  }
}

/** Of `CHomePage`. */
const GRID = 4;
/** Of the task strip beside the left edge. */
const STRIP_X = 13;
const STRIP_SLIDE_MS = 500;
/** The strip has reached its other place. */
const STRIP_MOVED_MS = 210;

/** Where the chat strip stands, by the body of the notification. */
enum ChatPlace {
  home,
  overViews,
  overPopups,
}

/** What lies over every scene of the game. It opens with the player's role and stays for good. */
export class MainView extends BaseView.of("Main/MainUI") {
  private isFirst: boolean;
  private grid: (CHomePage | null)[];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_MAIN_UI;
    this.isFullScene = this.isFirst = true;
    const { mainTop, mainMarquee, upIconList } = this.parts;
    MainUtils.silverImg = mainTop.parts.imgSilver;
    MainUtils.btn_tip = mainTop.parts.btn_tip;
    new SilverIncome().start();
    App.LayerMgr.addTo("LAYER_TOP", mainMarquee);
    upIconList.setRenderer(this.drawGridIcon, this);
    this.hideUnwritten();
    if (App.roleData.openingAni === -1) this.setInitViewStatus();
    App.mainView = this;
  }

  /** Parts whose feature isn't written have nothing to show. */
  private hideUnwritten(): void {
    const { MainBuildIcon, MainBuildRecord, mainChat, mainTask } = this.parts;
    for (const part of [MainBuildIcon, MainBuildRecord, mainChat, mainTask]) {
      if (!((part as Component) instanceof BaseSimpleView)) part.visible = false;
    }
  }

  /** The scene and the bar tell what shows over them: by then every part of the main view has to listen. */
  override show(): void {
    const isNew = !this.isShowing;
    super.show();
    if (!isNew) return;
    openBeside("MainSceneFuNeiUI");
    openBeside("MainDownIconView");
    App.LayerMgr.addTo("LAYER_VIEW_TOP", EuiUtils.redPointspLayer);
  }

  override addEvent(): void {
    EventMgr.addEvent(this.contentPane?.getController("c1"), "change", this.onStripMoves, this);
    EventMgr.addEvent(this.parts.upIconList, "itemClick", this.onGridIcon, this);
    for (const name of iconNotes) this.addNotification(name, this.showGrid);
    this.addNotification(AppConst.HIDE_OR_MAIN_VIEW, this.onVisible);
    this.addNotification(AppConst.HIDE_MAIN_LEFT_ICON, this.onGridVisible);
    this.addNotification(AppConst.CHANGE_TASK_VIEW_POS, this.onStripPlace);
    this.addNotification(AppConst.CHANGE_CHAT_VIEW_LAYOUT, this.onChatPlace);
  }

  override initData(): void {
    this.turn("c1", 0);
    this.showGrid();
    if (!this.isFirst) return;
    this.isFirst = false;
    callPage("removeLoadingPage");
    for (const name of ["LoginServerView", "CreateRoleMainView", "LoginMainView"] as const) {
      App.ViewMgr.closePanel(name);
    }
    MainUtils.mainIsFinish = true;
    MainUtils.openOfflinePanel();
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
  private get inManor(): MainLeftInManorView {
    return this.parts.MainLeftInManor as Component as MainLeftInManorView;
  }

  /** Before the opening story only the task strip's place is kept; after it the strip slides in. */
  setInitViewStatus(): void {
    const { mainTask } = this.parts;
    const isOpening = App.roleData.openingAni === -1;
    this.turn("c2", isOpening ? 1 : 0);
    this.turn("c3", isOpening ? 1 : 0);
    if (isOpening) mainTask.x = -mainTask.width;
    else tween<Component>(mainTask).to({ x: STRIP_X }, STRIP_SLIDE_MS).call(this.onStripIn, this);
  }

  private turn(controller: "c1" | "c2" | "c3", page: number): void {
    const found = this.contentPane?.getController(controller);
    if (found) found.selectedIndex = page;
  }

  private onVisible({ body }: GameNotification<boolean>): void {
    this.visible = body;
  }

  // --- the grid at the upper right ---

  private showGrid(): void {
    this.grid = gridRows(getHomePageData(GRID).filter(isShown));
    this.parts.upIconList.count = this.grid.length;
  }

  private drawGridIcon(index: number, icon: HomeIcon): void {
    const row = this.grid[index];
    icon.alpha = row ? 1 : 0;
    icon.touchable = !!row;
    if (row) drawIcon(icon, row);
  }

  private onGridIcon({ index }: ItemClick): void {
    const row = this.grid[index];
    if (!row) return;
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    MainUtils.openEnterView(row.id);
  }

  private onGridVisible({ body }: GameNotification<boolean>): void {
    this.parts.upIconList.visible = body;
  }

  // --- task strip ---

  private onStripPlace({ body }: GameNotification<number>): void {
    const { ViewMgr } = App;
    const isCovered = ViewMgr.isShow("BuildToolView") || ViewMgr.isShow("BuildInfoView");
    const bar = App.mainDownView as MainDownIconView | undefined;
    if (body) this.turn("c1", 1);
    else if (!isCovered || bar?.isConIndex(MainDownIconEnum.GUAN_QIA)) this.turn("c1", 0);
  }

  private onStripMoves(): void {
    App.TimerMgr.regTick(STRIP_MOVED_MS, this.onStripMoved, this);
  }
  private onStripMoved(): void {
    this.sendNotification(AppConst.CHANGE_TASK_VIEW_POS_COMPLETE);
  }
  private onStripIn(): void {
    this.sendNotification(AppConst.CHECK_TASK_GUIDE_EFF_STATUS);
  }

  // --- chat strip ---

  private onChatPlace({ body }: GameNotification<ChatPlace>): void {
    const chat: Component & { updateData?(): void } = this.chatView;
    if (body === ChatPlace.home) this.contentPane?.addChild(chat);
    else App.LayerMgr.addTo(body === ChatPlace.overViews ? "LAYER_VIEW" : "LAYER_VIEW_TOP", chat);
    chat.updateData?.();
  }
}
