import type { BaseView } from "../../core/view/BaseView";
import type { PersonFigure } from "./PersonFigure";

/** The animation waits no longer than this, so that it plays before a tap can close the announcement. */
const LONGEST_WAIT_MS = 1200;

/** Plays the animation "enter" of an announcement, which waits at its start until the person's model has come. */
export function playEntrance(view: BaseView, figure: PersonFigure, then?: () => void): void {
  const entrance = view.contentPane?.getTransition("enter");
  if (!entrance) return;
  entrance.play();
  entrance.paused = true;
  const begin = () => {
    figure.onCome = null;
    view.removeTimer(begin, view);
    entrance.paused = false;
    then?.();
  };
  view.addTimer(LONGEST_WAIT_MS, 1, begin, view);
  figure.onCome = begin;
}
