import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { CN } from "../../core/text/CN";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { after } from "../../platform/time/Timers";
import { tween } from "../../platform/time/Tween";
import { SECOND_MS } from "../../platform/time/units";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { checkCanBuildRed } from "./businesses";
import { CastleButton } from "./CastleButton";
import { TradeButton } from "./TradeButton";

/** How high the buttons are above the lower edge of the screen: usually, and while a panel is open there. */
const USUAL_PLACE = 400;
const RAISED_PLACE = 540;
const MOVE_MS = 200;
const CASTLE_MS = 800;
/** How long after the main view the buttons appear. */
const SHOW_MS = 1000;

/** The round buttons over the estate: ship orders, the player's rank, and building. */
export class MainBuildIconView extends BaseSimpleView.of("Main/MainBuildIcon") {
  private trade: TradeButton;
  private castle: CastleButton;
  /** The build button glows. */
  private isPointedOut = false;

  override initSkin(): void {
    const { btn_maoyi, btn_chengbao, btn_jianzhu } = this.parts;
    this.trade = new TradeButton(btn_maoyi);
    this.castle = new CastleButton(btn_chengbao);
    btn_chengbao.visible = btn_jianzhu.visible = false;
    after(SHOW_MS, () => {
      if (App.roleData.openingAni !== -1) this.showButtons();
    });
    hangBadge(
      btn_jianzhu,
      () => RedPointUtil.getPoinFlagBySysId(EsystemType.BuildScene) || checkCanBuildRed(),
    );
  }

  override addEvent(): void {
    this.onTaps({
      btn_jianzhu: this.toggleTool,
      btn_chengbao: this.onCastle,
      btn_maoyi: () => this.trade.open(),
    });
    this.onNotices({
      HIDE_MAIN_BUILD_ICON: this.setVisible,
      BUILD_SET_EDIT_MODE_TRUE: this.toggleTool,
      UPDATE_BUILDICON_LABLE: this.showMode,
      CHANGE_TASK_VIEW_POS: this.onPanels,
      SHOW_SIMPLEGUIDE: this.pointOut,
      SNYC_CASTLE_TASK: () => this.castle.draw(),
      Build_PlayChengBao_Eff: this.onArrival,
      UPDATE_SYSTEM_OPEN: this.showTrade,
      Order_Info_Update: this.showTrade,
      Order_Update_NewOne: this.showTrade,
      Order_Not_Trade_Order: this.showTrade,
    });
  }

  override initData(): void {
    this.y = App.stage.height - USUAL_PLACE;
    this.showMode();
    this.showTrade();
    this.addTimer(SECOND_MS, -1, this.onSecond, this);
  }

  private setVisible(isVisible: boolean): void {
    this.visible = isVisible;
  }

  private onPanels(place: 0 | 1 | 2): void {
    const { ViewMgr } = App;
    this.showTrade();
    if (!place && (ViewMgr.isShow("BuildToolView") || ViewMgr.isShow("BuildInfoView"))) return;
    const y = App.stage.height - (place ? RAISED_PLACE : USUAL_PLACE);
    tween<MainBuildIconView>(this).to({ y }, MOVE_MS, "quadOut");
  }

  private showButtons(): void {
    const { btn_chengbao, btn_jianzhu } = this.parts;
    btn_chengbao.visible = btn_jianzhu.visible = true;
    this.castle.draw();
  }

  /** The light of the opening story has reached the place of the castle's button, and the buttons come out of it. */
  private onArrival(): void {
    this.castle.arrive(() => {
      this.showButtons();
      this.sendNotification("Build_AFTER＿PLOT＿END");
    });
  }

  // --- building ---

  /** While the build mode is on, the button leaves it. */
  private showMode(): void {
    const isOn = !!App.LayerMgr.mainScene?.isEditMode;
    const { btn_jianzhu } = this.parts;
    btn_jianzhu.pages.c1.selectedPage = isOn ? "leave" : "build";
    btn_jianzhu.title = isOn ? CN.BTN_EXIT : CN.BTN_BUILD;
  }

  private toggleTool(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_BUILDING, true).val) return;
    const tool = App.ViewMgr.getView("BuildToolView");
    const wasPointedOut = this.isPointedOut;
    if (wasPointedOut) EffUtils.removeGlow();
    this.isPointedOut = false;
    // The guide wants the build tool to be open.
    const isWanted = wasPointedOut || App.GuideMgr?.currStepCfg?.viewName === "BuildToolView";
    if (!tool?.isUp) App.ViewMgr.openPanel("BuildToolView");
    else if (!isWanted) App.ViewMgr.closePanel("BuildToolView");
  }

  /** Lets the build button glow: the building to which the player is led isn't built yet. */
  private pointOut(): void {
    this.isPointedOut = true;
    EffUtils.setGlowFilter(this.parts.btn_jianzhu);
  }

  // --- the others ---

  private onCastle(event: TouchEvent): void {
    event.stop();
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    App.ViewMgr.closePanel("BuildToolView");
    App.LayerMgr.mainScene?.showCastle(CASTLE_MS, () => App.ViewMgr.bringPanel("RoleUpLvlView"));
  }

  private showTrade(): void {
    this.trade.show();
  }
  private onSecond(): void {
    this.trade.showTime();
  }
}
