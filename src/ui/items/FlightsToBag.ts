import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { Log } from "../../core/Log";
import { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";
import { after } from "../../platform/time/Timers";
import { getCountById } from "./records";

const NEXT_MS = 100;
/** Pixels a second. */
const SPEED = 600;
/** Where items end in the bag's button, from its corner. */
const INSET = 25;

/** New items fly to the bag's button, one after another. */
export class FlightsToBag {
  private readonly queue: CItem[] = [];
  private isPlay = false;

  /** To be called before the bag changes: only items of which there will be more fly. */
  add(entries: readonly proto.ItemDataPB[]): void {
    for (const { baseId, count } of entries) {
      const row = CItem.take(baseId);
      if (!row) Log.log(`找不到對應靜態數據${baseId}`);
      else if (getCountById(baseId) < count) this.queue.push(row);
    }
    if (this.isPlay || App.ViewMgr.isShow("DigMineMainView")) return;
    this.isPlay = true;
    after(0, this.flyNext, this);
  }

  private flyNext(): void {
    const { bagBtn } = App.MainUtils;
    if (!bagBtn) this.queue.length = 0;
    let row = this.queue.shift();
    while (row && row.bagShow !== 1) row = this.queue.shift();
    this.isPlay = !!row;
    if (!row || !bagBtn) return;
    TweenUtils.itemTween(row.id, bagBtn.toStage(INSET, INSET), { speed: SPEED });
    after(NEXT_MS, this.flyNext, this);
  }
}
