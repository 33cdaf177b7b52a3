import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import type { Poolable } from "../../core/collections/Pool";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { stopTweens, tween } from "../../platform/time/Tween";

type Item = "compTxt" | "compScaleTxt" | "compResGet";
type AnyView = Component<Partial<Screens["Tips/compTxt"] & Screens["Tips/compResGet"]>>;

const FADE_MS = 1000;
/** The room around a text in a view that grows with it. */
const BORDER = 20;

/** One floating message. Its view is made anew for each use and stands with its middle at `x`, `y`. */
export class TipsView implements Poolable {
  pos = "";
  view: AnyView;
  isPlaying: boolean;
  /** The tip rises together with others; else it has its turn alone. */
  rises: boolean;
  /** Where the tip began to rise. */
  startY: number;
  /** How far the tip has risen by itself. */
  climbed: number;
  /** When the tip was asked for, by the clock of `frames`, which stands still while no tip can play. */
  time: number;
  private fades: boolean;

  static make(item: Item, { x, y }: { readonly x: number; readonly y: number }): TipsView {
    const tip = PoolMgr.create(TipsView, "TipsView");
    tip.view = createObject(`Tips/${item}`) as AnyView;
    tip.view.setPivot(0.5, 0.5, true);
    tip.view.setXY(x, y);
    tip.view.on("removed", tip.finish, tip);
    tip.startY = y;
    tip.rises = item !== "compScaleTxt";
    return tip;
  }

  onInit(): void {
    this.isPlaying = this.fades = false;
    this.climbed = 0;
  }

  recover(): void {}

  // --- what it says ---

  get des(): string {
    return this.view.parts.titls?.text ?? "";
  }

  /** A colour of 0 keeps the designed one. */
  setDes(text: string, color: number): void {
    const { titls } = this.view.parts;
    if (!titls) return;
    if (color) titls.color = color;
    titls.text = text;
    this.view.height = Math.max(this.view.designHeight, titls.textHeight + BORDER);
  }

  setUrlAndDes(url: string, text: string, showBg: boolean, font = ""): void {
    const { view } = this;
    const { tipBg, loader_icon, txt_count } = view.parts;
    if (!tipBg || !loader_icon || !txt_count) return;
    tipBg.visible = showBg;
    loader_icon.url = url;
    if (!url) txt_count.x = BORDER;
    if (font) txt_count.font = font;
    EuiUtils.setTxtDes(txt_count, text);
    view.width = txt_count.x + txt_count.width + BORDER;
  }

  // --- how it goes ---

  /** Plays the designed animation once. */
  play(): void {
    if (this.isPlaying) return;
    this.isPlaying = this.view.visible = true;
    this.view.playTransition("t0", { onEnd: this.finish, owner: this });
  }

  fadeOut(): void {
    if (this.fades) return;
    this.fades = true;
    tween(this.view).to({ alpha: 0 }, FADE_MS).call(this.finish, this);
  }

  /** Removes the tip. Called, too, when the part in which it stands leaves the stage. */
  finish(): void {
    const { view } = this;
    view.off("removed", this.finish, this);
    stopTweens(view);
    view.dispose();
    App.TipsMgr.removeFromPool(this);
    PoolMgr.recover(this);
  }
}
