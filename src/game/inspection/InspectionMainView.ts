import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn } from "../../data/lists";
import { CMercyBuilding } from "../../data/tables";
import type { proto } from "../../net/proto";
import { root } from "../../platform/kit/Root";
import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { BosomUtils } from "../confidants/BosomUtils";
import type { StoryParams } from "../story/StoryCtrl";
import { InspectEventCom } from "./InspectEventCom";
import { viewOf } from "./InspectPlaceItem";
import { InspectUtil } from "./InspectUtil";
import { canRise, priceOf, TEN } from "./rules";
import { showGains } from "./showGains";
import { TownLife } from "./TownLife";

const HEART = "ui://UILibNew/GYZY_TS_tubiao";
/** Places of the feature's badge that call for an inspection. */
const [TODAY, OFFER] = [1, 3];
const MODULES = [1, 2, 3, 4, 5];
/** How long each board waits before it shakes for the first time. */
const SHAKE_DELAYS_MS = [0, 100, 200, 250, 300];

/** The player pays for inspections of the town, whose places grow. Confidants who came along tell how it was. */
export class InspectionMainView extends BaseView.of("Inspection/Main") {
  static override readonly FuncId = EsystemType.Inspection;

  private life: TownLife;
  private eventCard: InspectEventCom;
  /** What the last inspection has brought, until all of it was shown. */
  private result: proto.SCDonationInfo | undefined;
  /** The dialogue about the last inspection. */
  private story: StoryParams | undefined;

  private get town() {
    return this.parts.frame.parts.scene_town;
  }
  private get btn_cost() {
    return this.parts.btn_inspect.parts.cost;
  }
  private get isTen(): boolean {
    return this.parts.btn_sel.selected;
  }

  override initSkin(): void {
    this.life = new TownLife(this.town.parts);
    this.eventCard = InspectEventCom.make();
    hangBadge(this.parts.btn_inspect, newsAt(EsystemType.Inspection, TODAY, OFFER));
    // Loaded ahead, since the results pass quickly.
    for (const module of MODULES) resources.load(viewOf(module), "image", Urgency.passing).catch(() => {});
  }

  override addEvent(): void {
    this.onTaps({ btn_inspect: this.inspect, btn_sel: this.showCost });
    for (const module of MODULES) EventMgr.addClick(this.life.board(module), () => this.open(module), this);
    this.drawnOn("Inspection_Info_Update", "Inspection_Module_Update");
    this.onNotices({
      Inspection_Count_Update: this.onResult,
      Inspection_Close_ResultView: this.tell,
      STORY_PLAYING: this.onTelling,
      STORY_PLAYOVER: this.onTold,
    });
  }

  override initData(): void {
    this.parts.comp_coin.setBagResInfo(BagConsts.Sliver_Coin);
    this.life.start();
  }

  override askServer(): void {
    InspectUtil.Ctrl.CS_getAllModuleInfo();
  }

  /** A player who leaves before the dialogue is over still sees what the inspection has brought. */
  override onDispose(): void {
    this.life.stop();
    if (this.result) showGains(this.result);
    this.result = this.story = undefined;
  }

  // --- the town ---

  draw(): void {
    const { moduleAry, inspectValue } = InspectUtil.Model;
    this.parts.txt_inspect.text = `${inspectValue}次`;
    // The server may know of places that aren't drawn yet.
    for (const [i, module] of moduleAry.slice(0, MODULES.length).entries()) this.drawModule(i, module);
    this.showCost();
  }

  private drawModule(index: number, module: proto.donationModuleInfoStruct): void {
    const board = this.life.board(index + 1);
    const isReady = canRise(module);
    board.title = CMercyBuilding.take(module.moduleId)?.building ?? "";
    this.life.grow(index + 1, module);
    EuiUtils.showRedPoint(board, isReady);
    board.getTransition("t1")?.playWhile(isReady, { delay: SHAKE_DELAYS_MS[index] });
  }

  private showCost(): void {
    const { inspectValue } = InspectUtil.Model;
    this.parts.btn_inspect.title = this.isTen ? "巡視十回" : "巡視一回";
    const price = priceOf(inspectValue, this.isTen ? TEN : 1);
    this.btn_cost.setBagResInfo(BagConsts.Sliver_Coin, price, undefined, false);
  }

  private open(module: number): void {
    if (InspectUtil.Model.getModuleInfo(module)) App.ViewMgr.openPanel("InspectionDetailPanel", [module]);
  }

  // --- an inspection and what it brings ---

  private inspect(): void {
    if (root.isHasty) return;
    if (!BosomUtils.getActBosomAry().length) {
      App.TipsMgr.ScaleTips("請激活貴族");
      return;
    }
    if (!this.btn_cost.isEnough) {
      this.btn_cost.showTips();
      return;
    }
    const isFirst = InspectUtil.Model.inspectValue === 0;
    const isSent = InspectUtil.Ctrl.CS_DonationOperate(this.isTen);
    if (isSent && isFirst) RedPointUtil.handleReqPointUpdate(EsystemType.Inspection);
  }

  private onResult(result: proto.SCDonationInfo): void {
    // On a slow line, the dialogue about the last inspection may not have come yet.
    if (this.result) showGains(this.result);
    this.result = result;
    this.story = undefined;
    this.draw();
    const { moduleIdList } = result;
    const panel = moduleIdList.length > 1 ? "InspectAllResultPanel" : "InspectOneResultPanel";
    App.ViewMgr.bringPanel(panel, [moduleIdList]);
  }

  /**
   * Opens the dialogue in which the confidants who came along speak of the last place. Stories that run are told first.
   */
  private tell(): void {
    const { moduleIdList = [], attributeReward = [], donationEvent = [] } = this.result ?? {};
    const last = moduleIdList.at(-1) ?? 0;
    const groups = numbersIn(CMercyBuilding.take(last)?.story);
    const group = groups[Util.getRandomInt(0, groups.length - 1)];
    if (group === undefined) {
      // There is no dialogue about a place that only the server knows.
      if (this.result) showGains(this.result);
      this.result = undefined;
      return;
    }
    this.life.visit(last);
    this.eventCard.setEvents(donationEvent);
    const card = donationEvent.length ? this.eventCard : undefined;
    const speakers = attributeReward.map(({ baseId }) => baseId);
    this.story = [group, null, card, speakers];
    this.sendNotification("OPEN_STORY", this.story);
  }

  private onTelling(story: StoryParams): void {
    if (story !== this.story) return;
    const place = { x: App.stage.width / 2, y: (App.stage.height * 2) / 3 };
    for (const { count } of this.result?.attributeReward ?? [])
      App.TipsMgr.ribbonImgAndDes(HEART, `+${count}`, place);
  }

  private onTold(story: StoryParams): void {
    const { result } = this;
    if (!result || story !== this.story) return;
    this.result = this.story = undefined;
    showGains(result);
  }
}
