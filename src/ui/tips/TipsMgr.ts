import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SingtonCls } from "../../core/SingtonCls";
import { ColorUtil } from "../../core/text/ColorUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { CItem } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import { frames } from "../../platform/time/Frames";
import { tween } from "../../platform/time/Tween";
import { showTrigger, showVisit } from "./banners";
import { ETriggerType } from "./ETriggerType";
import { TipQueue } from "./TipQueue";
import { TipsView } from "./TipsView";

declare module "../../core/App" {
  interface Managers {
    TipsMgr: TipsMgr;
  }
}

/** On the screen, in design pixels. */
interface Place {
  readonly x: number;
  readonly y: number;
}

/** The same message isn't shown again within this time. */
const REPEAT_MS = 1042;
const SPREAD = 60;
/** How far an item rises with each of its two steps. */
const STEP_HEIGHT = 80;
const LARGE = 1.5;

/** Short messages that need no answer and take no touches: `App.TipsMgr.ScaleTips("銀兩不足")`. */
export class TipsMgr extends SingtonCls {
  private readonly queue = new TipQueue();

  // --- texts ---

  /**
   * The usual message: refused, short of something, done. One plays after the other, at a part of the screen's height.
   */
  ScaleTips(text: string, color = ColorUtil.C_eff3e4, height = 1 / 4): void {
    const now = frames.time;
    const isRepeated = this.queue.tips.some(
      (tip) => !tip.rises && now - tip.time < REPEAT_MS && tip.des === text,
    );
    if (isRepeated) return;
    const tip = this.addTip(TipsView.make("compScaleTxt", middleOf(height)));
    tip.time = now;
    tip.setDes(text, color);
    this.queue.add(tip);
  }

  /** A message that rises; several rise together. */
  ErrorInfo(text: string, color = ColorUtil.C_eff3e4): void {
    const tip = this.addTip(TipsView.make("compTxt", middleOf(1 / 3)));
    tip.setDes(text, color);
    this.queue.add(tip);
  }

  // --- items that rise on the screen ---

  ribbonItem(itemId: number, count: number, prefix = ""): void {
    const gain = describe(itemId, count, prefix);
    if (gain) this.ribbonImgAndDes(gain.url, gain.text);
  }

  ribbonImgAndDes(url: string, text: string, point?: Place | null, showBg = true): void {
    const tip = this.addTip(TipsView.make("compResGet", point ?? middleOf(1 / 2)));
    tip.setUrlAndDes(url, text, showBg);
    this.queue.add(tip);
  }

  /** Like `ribbonImgAndDes`, but the item rises at once, rests and goes on. */
  ribbonImgAndDes2(url: string, text: string, point?: Place | null, showBg = true, font = ""): void {
    const tip = this.addTip(TipsView.make("compResGet", point ?? middleOf(1 / 2)));
    tip.setUrlAndDes(url, text, showBg, font);
    const { view, startY } = tip;
    view.alpha = 0.8;
    view.scaleX = view.scaleY = LARGE;
    tween(view)
      .to({ y: startY - STEP_HEIGHT }, 300)
      .wait(300)
      .set({ alpha: 1 })
      .to({ y: startY - 2 * STEP_HEIGHT, alpha: 0 }, 500)
      .call(tip.finish, tip);
  }

  // --- items over a part of a screen ---

  /** Shows what came in, over the middle of a component. Returns null for an unknown item. */
  ResGetTips(
    host: Component,
    itemId: number,
    count: number,
    random = false,
    prefix = "",
    showBg = false,
    dx = 0,
    dy = 0,
  ): TipsView | null {
    const gain = describe(itemId, count, prefix);
    return gain && this.ShowIconAndDes(host, gain.url, gain.text, random, showBg, dx, dy);
  }

  /** The same with any picture and text. */
  ShowIconAndDes(
    host: Component,
    url: string,
    text: string,
    random = false,
    showBg = false,
    dx = 0,
    dy = 0,
  ): TipsView {
    const spread = () => (random ? Util.getRandomInt(-SPREAD, SPREAD) : 0);
    const tip = TipsView.make("compResGet", {
      x: host.width / 2 + dx + spread(),
      y: host.height / 2 + dy + spread(),
    });
    tip.setUrlAndDes(url, text, showBg);
    host.addChild(tip.view);
    tip.play();
    return tip;
  }

  // --- banners ---

  /** Announces something big: on a journey, in politics, in a fight. */
  showTravelBuff(text: string, type = ETriggerType.travel_type): void {
    showTrigger(text, type);
  }

  /** Announces what a visit has brought, if wanted with a little figure that walks and runs. */
  showVisitPlus(title: string, subtitle: string, withWalker = false): void {
    showVisit(title, subtitle, withWalker);
  }

  /** Called by a tip that is over. */
  removeFromPool(tip: TipsView): void {
    this.queue.remove(tip);
  }

  private addTip(tip: TipsView): TipsView {
    App.LayerMgr.addTo("LAYER_TIP", tip.view);
    return tip;
  }
}

/** The middle of the screen's width, at a part of its height. */
const middleOf = (part: number): Place => ({ x: App.stage.width / 2, y: App.stage.height * part });

function describe(itemId: number, count: number, prefix: string): { url: string; text: string } | null {
  const row = CItem.take(itemId);
  return row && { url: PathConfig.getItemIconUrl(row.Icon), text: prefix + EuiUtils.overLength(count) };
}
