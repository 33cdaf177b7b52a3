import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { pairsIn } from "../data/lists";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import { getBuildGradeInfo } from "../game/buildings/catalogue";
import type { ItemClick } from "../platform/kit/list/List";
import { createDto } from "../ui/items/records";
import { takeAway } from "./floatOver";

/** The choice of seeds over an empty field. The chosen one stays chosen for the next field. */
export class OperationFarmView extends BaseSimpleView.of("Build/OperationFarmView") {
  private fieldId: number;
  private seeds: readonly number[];
  private chosen: number;

  override initSkin(): void {
    this.seeds = [];
    this.chosen = 0;
  }

  override addEvent(): void {
    this.onTaps({ listseed: this.choose, btn_sow: this.sow });
  }

  override removeEvent(): void {
    this.sendNotification("CHECK_GUIDE_STATUS", "OperationFarmView");
  }

  setData({ buildId, objId }: BuildData): void {
    this.fieldId = objId;
    this.seeds = pairsIn(getBuildGradeInfo(buildId, 1)?.goods).map(([itemId]) => itemId);
    this.drawSeeds();
  }

  private drawSeeds(): void {
    this.parts.listseed.show(this.seeds, (cell, seed, index) => {
      cell.isShowTips = false;
      cell.isShowName = true;
      cell.setData(createDto(seed, 0, 1));
      cell.isShowNum = false;
      cell.setSelKuang(index === this.chosen);
    });
  }

  private choose({ index }: ItemClick): void {
    this.chosen = index;
    this.drawSeeds();
  }

  private sow(): void {
    const seed = this.seeds[this.chosen];
    if (seed && BuildReq.reqCSPlant(this.fieldId, seed)) takeAway(this);
  }
}
