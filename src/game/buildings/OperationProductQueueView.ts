import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { BuildData } from "./BuildData";
import type { ProductVo } from "./ProductVo";

/** The bubble over a shop that makes goods: how many there are, and how far the next one is. */
export class OperationProductQueueView extends BaseItemView.of("Build/OperationProductQueueView") {
  private producer: BuildData | null;
  private count: number;

  override initSkin(): void {
    this.producer = null;
    this.count = 0;
  }

  override addEvent(): void {
    this.onTaps({ mask_bg: this.openList });
  }

  setData(producer: BuildData, goods: readonly ProductVo[]): void {
    const { progressImg, productLoad, txt_queue } = this.parts;
    const [next] = [...goods].sort((a, b) => a.cd - b.cd);
    if (!next) return;
    // When goods have just been finished, the ring is seen full.
    const isFinished = goods.length < this.count;
    progressImg.fillAmount = isFinished ? 1 : 1 - next.cd / (next.totalCd || next.cd);
    productLoad.url = EuiUtils.getItemUrl(next.serviceData.baseItemId);
    txt_queue.text = String(goods.length);
    this.producer = producer;
    this.count = goods.length;
  }

  private openList(): void {
    if (this.producer) App.ViewMgr.openPanel("BuildProductListView", [this.producer]);
  }
}
