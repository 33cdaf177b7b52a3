import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { ELocalStorageKey } from "../../core/util/ELocalStorageKey";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { CTravelEvent } from "../../data/tables";
import { after } from "../../platform/time/Timers";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { AwardKind, type AwardRecord } from "../../ui/reward/AwardRecord";
import type { StoryParams } from "../story/StoryCtrl";
import { StoryUtils } from "../story/StoryUtils";
import { TravelConts } from "./TravelConts";
import { TravelReq } from "./TravelReq";
import { TravelScene } from "./TravelScene";
import { TravelUtils } from "./TravelUtils";

const TRAVEL_TALE = "travel";
const MUSIC = "bgm-youli";
const NEXT_TIP_MS = 300;
const [TITLE, TITLE_EFFECT] = ["ui://Travel/YL_BT_youli", "ui015"];

/** The map of journeys. Whatever happens on the way is told at its place, then its awards are shown. */
export class TravelMainPanel extends BaseView.of("Travel/TravelMainPanel") {
  static override readonly FuncId = EsystemType.TRAVEL;

  /** False while the map glides to a place: nothing else opens then. */
  private canClickStatus = true;
  /** The popup that this screen has opened and that is still to be closed. */
  private waitsFor: "AwardView" | "BosomGetPanel" | undefined;

  private scene: TravelScene;

  private get model() {
    return TravelUtils.Model;
  }

  override initSkin(): void {
    const { frame, btn_travel, btn_shijiao } = this.parts;
    this.scene = new TravelScene(frame.parts.scene_travel);
    hangBadge(btn_travel, newsAt(EsystemType.TRAVEL, TravelConts.TRAVELSUBMODULE1));
    hangBadge(btn_shijiao, newsAt(EsystemType.TRAVEL, TravelConts.TRAVELSUBMODULE2));
  }

  override addEvent(): void {
    this.onTaps({
      btn_travel: this.roll,
      btn_shijiao: () => this.isQuiet && App.ViewMgr.openPanel("TravelShijiaoView"),
      btn_psxf: () => this.isQuiet && App.ViewMgr.openPanel("TravelMeetView"),
      travelMult: this.onTen,
      btn_add: this.addSpirit,
    });
    this.drawnOn("TRAVEL_UPDATE", "TRAVEL_RETURN");
    this.onNotices({
      TRAVEL_UPDATE: this.onMap,
      TRAVEL_RETURN: this.onReturn,
      STORY_PLAYOVER: this.onTold,
      Com_Close_Reward_View: () => this.onClosed("AwardView"),
      Com_Close_view: this.onClosed,
      ROLE_INIT_FINISH: this.onLogin,
    });
  }

