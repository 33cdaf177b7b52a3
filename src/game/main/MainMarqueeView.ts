import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { Component } from "../../platform/kit/Component";
import type { KitObject } from "../../platform/kit/KitObject";
import { root } from "../../platform/kit/Root";
import type { ScreenRichText } from "../../platform/kit/ScreenRichText";
import { stopTweens, tween } from "../../platform/time/Tween";

/** The free space before and behind the text. */
const GAP = 30;
/** Pixels a second. */
const SPEED = 122.4;
/** The strip's distance from the top while a popup is open: over the dimmed edge, which no popup reaches. */
const ABOVE_POPUPS = 8;

/** How long a text runs, in milliseconds, rounded up to whole seconds. */
export const runTime = (distance: number): number => Math.ceil(distance / SPEED) * 1000;

/** Whether announcements have to wait, since somebody speaks or a popup celebrates something. */
function isSilenced(): boolean {
  const { ViewMgr } = App;
  const speaks = ViewMgr.isShowAndVisible("StoryMainView") || ViewMgr.isShowAndVisible("GuideTip");
  return speaks || ViewMgr.announcements.areGoing;
}

/** The title of a screen or, without one, the top bar. A fight has neither. */
function findHead(): Component | null {
  const { screen } = App.ViewMgr;
  const { mainTop } = (screen?.parts ?? {}) as { mainTop?: Component };
  const head = screen?.Btn_Title ?? mainTop;
  return head?.isSeen ? head : null;
}

/** A popup that a later screen covers doesn't count. */
function isPopupOnTop(): boolean {
  const { modalLayer } = root;
  const { parent: layer } = modalLayer;
  const { screen } = App.ViewMgr;
  if (!layer || screen?.parent !== layer) return !!layer;
  return layer.getChildIndex(screen) < layer.getChildIndex(modalLayer);
}

/**
 * The strip through which announcements run one after the other, above every panel. The head of the screen makes room
 * for it: a title gives up its own place, the top bar keeps one free.
 */
export class MainMarqueeView extends BaseSimpleView.of("Main/MainMarquee") {
  private isPlaying = false;
  private head: Component | null = null;

  override addEvent(): void {
    this.onNotices({ PLAY_NOTICE_MSG: this.playNotice });
  }

  override initData(): void {
    this.addTimer(0, -1, this.findRoom, this);
    this.playNotice();
  }

  private playNotice(): void {
    if (this.isPlaying) return;
    const { MarqueeMgr } = App;
    let text: string | undefined;
    while (!text && MarqueeMgr.hasMsg()) text = MarqueeMgr.getContext();
    this.isPlaying = !!text;
    const { txt, maskBg } = this.parts.maskTxt.parts;
    txt.text = text ?? "";
    txt.x = maskBg.width + GAP;
    this.findRoom();
  }

  /** Puts the strip where the present screen has room for it. Without room the text waits, and goes on later. */
  private findRoom(): void {
    const isOn = this.isPlaying && !isSilenced();
    const head = isOn ? findHead() : null;
    if (head !== this.head) {
      turn(this.head, "title");
      turn(head, "news");
      this.head = head;
    }
    const isOverPopup = isPopupOnTop();
    if (isOverPopup) this.setXY((App.stage.width - this.width) / 2, ABOVE_POPUPS + App.getBarHeight());
    else if (head) {
      const { x, y } = (head.getChild("comp_news") as KitObject).rectToStage();
      this.setXY(x, y);
    }
    this.parts.img_ground.visible = isOverPopup || !head?.getController("c_news");
    const hasRoom = isOn && (isOverPopup || !!head);
    if (hasRoom === this.visible) return;
    this.visible = hasRoom;
    if (hasRoom) this.run();
    else stopTweens(this.parts.maskTxt.parts.txt);
  }

  private run(): void {
    const { txt } = this.parts.maskTxt.parts;
    const end = -txt.width - GAP;
    stopTweens(txt);
    tween<ScreenRichText>(txt)
      .to({ x: end }, runTime(txt.x - end))
      .call(this.onEnd, this);
  }

  private onEnd(): void {
    this.isPlaying = this.visible = false;
    this.playNotice();
  }

  /** An announcement that ran when the strip left the stage is over. */
  override onDispose(): void {
    this.isPlaying = false;
    this.findRoom();
  }
}

function turn(head: Component | null, page: "title" | "news"): void {
  const shown = head?.getController("c_news");
  if (shown) shown.selectedPage = page;
}
