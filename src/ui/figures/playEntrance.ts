import type { BaseView } from "../../core/view/BaseView";
import type { PersonFigure } from "./PersonFigure";

/** Before a tap can close an announcement. */
const LONGEST_WAIT_MS = 1200;

/** The animation "enter" of an announcement waits at its first moment until the model of who comes is there. */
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