  override initData(): void {
    // The player may have left while the map was gliding.
    this.holdStill(false);
    this.waitsFor = undefined;
    this.isCanTravel = true;
    // A role with the same id on another server may have stored a choice that isn't open to this one yet.
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.TRAVEL_TEN).val) Util.setLocalStorage(this.storageKey, "0");
    const stored = Util.getLocalStorage(this.storageKey);
    if (stored) this.parts.travelMult.selected = Number(stored) !== 0;
    App.SoundMgr.playBg(MUSIC, this.clsName);
  }

  override askServer(): void {
    TravelReq.CSTravelDate();
  }

  /** The answer to the last journey may have been lost with the connection, so the player can travel again. */
  private onLogin(): void {
    const isOnTheWay = !this.canClickStatus || this.waitsFor || App.ViewMgr.isShow("StoryMainView");
    if (!isOnTheWay) this.isCanTravel = true;
  }

  override onResize(): void {
    super.onResize();
    this.scene.fit(App.stage.height);
  }

  override onDispose(): void {
    this.model.isTelling = false;
    TravelUtils.Ctrl.showUnseen();
  }

  /** Whether the map stands still, and the server has told what its lists show. */
  private get isQuiet(): boolean {
    return this.canClickStatus && this.model.cur_spirit !== undefined;
  }

  private get storageKey(): string {
    return App.roleData.id + ELocalStorageKey.travelTen;
  }

  private get isCanTravel(): boolean {
    return !this.model.isTelling;
  }
  private set isCanTravel(value: boolean) {
    const isOver = value && this.model.isTelling;
    this.model.isTelling = !value;
    this.parts.btn_travel.touchable = value;
    // The guide has waited until all was told.
    if (isOver) this.sendNotification("CHECK_GUIDE_STATUS", this.clsName);
  }

  // --- spirit ---

  draw(): void {
    const { cur_spirit = 0, recoversAt } = this.model;
    const { txt_tili, txt_cd } = this.parts;
    const limit = App.roleData.identityGradeVO?.travel_limit ?? 0;
    const isTired = cur_spirit <= 0;
    txt_tili.text = `體力：${cur_spirit}/${limit}`;
    txt_tili.visible = !isTired;
    txt_cd.visible = isTired;
    stopCountDown(txt_cd);
    if (isTired) countDown(txt_cd, recoversAt, { over: () => this.awake() });
  }

  /** The first point of spirit comes by itself. */
  private awake(): void {
    this.model.cur_spirit = 1;
    this.draw();
  }

  private addSpirit(): void {
    const pill = BagConsts.TILIDAN;
    if (BagUtils.getCountById(pill) > 0) BagUtils.openBagDetail(pill);
    else BagUtils.openBagGetAccessView(pill);
  }

  // --- a journey ---

  private onTen(): void {
    const { travelMult } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.TRAVEL_TEN, true).val) travelMult.selected = false;
    Util.setLocalStorage(this.storageKey, travelMult.selected ? "1" : "0");
  }

  private roll(): void {
    const { cur_spirit } = this.model;
    if (cur_spirit === undefined || !this.isCanTravel) return;
    if (cur_spirit > 0) {
      this.isCanTravel = false;
      TravelReq.CSTravel(this.parts.travelMult.selected);
      return;
    }
    App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_409001));
    TravelReq.CSCheckTravetLimit();
  }

  /** Tells adventures that wait, unless something else is under way. */
  private onMap(): void {
    if (this.isCanTravel) this.playNoCompleteEvt();
  }

  private onReturn(event: [eventId: number] | undefined): void {
    // The player may have left this screen, and come back before the answer.
    this.isCanTravel = !event;
    if (!event) return;
    if (this.model.travelCount > 0) this.showAward(true);
    else this.showStory(event[0]);
  }

  /** The map glides to where an event happens, the place shakes, then the dialogue begins. */
  private showStory(eventId: number): void {
    const { scene } = this;
    const spot = scene.getCurrObj(CTravelEvent.take(eventId)?.spot_id ?? 0);
    if (!spot) {
      this.showAward();
      return;
    }
    this.holdStill(true);
    scene.glideTo(spot);
    scene.playShake(spot, () => {
      this.holdStill(false);
      // Windows that the player has opened meanwhile would lie behind the dialogue.
      App.ViewMgr.closeDialogs();
      const story = TravelUtils.getStoryGroupId(eventId);
      if (story) StoryUtils.openStory(story, TRAVEL_TALE);
      else this.showAward();
    });
  }

  private holdStill(isStill: boolean): void {
    this.canClickStatus = !isStill;
    this.scene.setButStatus(!isStill);
  }

  private onTold([, tag]: StoryParams): void {
    if (tag === TRAVEL_TALE) this.showAward();
  }

  // --- what it brought ---

  private showAward(isBatch = false): void {
    const awards = this.model.awardList.splice(0);
    if (!awards.length) {
      this.playNoCompleteEvt();
      return;
    }
    this.waitsFor = "AwardView";
    App.CommonMgr.showAwardView(awards, false, ...(isBatch ? [TITLE, TITLE_EFFECT] : []));
    for (const [i, award] of awards.entries()) this.addTip(award, i * NEXT_TIP_MS);
  }

  /** Items and reputation get a tip; people need none. */
  private addTip({ type, baseId, count }: AwardRecord, delay: number): void {
    const itemId = { [AwardKind.item]: baseId, [AwardKind.reputation]: BagConsts.SHENGWANG }[type];
    const { topLayer } = App.LayerMgr;
    if (itemId) after(delay, () => App.TipsMgr.ResGetTips(topLayer, itemId, count, false, "+", true));
  }

  /** Other features open such popups, too: only that of this screen counts, and not before it had its turn. */
  private onClosed(popup: string): void {
    if (this.waitsFor !== popup || App.ViewMgr.announcements.newest(popup)) return;
    this.waitsFor = undefined;
    this.playNoCompleteEvt();
  }

  private playNoCompleteEvt(): void {
    const { model } = this;
    const met = model.playJIshi.splice(0);
    if (met.length) {
      this.isCanTravel = false;
      this.waitsFor = "BosomGetPanel";
      for (const cId of met) App.ViewMgr.bringPanel("BosomGetPanel", [cId]);
      return;
    }
    const left = model.noPlayEvt.length;
    if (left > 1) App.TipsMgr.ScaleTips(`前方還有${left}樁奇遇`);
    const next = model.takeNext();
    this.isCanTravel = next === undefined;
    if (next !== undefined) this.showStory(next);
  }
}
