import { App } from "../../core/App";
import { giveIconBack, takeIcon } from "../../core/effects/flight";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { Component } from "../../platform/kit/Component";
import type { Loader } from "../../platform/kit/Loader";
import { stopTweens, tween } from "../../platform/time/Tween";
import { DigMineConst } from "./DigMineConst";
import type { DigMineGrid } from "./DigMineGrid";
import { DigMineUtil } from "./DigMineUtil";
import { keyOf, type Place } from "./shaft";

const { grid_width, grid_height } = DigMineConst;
/** How long it takes to fall one row, and to fall more. */
const FALL_MS = [275, 550] as const;
/** The scale of a falling item, which makes it as large as one that lies. */
const ICON_SCALE = 0.74;

interface Fall {
  readonly picture: Loader;
  readonly from: Place;
  readonly itemId: number;
  readonly startY: number;
  landing: number;
  /** True once the server has been told that the item has landed. Its answer says where it lies. */
  isDown: boolean;
}

/** Items that fall down the shaft, by the place where they lay. */
export class Falls {
  private readonly falls = new Map<string, Fall>();

  constructor(private readonly layer: Component) {}

  /** Lets a free item fall, or fall further than it seemed at first. Items below it have their turn first. */
  try(cell: DigMineGrid): void {
    const { row, col, itemId } = cell;
    const key = keyOf({ row, col });
    const known = this.falls.get(key);
    const end = known?.landing ?? row;
    const taken = [...this.falls.values()].flatMap((fall) =>
      fall.from.col === col && fall.landing > end ? fall.landing : [],
    );
    const landing = DigMineUtil.Model.rewardDropRow(row, col, taken);
    if (known) {
      if (landing > known.landing && !known.isDown) this.sink(Object.assign(known, { landing }));
      return;
    }
    if (!cell.isOpen || landing <= row) return;
    const picture = this.layer.addChild(takeIcon(EuiUtils.getItemUrl(itemId), ICON_SCALE));
    picture.setXY(cell.x + grid_width / 2, cell.y + grid_height / 2);
    cell.tile.reward = [];
    cell.drawReward();
    const fall = { picture, from: { row, col }, itemId, landing, startY: picture.y, isDown: false };
    this.falls.set(key, fall);
    this.sink(fall);
  }

  private sink(fall: Fall): void {
    const { picture, from, landing, itemId, startY } = fall;
    const rows = landing - from.row;
    stopTweens(picture);
    App.SoundMgr.playEffect("putdown");
    tween(picture)
      .to({ y: startY + rows * grid_height }, FALL_MS[rows > 1 ? 1 : 0], "bounceOut")
      .call(() => {
        fall.isDown = true;
        DigMineUtil.Ctrl.CS_MoveTileReward(from, { row: landing, col: from.col }, itemId);
      });
  }

  /** Returns false if nothing falls from there: the whole shaft may have come meanwhile. */
  end(from: Place): boolean {
    const fall = this.falls.get(keyOf(from));
    if (!fall) return false;
    stopTweens(fall.picture);
    giveIconBack(fall.picture);
    return this.falls.delete(keyOf(from));
  }

  clear(): void {
    for (const { from } of this.falls.values()) this.end(from);
  }
}
