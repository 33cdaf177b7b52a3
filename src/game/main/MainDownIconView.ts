import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { PanelResCfg } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import { drawBadges, hangBadge, hasNews } from "../../ui/badge/news";
import { MainDownIconEnum, type TabRequest } from "../../ui/jump/MainDownIconEnum";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { BagMainPanel } from "../bag/BagMainPanel";
import { estate } from "./estate";
import { MainSceneFuNeiUI } from "./MainSceneFuNeiUI";
import { MainUtils } from "./MainUtils";
import { isYoungRole, REMINDER_MS } from "./reminders";
import { type Tab, tabs } from "./tabs";

const { FU_NEI, STORE, GUAN_QIA, FU_WAI } = MainDownIconEnum;

/** The bar at the bottom: one of its six tabs is selected, and its scene shows. */
export class MainDownIconView extends BaseView.of("Main/MainDownIcon") {
  /** The last tab that was really entered. */
  private lastIndex: MainDownIconEnum = FU_NEI;
  /** Parameters for the scene of the tab that is just being selected. */
  private params: unknown[] | null = null;
  private sceneParams: unknown[] | null;
  private hasBegun = false;
  /** True while the tab of the chapters has a badge as a reminder. */
  private pass_redPoint: boolean;

  override initSkin(): void {
    App.mainDownView = this;
    MainUtils.bagBtn = this.parts.btn_bag;
    this.setInitViewStatus();
    for (const [tab, { button }] of Object.entries(tabs)) {
      hangBadge(this.parts[button], () => this.tabHasNews(Number(tab)), true);
    }
  }

  override addEvent(): void {
    this.onTaps({ btn_guanka: this.onChapters, btn_set: () => App.ViewMgr.openPanel("GMMainPanel") });
    this.onNotices({ OPEN_MAIN_DOWN_ICON: this.onRequest, UPDATE_SYSTEM_OPEN: this.begin });
    this.onPages({ c_mainDown: this.onChange });
    for (const tab of Object.values(tabs)) {
      const button = this.parts[tab.button];
      EventMgr.addClick(button, this.onTap, this);
      if (tab.painting) EventMgr.addEvent(button, "touchBegin", () => fetchPainting(tab), this);
    }
  }

  override initData(): void {
    // The bar goes below popups that are announced at the login, which may have loaded sooner.
    this.parent?.setChildIndex(this, 0);
    this.remind();
    // Without a server, nothing tells which features are open.
    if (SystemUtils.Model.isTold || !App.NetManager.isLetIn) this.begin();
  }

  override askServer(): void {
    App.LimitRankUtil.req_limitRank_settlement_proto();
  }

  isConIndex(tab: MainDownIconEnum): boolean {
    return this.selection.selectedIndex === tab;
  }

  /** Hides the bar until the opening story is over. */
  setInitViewStatus(): void {
    this.pages.c1.selectedPage = App.roleData.openingAni === -1 ? "opening" : "normal";
  }

  /**
   * Begins in the inner estate, or in the town if there is none yet. What is open may be told a moment later than the
   * role; a player who has gone elsewhere by then stays there.
   */
  private begin(): void {
    if (this.hasBegun) return;
    this.hasBegun = true;
    if (!this.isConIndex(FU_NEI)) return;
    if (App.SysOpenMgr.checkIsOpen(EsystemType.Castle_97).val) this.loadScene(FU_NEI);
    else this.selection.selectedIndex = STORE;
  }

  private get selection() {
    return this.pages.c_mainDown;
  }

  // --- tabs ---

  /**
   * Selects a tab that something has asked for. Jumps to the suburb open their screens over the estate: only a tap on
   * its tab leads there.
   */
  private onRequest(wanted: TabRequest = FU_NEI): void {
    App.ViewMgr.cleanAndShowScene();
    const [tab, params] = typeof wanted === "number" ? [wanted] : wanted;
    this.params = params ?? null;
    this.selection.selectedIndex = tab === FU_WAI ? STORE : tab;
    this.params = null;
  }

