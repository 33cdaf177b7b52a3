import { App } from "../../core/App";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { frames } from "../../platform/time/Frames";
import { timers } from "../../platform/time/Timers";
import { getTopWindow } from "./topWindow";

interface News {
  tell(): void;
  place?: PanelName;
}

const LOOK_MS = 500;
/** A player who has touched the screen within this time is busy. */
const PAUSE_MS = 6000;
const waiting: News[] = [];
let touchedAt = 0;

/**
 * Tells news of others once the player isn't busy: no window, fight, dialogue or lesson, and no finger on the map. In
 * `place`, the panel that the news is about, it needn't wait.
 */
export function atLeisure(tell: () => void, place?: PanelName): void {
  waiting.push({ tell, place });
  if (waiting.length > 1) return;
  noteTouch();
  App.stage.touches.capture.on("touchEnd", noteTouch);
  timers.start(LOOK_MS, -1, tellNext);
}

function noteTouch(): void {
  touchedAt = frames.time;
}

function tellNext(): void {
  const next = waiting.findIndex(isFreeFor);
  const [news] = next < 0 ? [] : waiting.splice(next, 1);
  if (!waiting.length) {
    timers.stop(tellNext);
    App.stage.touches.capture.off("touchEnd", noteTouch);
  }
  if (!news) return;
  // What the news opens takes a while to show, so the next one waits.
  noteTouch();
  news.tell();
}

function isFreeFor({ place }: News): boolean {
  const { guideView, roleData } = App;
  if (roleData.openingAni === -1 || (guideView?.isShowing && guideView.visible)) return false;
  const top = getTopWindow(["BuildToolView", "BuildInfoView", "PrisonCellView"]);
  return top ? top.clsName === place : !App.stage.touches.isBusy && frames.time - touchedAt > PAUSE_MS;
}
