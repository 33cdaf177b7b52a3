import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { isKitPart } from "../../platform/kit/KitObject";
import { tween } from "../../platform/time/Tween";
import { App } from "../App";
import { giveIconBack, swing, takeIcon, travel } from "./flight";

export interface IconFlight {
  /** A point of the stage, or the middle of an object. */
  from: Point | Display;
  to: Point | Display;
  /** Several icons burst apart first, and arrive one after another. */
  count?: number;
  scale?: number;
  /** Called when the last icon arrives. */
  onDone?: () => void;
}

const BURST = 70;
const BURST_MS = 180;
const NEXT_MS = 45;
const FLIGHT_MS = 480;
const BEND = 0.25;
/** The target swells to this many times its size when an icon arrives. */
const SWELL = 1.12;
const SWELL_MS = 60;

const swelling = new WeakSet<Display>();

/**
 * Flies pictures of goods, crops, silver or rewards over everything, from any place to any other.
 *
 *     flyIcons(PathConfig.getItemIconUrl(row.Icon), { from: cell, to: App.MainUtils.bagBtn, count: 5 });
 */
export function flyIcons(url: string, { from, to, count = 1, scale = 0.5, onDone }: IconFlight): void {
  const [start, end] = [middleOf(from), middleOf(to)];
  let onTheirWay = count;
  for (let i = 0; i < count; i++) {
    const icon = App.LayerMgr.topLayer.addChild(takeIcon(url, scale));
    icon.setXY(start.x, start.y);
    icon.alpha = 0;
    const angle = (i * 2 * Math.PI) / count + Math.random();
    const apart = count > 1 ? BURST * (0.6 + 0.4 * Math.random()) : 0;
    const burst = { x: start.x + Math.cos(angle) * apart, y: start.y + Math.sin(angle) * apart };
    const land = () => {
      giveIconBack(icon);
      if ("isKitObject" in to) swell(to);
      if (--onTheirWay === 0) onDone?.();
    };
    tween(icon)
      .wait(i * NEXT_MS)
      .set({ alpha: 1 })
      .to(burst, BURST_MS, "quadOut")
      .call(() => travel(icon, swing(burst, end, BEND), { ms: FLIGHT_MS, ease: "sineIn", onDone: land }));
  }
}

function middleOf(place: Point | Display): Point {
  if (!("isKitObject" in place)) return place;
  const { x, y, width, height } = place.rectToStage();
  return { x: x + width / 2, y: y + height / 2 };
}

function swell(target: Display): void {
  if (swelling.has(target)) return;
  swelling.add(target);
  const { scaleX, scaleY } = target;
  if (isKitPart(target) && !target.pivotX) target.setPivot(0.5);
  const size = { by: 1 };
  const onStep = () => {
    target.scaleX = scaleX * size.by;
    target.scaleY = scaleY * size.by;
  };
  tween(size, { onStep })
    .to({ by: SWELL }, SWELL_MS, "quadOut")
    .to({ by: 1 }, SWELL_MS * 2, "quadIn")
    .call(() => swelling.delete(target));
}
