import { CItem } from "../../data/tables";
import { Bitmap } from "../../platform/display/Bitmap";
import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import type { Loader } from "../../platform/kit/Loader";
import { tween } from "../../platform/time/Tween";
import { App } from "../App";
import { NotificationMgr } from "../notice/NotificationMgr";
import { PathConfig } from "../text/PathConfig";
import { Util } from "../util/Util";
import { giveIconBack, lengthOf, swing, type Travel, takeIcon, travel, type Way } from "./flight";

/** How far an item's way bends out, unless its flight tells otherwise. */
const BEND = 0.2;

export interface Flight {
  /** Where the flight starts; by default in the middle of the stage. */
  from?: Point;
  /** Pixels a second. */
  speed?: number;
  scale?: number;
  /** How far the way swings out, as a part of its length. */
  bend?: number;
  /** The icon gets small at the end of its flight. */
  shrink?: boolean;
  /** An effect that the icon draws behind itself. */
  effectId?: string | null;
  onDone?: () => void;
}

export interface Curve extends Omit<Travel, "ms"> {
  /** Pixels a millisecond. */
  speed?: number;
}

/** Single icons and objects that fly over the screen; for several at once see `flyIcons`. */
export class TweenUtils {
  private static readonly iconsPool: Bitmap[] = [];

  /** Flies an item's icon; nothing flies for an item without a row. */
  static itemTween(itemId: number, to: Point, flight: Flight = {}): Loader | null {
    const row = CItem.take(itemId);
    return row && TweenUtils.resGetTween(PathConfig.getItemIconUrl(row.Icon), to, { bend: BEND, ...flight });
  }

  /** Flies a picture above everything. */
  static resGetTween(url: string, to: Point, flight: Flight = {}): Loader {
    const { speed = 240, scale = 0.5, bend = 0, shrink = true, effectId, onDone } = flight;
    const { from = { x: App.stage.width / 2, y: App.stage.height / 2 } } = flight;
    const icon = App.LayerMgr.topLayer.addChild(takeIcon(url, scale));
    icon.setXY(from.x, from.y);
    travel(icon, swing(from, to, bend), {
      ms: (Util.disXY(from.x, from.y, to.x, to.y) / speed) * 1000,
      ease: effectId ? "linear" : "quintOut",
      effectId,
      shrinks: shrink,
      onDone: () => {
        giveIconBack(icon);
        onDone?.();
      },
    });
    return icon;
  }

  /** An item's icon for a flight that the caller makes. */
  static CreateIconItem(itemId: number, scale = 1): Loader | null {
    const row = CItem.take(itemId);
    return row && takeIcon(PathConfig.getItemIconUrl(row.Icon), scale);
  }

  /** Moves an object along the curve from the first point to the last, bent towards the one between. */
  static BezierCurveTW(target: Display, way: Way, { speed = 1, onDone, ...curve }: Curve = {}): void {
    if (!target.parent) (target.isKitObject ? App.LayerMgr.topLayer : App.stage.root).addChild(target);
    travel(target, way, {
      ease: curve.effectId ? "sineOut" : "quadOut",
      ...curve,
      ms: lengthOf(way) / speed,
      onDone: () => {
        onDone?.();
        // A plain object is left to its owner.
        if (target.isKitObject) target.removeFromParent();
        NotificationMgr.sendNotification("Comp_Bezier_Move_Finish", [target.name]);
      },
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
