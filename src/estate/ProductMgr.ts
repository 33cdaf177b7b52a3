import { App } from "../core/App";
import { Log } from "../core/Log";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { SoundConst } from "../core/sound/SoundConst";
import { TileUtils } from "../engine/map/TileUtils";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import { OperationProductQueueView } from "../game/buildings/OperationProductQueueView";
import { getBuildProQueueList, getGuildModel } from "../game/buildings/ownBuildings";
import { ProductVo } from "../game/buildings/ProductVo";
import { after } from "../platform/time/Timers";
import { Build } from "./Build";
import { floatOver, hangOver } from "./floatOver";
import { flyToStore } from "./flyToStore";
import { findGoodsPlace } from "./freePlace";
import type { MainScene } from "./MainScene";
import type { MapView } from "./MapView";
import { OperationProgressView } from "./OperationProgressView";
import { ProductCdView } from "./ProductCdView";
import { playOnce } from "./playOnce";

/** How long a finger rests on goods until the ring shows, and until the player is asked whether to throw them away. */
const RING_MS = 200;
const HOLD_MS = 2000;
/** Goods that are collected together set out one after another. */
const NEXT_MS = 100;
const UNFINISHED = 0.5;
const PUFF = "KJ005";
const PUFF_SCALE = 0.5;
/** How far the bubble of a shop hangs down over its roof. */
const BUBBLE_OVERLAP = 84;

/** Lays goods on their tile of a map, or brings them up to date. */
export function showGoods(map: MapView, goods: ProductVo): Build {
  const { id, gx, gy } = goods.serviceData;
  const known = map.estate.take(String(id));
  const display = known instanceof Build ? known : new Build();
  display.itemId = String(id);
  display.setData(goods);
  display.owner = map;
  display.standOn(gx, gy);
  display.alpha = goods.cd > 0 ? UNFINISHED : 1;
  return display;
}

/** Goods on the own estate: made beside their shop, collected into the warehouse, or thrown away. */
export class ProductMgr {
  /** The bubble over each shop that is making something. */
  private readonly bubbles = new Map<Build, OperationProductQueueView>();
  private countdown: ProductCdView | null = null;
  private ring: OperationProgressView | null = null;

  constructor(private readonly scene: MainScene) {
    const changes = {
      READY_PRODUCT: this.produce,
      ADD_PRODUCT: this.onAdded,
      REMOVE_PRODUCT: this.onRemoved,
      REAP_PRODUCTLIST_RETURN: this.onCollected,
      UPDATE_PRODUCT_CD: this.showBubbles,
    };
    NotificationMgr.listen(changes, this);
  }

  private produce({ objId, cbuildGrade: grade }: BuildData): void {
    const { estate } = this.scene;
    const producer = estate.take(String(objId));
    const goods = estate.getModeData(grade?.goods_model ?? "");
    if (!goods) Log.log("没有找到产物配置模版");
    if (!producer || !goods) return;
    const place = findGoodsPlace(estate, producer, goods);
    if (place) BuildReq.reqCSProduce(objId, place.x, place.y);
    else App.TipsMgr.ScaleTips("沒有找到合適的生產位置");
  }

  // --- on the map ---

  refresh(): void {
    for (const goods of getGuildModel().productData.values()) showGoods(this.scene, goods);
    this.showBubbles();
  }

  private onAdded(id: number): void {
    const goods = getGuildModel().productData.get(id);
    if (!goods || !this.scene.isBuilt) return;
    showGoods(this.scene, goods).land();
    App.SoundMgr.playEffect(SoundConst.BTN_PUTDOWN);
    this.scene.sortBuild();
    this.showBubbles();
  }

  private onRemoved(list: readonly { id: number }[]): void {
    for (const { id } of list) this.takeAway(this.find(id));
    this.showBubbles();
  }

  private find(id: number): Build | null {
    const display = this.scene.estate.take(String(id));
    return display instanceof Build && display.isGoods ? display : null;
  }

  private takeAway(display: Build | null): void {
    if (!display || display.isDisposed) return;
    playOnce(this.scene, PUFF, display.x, display.y + TileUtils.TileHH, PUFF_SCALE);
    this.scene.delBuild(display);
  }

  private onCollected([ids]: readonly [ids: readonly number[], ...rest: unknown[]]): void {
    if (ids.length) App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    for (const [i, id] of ids.entries()) after(i * NEXT_MS, () => this.flyOff(this.find(id)));
  }

  private flyOff(display: Build | null): void {
    if (!(display?.data instanceof ProductVo)) return;
    if (this.scene.isSeen) {
      App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
      flyToStore(this.scene, display.data.serviceData.baseItemId, this.scene.toStage(display.x, display.y));
    }
    this.takeAway(display);
  }

  // --- what shops are making ---

  private showBubbles(): void {
    const { estate, uiLayer } = this.scene;
    const making = new Set<Build>();
    for (const [producerId, goods] of getBuildProQueueList()) {
      const producer = estate.take(String(producerId));
      if (!(producer instanceof Build && producer.data)) continue;
      making.add(producer);
      let bubble = this.bubbles.get(producer);
      if (!bubble) {
        bubble = OperationProductQueueView.make();
        uiLayer.addChildAt(bubble, 0);
        this.bubbles.set(producer, bubble);
      }
      bubble.setData(producer.data, goods);
    }
    for (const [producer, bubble] of this.bubbles) {
      if (making.has(producer)) continue;
      bubble.dispose();
      this.bubbles.delete(producer);
    }
    this.onFrame();
  }

  /** The bubbles move along with a shop that is carried. */
  onFrame(): void {
    for (const [producer, bubble] of this.bubbles) hangOver(bubble, producer, BUBBLE_OVERLAP);
  }

  // --- under the finger ---

  tap(goods: ProductVo): void {
    const display = this.find(goods.buildId);
    if (goods.cd <= 0) BuildReq.reqCSOneKeyGetProItem(goods.serviceData.producerId);
    else if (display) this.showCountdown(display, goods);
  }

  private showCountdown(display: Build, goods: ProductVo): void {
    this.countdown ??= ProductCdView.make();
    // The data comes first: a label that shows would hear that the previous goods are ready, and hide.
    this.countdown.setData(goods);
    this.countdown.show(this.scene.uiLayer);
    floatOver(this.countdown, display);
  }

  hideCountdown(): void {
    this.countdown?.hide();
  }

  /** Shows how long goods have been held, and returns true once that was long enough to throw them away. */
  hold(display: Build, ms: number): boolean {
    if (ms <= RING_MS) return false;
    this.ring ??= OperationProgressView.make();
    this.ring.show(this.scene.uiLayer);
    this.ring.updateAmount(ms / HOLD_MS);
    floatOver(this.ring, display);
    if (ms < HOLD_MS) return false;
    if (display.data instanceof ProductVo) askToDrop(display.data);
    return true;
  }

  letGo(): void {
    this.ring?.hide();
  }
}

function askToDrop({ serviceData: { id, producerId } }: ProductVo): void {
  const drop = () => BuildReq.reqCSRemoveMapProItem([{ id, producerId }]);
  App.AlertMgr.show("確定要丟棄此物品?", "", drop, null, true, "丟棄");
}
