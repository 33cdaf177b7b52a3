import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { CPrisonBuild } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonReq } from "./PrisonReq";
import { PrisonScene } from "./PrisonScene";
import { PrisonUtils } from "./PrisonUtils";

const MUSIC = "jianyu1";
/** From the burst of light to the news of what was built. */
const NEWS_MS = 1000;
/** How long after the yard of the gold washers the cells open. */
const CELLS_MS = 200;

/** The courtyard of the prison. */
export class PrisonMainView extends BaseView.of("Prison/PrisonMainView") {
  static override readonly FuncId = EsystemType.PRISON;

  private scene: PrisonScene;

  private get yard() {
    return this.parts.frame.parts.comp_scene.parts.scenePrison;
  }

  override initSkin(): void {
    this.scene = new PrisonScene(this.yard);
    const hang = (button: Component, ...places: number[]) =>
      hangBadge(button, newsAt(EsystemType.PRISON, ...places));
    const { btn_prison } = this.yard.parts;
    const { btn_enter, btn_hostage, btn_build, btn_achievement } = this.parts;
    for (const way of [btn_prison, btn_enter])
      hang(way, PrisonConsts.PRISON_REDTYPE2, PrisonConsts.PRISON_REDTYPE7);
    hang(btn_hostage, PrisonConsts.PRISON_REDTYPE1, PrisonConsts.PRISON_REDTYPE5);
    hang(btn_build, PrisonConsts.PRISON_REDTYPE3, PrisonConsts.PRISON_REDTYPE4);
    hang(btn_achievement, PrisonConsts.PRISON_REDTYPE8);
  }

  override addEvent(): void {
    this.onTaps({
      btn_enter: this.goIn,
      btn_zz: () => App.BusinessWarData.reqEnter(),
      btn_log: () => App.ViewMgr.openPanel("PrisonLogView"),
      btn_hostage: () => App.ViewMgr.openPanel("PrisonHostageListView"),
      btn_build: () => App.ViewMgr.openPanel("PrisonBuildView"),
      btn_achievement: () => App.ViewMgr.openPanel("PrisonAchievementView"),
    });
    this.yard.parts.btn_prison.on("tap", this.goIn, this);
    this.drawnOn("PRISON_UPDATE");
    this.onNotices({
      UPDATE_PRISONEVNET: () => this.scene.setEvent(),
      UPDATE_DECORATION: () => this.scene.updateDecoration(),
      UPDATE_DECORATION2: this.onBuilt,
    });
  }

  override initData(): void {
    App.SoundMgr.playBg(MUSIC, this.clsName);
    this.scene.enter();
    this.scene.updateDecoration();
  }

  override askServer(): void {
    PrisonReq.reqCSgetPrisonInfo();
    PrisonReq.reqCSgetFinishedDecorationIds();
  }

  override onDispose(): void {
    this.scene.leave();
  }

  draw(): void {
    const { powCount, cellCount } = PrisonUtils.Model;
    this.yard.parts.btn_prison.parts.txt_num.text = `牢房:${powCount}/${cellCount}`;
    this.scene.setEvent();
    this.scene.showCaptive();
  }

  /** Shows a new decoration; of several within a second, only the last is announced. */
  private onBuilt(id: number): void {
    this.scene.onUpdateDecoration2(id);
    this.addTimer(NEWS_MS, 1, this.tellBuilt, this, id);
  }

  private tellBuilt(id = 0): void {
    if (CPrisonBuild.take(id)) App.ViewMgr.bringPanel("PrisonBuildSussView", [id]);
  }

  /** Opens the yard of the gold washers, and then the cells, which slide up before it. */
  private goIn(): void {
    App.ViewMgr.openPanel("PrisonFactoryView");
    this.addTimer(CELLS_MS, 1, this.openCells, this);
  }

  private openCells(): void {
    App.ViewMgr.openPanel("PrisonCellView");
  }
}
