import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { AppConst } from "../../core/notice/AppConst";
import type { GameNotification } from "../../core/notice/GameNotification";
import { PanelResCfg } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import type { Controller } from "../../platform/kit/Controller";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { EsystemType } from "../../ui/open/EsystemType";
import { estate } from "./estate";
import { MainUtils } from "./MainUtils";
import { hasNews } from "./news";
import { openBeside } from "./openBeside";
import { isYoungRole, REMINDER_MS } from "./reminders";
import { tabs } from "./tabs";

const { FU_NEI, STORE, GUAN_QIA, FU_WAI } = MainDownIconEnum;

/** Any of them can change a badge. */
const badgeNotes = [
  AppConst.RedPoint_Update,
  AppConst.Mail_Update_Info,
  AppConst.Bosom_RedPoint_Update,
  AppConst.Pet_RedPoint_Update,
  AppConst.Build_RedPoint_Update,
  AppConst.Servant_RedPoint_Update,
  AppConst.Rank_Update_RedPoint,
  AppConst.Employ_RedPoint_Update,
  AppConst.BAG_UPDATE_REDPOINT,
  AppConst.UPDATE_SYSTEM_OPEN,
  AppConst.UPDATE_ITEM,
];

type TabRequest = MainDownIconEnum | [tab: MainDownIconEnum, params?: unknown[]] | null;

/** The bar at the bottom: one of its six tabs is selected, and its scene shows. */
export class MainDownIconView extends BaseView.of("Main/MainDownIcon") {
  /** The last tab that was really entered. */
  private lastIndex: MainDownIconEnum;
  /** For the scene of the tab that is just being selected. */
  private params: unknown[] | null;
  private sceneParams: unknown[] | null;
  /** The chapters have a badge to remind of them. */
  private pass_redPoint: boolean;

  override initSkin(): void {
    this.lastIndex = FU_NEI;
    this.params = null;
    App.mainDownView = this;
    MainUtils.bagBtn = this.parts.btn_bag;
    this.setInitViewStatus();
  }

  override addEvent(): void {
    EventMgr.addEvent(this.selection, "change", this.onChange, this);
    for (const { button } of Object.values(tabs)) EventMgr.addClick(this.parts[button], this.onTap, this);
    EventMgr.addClick(this.parts.btn_guanka, this.onChapters, this);
    EventMgr.addClick(this.parts.btn_set, () => App.ViewMgr.openPanel("GMMainPanel"), this);
    this.addNotification(AppConst.OPEN_MAIN_DOWN_ICON, this.onRequest);
    for (const name of badgeNotes) this.addNotification(name, this.drawBadges);
  }

  override initData(): void {
    this.remind();
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.Castle_97).val) this.selection.selectedIndex = STORE;
    App.LimitRankUtil.req_limitRank_settlement_proto();
  }

  isConIndex(tab: MainDownIconEnum): boolean {
    return this.selection.selectedIndex === tab;
  }

  /** Until the opening story is over the bar is away. */
  setInitViewStatus(): void {
    const opening = this.contentPane?.getController("c1");
    if (opening) opening.selectedIndex = App.roleData.openingAni === -1 ? 1 : 0;
  }

  private get selection(): Controller {
    return this.contentPane?.getController("c_mainDown") as Controller;
  }

  // --- tabs ---

  /** Jumps to the suburb open their screens over the estate; only a tap on its tab leads there. */
  private onRequest({ body }: GameNotification<TabRequest>): void {
    App.ViewMgr.cleanAndShowScene();
    const [tab, params] = Array.isArray(body) ? body : [body ?? FU_NEI];
    this.params = params ?? null;
    this.selection.selectedIndex = tab === FU_WAI ? STORE : tab;
    this.params = null;
  }

  private onTap(): void {
    App.ViewMgr.cleanAndShowScene();
  }

  private onChange(): void {
    const tab = this.selection.selectedIndex as MainDownIconEnum;
    if (!this.canEnter(tab)) {
      this.selection.selectSilently(this.lastIndex);
      return;
    }
    this.sceneParams = this.params;
    this.sendNotification(AppConst.CHANGE_CHAT_VIEW_LAYOUT, 0);
    App.ViewMgr.cleanAllScene();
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
    const { scene, music } = tabs[tab];
    if (tab === STORE) estate.prepare();
    if (tab === GUAN_QIA) this.sendNotification(AppConst.CHANGE_TASK_VIEW_POS, 0);
    if (music) {
      App.SoundMgr.restBgSoundResRecord();
      App.SoundMgr.playBg(music.name, music.owner);
    }
    const resources = PanelResCfg.get(scene);
    if (!resources) throw new Error(`the scene ${scene} has no resources`);
    // No panel that was asked for before may open over the new scene.
    App.ViewMgr.currShowPanelName = scene;
    App.LoaderManager.addModuleLoad(resources.load, this.showScene, this, tab)
      .setGroupNames([resources.group])
      .setUIPackage([resources.pkg])
      .load();
  }

  /** The player may have gone on to another tab while it loaded, or have opened a panel over this one. */
  private showScene(tab: MainDownIconEnum): void {
    if (!this.isConIndex(tab)) return;
    if (tab === STORE) estate.enter();
    else openBeside(tabs[tab].scene, this.sceneParams);
  }

  // --- badges ---

  private drawBadges(): void {
    for (const [tab, { button, system, news }] of Object.entries(tabs)) {
      const isOpen = !system || App.SysOpenMgr.checkIsOpen(system).val;
      const reminds = Number(tab) === GUAN_QIA && this.pass_redPoint;
      EuiUtils.showRedPoint(this.parts[button], isOpen && (reminds || news.some(hasNews)), true);
    }
  }

  private remind(): void {
    this.setReminder(isYoungRole());
  }

  private onChapters(): void {
    this.setReminder(false);
  }

  private setReminder(isOn: boolean): void {
    this.pass_redPoint = isOn;
    this.drawBadges();
    if (isYoungRole()) this.addTimer(REMINDER_MS, 1, this.remind, this);
  }
}
