import { App } from "../../core/App";
import { findClass } from "../../core/registry/classes";
import { BaseView } from "../../core/view/BaseView";
import type { Component } from "../../platform/kit/Component";
import { hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonReq } from "./PrisonReq";
import { PrisonScene } from "./PrisonScene";
import { PrisonUtils } from "./PrisonUtils";

const MUSIC = "jianyu1";

/** The courtyard of the prison. */
export class PrisonMainView extends BaseView.of("Prison/PrisonMainView") {
  static override readonly FuncId = EsystemType.PRISON;

  private scene: PrisonScene;

  private get yard() {
    return this.parts.frame.parts.comp_scene.parts.scenePrison;
  }

  override initSkin(): void {
    this.isFullScene = true;
    this.scene = new PrisonScene(this.yard);
    const hang = (button: Component, ...places: number[]) =>
      hangBadge(button, () =>
        places.some((place) => RedPointUtil.Model.getRPModuleFlag(EsystemType.PRISON, place)),
      );
    const { btn_prison } = this.yard.parts;
    for (const way of [btn_prison, this.parts.btn_enter])
      hang(way, PrisonConsts.PRISON_REDTYPE2, PrisonConsts.PRISON_REDTYPE7);
  }

  override addEvent(): void {
    this.onTaps({
      btn_enter: this.goIn,
      btn_zz: () => App.BusinessWarData.reqEnter(),
    });
    this.yard.parts.btn_prison.on("tap", this.goIn, this);
    this.onNotices({
      PRISON_UPDATE: this.draw,
      UPDATE_PRISONEVNET: () => this.scene.setEvent(),
      UPDATE_DECORATION: () => this.scene.updateDecoration(),
    });
  }

  override initData(): void {
    App.SoundMgr.playBg(MUSIC, this.clsName);
    this.parts.btn_zz.visible = !!findClass("BusinessWarMainView");
    this.scene.enter();
    this.draw();
    this.scene.updateDecoration();
  }

  override askServer(): void {
    PrisonReq.reqCSgetPrisonInfo();
    PrisonReq.reqCSgetFinishedDecorationIds();
  }

  override onDispose(): void {
    this.scene.leave();
  }

  private draw(): void {
    const { powCount, cellCount } = PrisonUtils.getModel();
    this.yard.parts.btn_prison.parts.txt_num.text = `牢房:${powCount}/${cellCount}`;
    this.scene.setEvent();
    this.scene.showCaptive();
  }

  private goIn(): void {
    App.ViewMgr.openPanel("PrisonCellView");
  }
}
