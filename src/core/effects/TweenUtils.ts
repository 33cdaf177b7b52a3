import { CItem } from "../../data/tables";
import { Bitmap } from "../../platform/display/Bitmap";
import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { Loader } from "../../platform/kit/Loader";
import type { Ease, EaseName } from "../../platform/time/ease";
import { tween } from "../../platform/time/Tween";
import { App } from "../App";
import { AppConst } from "../notice/AppConst";
import { NotificationMgr } from "../notice/NotificationMgr";
import { PathConfig } from "../text/PathConfig";
import { Util } from "../util/Util";
import { Trail } from "./Trail";

const SHRINK_MS = 300;
const SHRUNK = 0.2;

export interface Flight {
  /** Where it starts; the middle of the stage unless told. */
  from?: Point;
  /** Pixels a second. */
  speed?: number;
  scale?: number;
  /** Gets small at its end. */
  shrink?: boolean;
  /** An effect that it draws behind itself. */
  effectId?: string | null;
  onDone?: () => void;
}

export interface Curve {
  /** Pixels a millisecond. */
  speed?: number;
  delayMs?: number;
  ease?: Ease | EaseName;
  effectId?: string | null;
  onDone?: () => void;
}

/** Icons that fly over the screen: rewards to the bag, coins to the purse. */
export class TweenUtils {
  private static readonly loaderPool: Loader[] = [];
  private static readonly iconsPool: Bitmap[] = [];

  /** Flies an item's icon; nothing flies for an item without a row. */
  static itemTween(itemId: number, to: Point, flight: Flight = {}): Loader | null {
    const row = CItem.take(itemId);
    return row && TweenUtils.resGetTween(PathConfig.getItemIconUrl(row.Icon), to, flight);
  }

  /** Flies a picture in a straight line above everything. */
  static resGetTween(url: string, to: Point, flight: Flight = {}): Loader {
    const { from = middleOfStage(), speed = 240, scale = 0.5, shrink = true, effectId, onDone } = flight;
    const icon = TweenUtils.loaderPool.pop() ?? new Loader();
    prepare(icon, url, scale);
    icon.setXY(from.x, from.y);
    App.LayerMgr.topLayer.addChild(icon);
    const trail = effectId ? new Trail(icon, effectId, to) : undefined;
    const ms = (Util.disXY(from.x, from.y, to.x, to.y) / speed) * 1000;
    const path = tween(icon, { onStep: () => trail?.follow() });
    path.to({ x: to.x, y: to.y }, ms, trail ? "linear" : "quintOut");
    if (shrink) path.to({ scaleX: SHRUNK, scaleY: SHRUNK }, SHRINK_MS);
    path.call(() => {
      icon.removeFromParent();
      trail?.end();
      TweenUtils.loaderPool.push(icon);
      onDone?.();
    });
    return icon;
  }

  /** An item's icon for a flight that the caller makes. */
  static CreateIconItem(itemId: number, scale = 1): Loader | null {
    const row = CItem.take(itemId);
    return row && prepare(new Loader(), PathConfig.getItemIconUrl(row.Icon), scale);
  }

  /** Moves an object along the curve from the first point to the last, bent towards the one between. */
  static BezierCurveTW(
    target: Display,
    [start, bend, end]: readonly [Point, Point, Point],
    curve: Curve = {},
  ): void {
    const { speed = 1, delayMs = 0, effectId, onDone } = curve;
    if (!target.parent) (target.isKitObject ? App.LayerMgr.topLayer : App.stage.root).addChild(target);
    const trail = effectId ? new Trail(target, effectId, end) : undefined;
    const legs = Util.disXY(start.x, start.y, bend.x, bend.y) + Util.disXY(bend.x, bend.y, end.x, end.y);
    const way = { done: 0 };
    const onStep = () => {
      const { done: t } = way;
      const at = (from: number, over: number, to: number) =>
        (1 - t) ** 2 * from + 2 * t * (1 - t) * over + t ** 2 * to;
      target.setXY(at(start.x, bend.x, end.x), at(start.y, bend.y, end.y));
      trail?.follow();
    };
    tween(way, { onStep })
      .wait(delayMs)
      .to({ done: 1 }, legs / speed, curve.ease ?? (trail ? "sineOut" : "quadOut"))
      .call(() => {
        onStep();
        onDone?.();
        trail?.end();
        // A plain object is left to its owner.
        if (target.isKitObject) target.removeFromParent();
        NotificationMgr.sendNotification(AppConst.Comp_Bezier_Move_Finish, [target.name]);
      });
  }

  /** Bobs for ever, until the object's tweens are stopped. */
  static tweenUpAndDown(target: Display, dx: number, dy: number, ms: number): void {
    const { x, y } = target;
    tween(target, { loop: true })
      .set({ x, y })
      .to({ x: x + dx, y: y + dy }, ms)
      .wait(200)
      .to({ x: x + dx, y }, ms);
  }

  /** A picture of a product that flies off the map. */
  static getIcon(): Bitmap {
    return TweenUtils.iconsPool.pop() ?? new Bitmap();
  }

  static recoverIconToPool(icon: Bitmap): void {
    icon.texture = null;
    icon.data = undefined;
    icon.removeFromParent();
    if (!TweenUtils.iconsPool.includes(icon)) TweenUtils.iconsPool.push(icon);
  }
}

const middleOfStage = (): Point => ({ x: App.stage.width / 2, y: App.stage.height / 2 });

function prepare(icon: Loader, url: string, scale: number): Loader {
  icon.fit = "grow";
  icon.url = url;
  icon.scaleX = icon.scaleY = scale;
  icon.rotation = 0;
  icon.touchable = false;
  icon.setPivot(0.5, 0.5, true);
  return icon;
}
