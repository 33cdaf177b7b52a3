import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { ItemModeData } from "../../engine/map/ItemModeData";
import type { proto } from "../../net/proto";
import { BuildConts } from "./BuildConts";
import { BuildData } from "./BuildData";
import { getFarmModel, getFarmStep } from "./catalogue";

/** Seconds until a moment of server time, rounded up. */
function secondsUntil(endSeconds: number): number {
  return Math.max(0, Math.ceil((endSeconds * 1000 - App.TimerMgr.serverUnixtime) / 1000));
}

/** Goods that lie beside the building that made them, or a crop on its field. `buildId` is their own id on the map. */
export class ProductVo extends BuildData {
  readonly type: number;
  /** How many seconds the whole production takes; 0 while nobody knows who produces it. */
  readonly totalCd: number = 0;
  /** The stage of a crop that `build_model` shows. */
  step = 1;
  /** Whether the crop is shown ripe; nothing sets this yet. */
  isOver = false;

  constructor(
    public serviceData: proto.MapProItemDataPB,
    producer: BuildData | null,
  ) {
    super();
    this.type = serviceData.type;
    this.buildId = serviceData.id;
    this.isProduct = this.type === BuildConts.PRODUCTTYPE1;
    if (!producer?.cbuildGrade) return;
    this.totalCd = serviceData.totalProduceTime;
    if (this.isProduct) this.showModel(producer.cbuildGrade.goods_model);
    else this.grow();
  }

  /** Seconds until it is finished. */
  get cd(): number {
    return secondsUntil(this.serviceData.endProduceTime);
  }

  /** Gives a crop the look of its present stage. */
  grow(): void {
    if (this.isProduct || !this.totalCd) return;
    const { baseItemId } = this.serviceData;
    const step = getFarmStep(baseItemId, this.cd, this.totalCd);
    if (step === this.step && this.itemMode) return;
    this.step = step;
    const stage = getFarmModel(baseItemId, step);
    if (stage) this.showModel(stage.model);
  }

  private showModel(name: string): void {
    if (name) this.setModel(name);
    if (this.itemMode) this.itemMode.interType = ItemModeData.INTER_CLICK;
    if (!name) Log.log(`产物模型未配置,请检查${this.isProduct ? "建筑等级表" : "建筑CCrops表"}`);
  }
}
