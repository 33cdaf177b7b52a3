import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { Component } from "../../platform/kit/Component";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import type { BuildData } from "./BuildData";
import { checkBuildIsOpen, getBuildSkewY, getRoomFor, setBuildSkewY } from "./businesses";

const HALF_TURN_MS = 150;
const GLOW_MS = 4000;

/** A building on offer. Turned over, its card tells what the building is and earns. */
export class BuildToolItem extends BaseItemView.of("Build/buildToolItem") {
  private card: BuildData | null = null;

  override initSkin(): void {
    this.setPivot(0.5, 0.5);
  }

  override addEvent(): void {
    this.onTaps({ btn_tips: this.onTips, btn_goto: this.onGoTo });
  }

  show(card: BuildData): void {
    const { buildId, cbuildBasic: kind, cbuildGrade: grade } = card;
    const { parts, pages } = this;
    this.card = card;
    stopTweens(this);
    this.scaleX = 1;
    parts.icon.url = card.getBuildTexture();
    parts.btn_tips.visible = !!kind;
    if (!kind) {
      this.showRoad();
      return;
    }
    pages.c1.selectedPage = checkBuildIsOpen(buildId) ? "open" : "locked";
    pages.c2.selectedPage = getBuildSkewY(buildId) ? "back" : "front";
    parts.txt_lv.text = `Lv${grade?.level}`;
    parts.txt_name.text = parts.txt_buildName.text = kind.build_nanme;
    const { count, limit } = getRoomFor(buildId);
    parts.txt_buildCount.text = `(${count}/${limit})`;
    parts.txt_desc.text = kind.desc1;
    parts.txt_xiaolv.text = kind.base ? `${kind.base}/秒` : "";
    parts.txt_condition.text = kind.des;
    const { id = 0, count: price } = card.getCreateBuildCost();
    parts.cost.setBagResInfo(id, price);
    const news = RedPointUtil.Model.getRedInfoBySysId(EsystemType.BuildScene);
    parts.redPoint.visible = !!news?.subModule.includes(buildId);
  }

  /** Roads cost nothing and have no levels. */
  private showRoad(): void {
    const { parts, pages } = this;
    pages.c1.selectedPage = "open";
    pages.c2.selectedPage = "front";
    parts.txt_name.text = "路面";
    parts.txt_lv.text = parts.txt_buildCount.text = "";
    parts.redPoint.visible = false;
  }

  /** The card's building stands on the map and waits to be confirmed. */
  set isPlacing(value: boolean) {
    this.parts.txt_okbuild.visible = value;
    this.parts.cost.visible = !value && !!this.card?.cbuildBasic;
  }

  private onTips(event: TouchEvent): void {
    event.stop();
    this.turn(true);
  }

  /** Turns the card to its front, and returns whether it showed its back. */
  turnBack(): boolean {
    const showedBack = this.pages.c2.selectedPage === "back";
    if (showedBack) this.turn(false);
    return showedBack;
  }

  private turn(toBack: boolean): void {
    if (!this.card) return;
    setBuildSkewY(this.card.buildId, toBack);
    stopTweens(this);
    tween<Component>(this)
      .to({ scaleX: 0 }, HALF_TURN_MS)
      .call(this.showSide, this)
      .to({ scaleX: 1 }, HALF_TURN_MS);
  }

  private showSide(): void {
    if (this.card) this.pages.c2.selectedPage = getBuildSkewY(this.card.buildId) ? "back" : "front";
  }

  /** Leaves the build tool and lets the main task glow, which leads to what is still locked. */
  private onGoTo(event: TouchEvent): void {
    event.stop();
    this.sendNotification("HIDE_TOOLVIEW");
    if (!App.mainTask) return;
    EffUtils.setGlowFilter(App.mainTask);
    timers.start(GLOW_MS, 1, EffUtils.removeGlow);
  }

  /** The player has tapped the card of a new kind, so its badge goes. */
  markSeen(): void {
    const kind = this.card?.buildId ?? 0;
    if (RedPointUtil.handRemovePoint(EsystemType.BuildScene, kind)) {
      RedPointUtil.removeReqPoint(EsystemType.BuildScene, kind);
      const { Model } = RedPointUtil;
      if (!Model.getRedInfoBySysId(EsystemType.BuildScene)?.subModule.length) {
        Model.removeRedPoint(EsystemType.BuildScene);
        this.sendNotification("RedPoint_Update", [EsystemType.BuildScene]);
      }
    }
    this.parts.redPoint.visible = false;
  }
}
