import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn } from "../../data/lists";
import { CItem } from "../../data/tables";
import { PlotCtrl } from "../../estate/plays/PlotCtrl";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { fitFigure } from "../../ui/figures/fitFigure";
import { Passers, type Walk } from "../main/Passers";
import { TaskUtil } from "../tasks/TaskUtil";
import { IncomeClock } from "./IncomeClock";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

/** The height above the cells for which the yard was drawn. */
const ROOM = 589;
const [LEAST, MOST] = [0.47, 1.25];
/** How far the scene moves down, and the house aside, as the house gets smaller: so the wall behind it shows. */
const [LOWER, ASIDE] = [210, 130];
const TYPE = PrisonConsts.FACTORY_TYPE1;

/** People who bring sand to the sluice, wash it, and carry away what is left; in pixels of the yard. */
const washers: readonly Walk[] = [
  { look: "goldWasher", size: 1, way: [[648, 436]] },
  {
    look: "goldPorter",
    size: 1,
    way: [
      [116, 496],
      [176, 566],
    ],
  },
  {
    look: "goldCarrier",
    size: 1,
    way: [
      [300, 560],
      [430, 536],
      [500, 462],
    ],
  },
];

/** The yard of the gold washers, over the list of cells. */
export class PrisonFactoryView extends BaseView.of("Prison/PrisonFactoryView") {
  private clock: IncomeClock;
  private readonly passers = new Passers();

  private get yard() {
    return this.parts.frame.parts.comp_stand.parts.sceneFactory;
  }

  override initSkin(): void {
    const { btn_get, txt_count } = this.parts.comp_income.parts;
    this.clock = new IncomeClock(btn_get, txt_count, () => this.pileUp());
    this.parts.loader_debuff.url = PathConfig.getItemIconUrl(CItem.take(PrisonConsts.itemId)?.Icon ?? 0);
    this.yard.on("tap", this.explain, this);
    this.yard.parts.factory_sand.on("tap", this.enter, this);
    btn_get.on("tap", () => PrisonReq.reqCSreceiveProduct(TYPE));
  }

  override addEvent(): void {
    this.onTaps({ btn_worker: () => App.ViewMgr.openPanel("PrisonWorkerListView") });
    this.drawnOn("PRISON_BUILD_UPDATE", "PRISON_UPDATE", "UPDATE_PRODUCTGET_INFO");
    this.onNotices({
      PRISON_HOSTAGE_TO_FACTORYER: this.receive,
      PRISON_EFF: () => this.yard.parts.factory_sand.shake(),
    });
  }

  draw(): void {
    const factory = PrisonUtils.getFactory(TYPE);
    const { comp_income, group_debuff, txt_debuff } = this.parts;
    const deBuff = factory?.sData?.deBuff ?? 0;
    group_debuff.visible = deBuff > 0;
    txt_debuff.text = `-${EuiUtils.thousandForm(deBuff)}%`;
    comp_income.visible = !!factory?.sData && PrisonUtils.checkIsOpen(TYPE);
    if (factory) this.yard.parts.factory_sand.setData(factory);
    if (!comp_income.visible) return;
    this.clock.start(TYPE);
    if (!this.passers.areAbout) this.passers.start(this.yard, washers);
  }

  override askServer(): void {
    PrisonReq.reqCSgetFactoryInfo();
  }

  override onDispose(): void {
    this.clock.stop();
    this.passers.stop();
  }

  override onResize(): void {
    super.onResize();
    fitFigure(this.parts.frame, ROOM, MOST, LEAST);
    const { comp_scene, comp_stand } = this.parts.frame.parts;
    const shrunk = Math.max(0, 1 - comp_stand.scaleX);
    comp_scene.y = comp_stand.y + LOWER * shrunk;
    comp_stand.x = -ASIDE * shrunk;
  }

  /** The fuller the house, the more sacks stand before it. */
  private pileUp(): void {
    const { children } = this.yard.parts.comp_sacks;
    const limit = PrisonUtils.getFactory(TYPE)?.cFactory.limit ?? 1;
    const share = PrisonUtils.Model.getCurrMoney(TYPE) / limit;
    for (const [i, sack] of children.entries()) sack.visible = i < share * children.length;
  }

  private enter(event: TouchEvent): void {
    event.stop();
    const factory = PrisonUtils.getFactory(TYPE);
    if (!factory) return;
    const { condition, parameter } = factory.cFactory;
    if (PrisonUtils.checkIsOpen(TYPE)) App.ViewMgr.openPanel("PrisonFactorySandView", [factory]);
    else App.TipsMgr.ScaleTips(TaskUtil.getTaskDesc(condition, numbersIn(parameter)));
  }

  private explain(): void {
    const factory = PrisonUtils.getFactory(TYPE);
    if (factory) App.ViewMgr.openPanel("PrisonProductTipsView", [factory]);
  }

  /** Lets a captive who has surrendered walk to work. */
  private receive(look: string): void {
    const { p1, p2 } = this.yard.parts;
    PlotCtrl.ins.playPlotChar(this.yard, p1.x, p1.y, p2.x, p2.y, look);
  }
}