  /** A tap on another tab has selected it by now. A scene that isn't there, for whatever reason, is loaded again. */
  private onTap(): void {
    App.ViewMgr.cleanAndShowScene();
    const tab = this.selection.selectedIndex as MainDownIconEnum;
    const isThere = tab === STORE ? estate.isEntered : App.ViewMgr.isShow(tabs[tab].scene);
    if (!isThere) this.loadScene(tab);
  }

  private onChange(): void {
    const tab = this.selection.selectedIndex as MainDownIconEnum;
    if (!this.canEnter(tab)) {
      this.selection.selectSilently(this.lastIndex);
      return;
    }
    this.sceneParams = this.params;
    App.ViewMgr.cleanAllScene();
    if (tab !== MainDownIconEnum.BAG) BagMainPanel.tagFrom = "";
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    if (tab !== STORE) estate.leave();
    this.lastIndex = tab;
    this.enter(tab);
  }

  private canEnter(tab: MainDownIconEnum): boolean {
    const { system, scene } = tabs[tab];
    if (system && !App.SysOpenMgr.checkIsOpen(system, true).val) return false;
    return tab === STORE || App.ViewMgr.checkIsCanOpen(scene);
  }

  private enter(tab: MainDownIconEnum): void {
    const { music } = tabs[tab];
    if (tab === STORE) estate.prepare();
    // Nothing of the estate is left to be tapped while the other scene loads.
    else if (tab === FU_NEI) MainSceneFuNeiUI.setPendant();
    else MainUtils.closeMainPendant();
    if (tab === GUAN_QIA) this.sendNotification("CHANGE_TASK_VIEW_POS", 0);
    if (music) {
      App.SoundMgr.restBgSoundResRecord();
      App.SoundMgr.playBg(music.name, music.owner);
    }
    this.loadScene(tab);
  }

  private loadScene(tab: MainDownIconEnum): void {
    const { scene } = tabs[tab];
    const resources = PanelResCfg.get(scene);
    if (!resources) throw new Error(`the scene ${scene} has no resources`);
    App.LoaderManager.addModuleLoad(resources.load, this.showScene, this, tab)
      .setGroupNames([resources.group])
      .setUIPackage([resources.pkg])
      .load();
  }

  /**
   * Shows a scene that has loaded, unless the player has gone on to another tab. It is brought, not opened, since a
   * panel may be open over it by now. A tap loads twice what it selects, but the scene comes once, and stays below what
   * is announced.
   */
  private showScene(tab: MainDownIconEnum): void {
    const { scene } = tabs[tab];
    if (!this.isConIndex(tab)) return;
    if (tab === STORE) estate.enter();
    else if (!App.ViewMgr.isShow(scene) && !App.ViewMgr.isComing(scene)) {
      App.ViewMgr.bringPanel(scene, this.sceneParams);
    }
  }

  // --- badges ---

  private tabHasNews(tab: MainDownIconEnum): boolean {
    const { system, news } = tabs[tab];
    if (system && !App.SysOpenMgr.checkIsOpen(system).val) return false;
    return (tab === GUAN_QIA && this.pass_redPoint && isYoungRole()) || news.some(hasNews);
  }

  private remind(): void {
    this.setReminder(true);
  }

  private onChapters(): void {
    this.setReminder(false);
  }

  private setReminder(isOn: boolean): void {
    this.pass_redPoint = isOn;
    drawBadges();
    if (isYoungRole()) this.addTimer(REMINDER_MS, 1, this.remind, this);
  }
}

/**
 * The painting of a scene may have been dropped to make room for the town: it is fetched again while the finger is
 * still down on the tab.
 */
function fetchPainting({ scene, painting }: Tab): void {
  if (!App.ViewMgr.isInitializedView(scene)) return;
  for (let i = 0; i < 3; i++) {
    const url = `resource/assets/image/place/${painting}_${i}.jpg`;
    resources.load(url, "image", Urgency.asked).catch(() => {});
  }
}
