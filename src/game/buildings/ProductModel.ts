import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseModel } from "../../core/module/BaseModel";
import { SoundConst } from "../../core/sound/SoundConst";
import { CItem } from "../../data/tables";
import { MainSceneData } from "../../engine/map/MainSceneData";
import type { proto } from "../../net/proto";
import { BagData } from "../../ui/items/BagData";
import { BagDataMgr } from "../../ui/items/BagDataMgr";
import { BuildConts } from "./BuildConts";
import type { BuildData } from "./BuildData";
import { ProductVo } from "./ProductVo";

/** What the buildings of an estate make: goods beside them, crops on the fields, and the own warehouse. */
export abstract class ProductModel extends BaseModel {
  /** Goods and crops by their own ids. */
  readonly productData = new Map<number, ProductVo>();
  readonly farmData = new Map<number, ProductVo>();
  /** The map on which the goods lie; none while nobody sees them. */
  map: MainSceneData | null = MainSceneData.instance;

  /** A building of a role's estate by its own id. */
  protected abstract findBuilding(roleId: string, objId: number): BuildData | null;

  // --- goods and crops ---

  /** The server's list is complete: what it doesn't name is gone. */
  updateProductList(list: readonly proto.MapProItemDataPB[], roleId = App.roleData.id): void {
    const named = new Set(list.map(({ id }) => id));
    const gone = [...this.productData.values()].filter(({ buildId }) => !named.has(buildId));
    for (const products of [this.productData, this.farmData]) {
      for (const id of products.keys()) if (!named.has(id)) products.delete(id);
    }
    if (gone.length) {
      this.sendNotification(
        "REMOVE_PRODUCT",
        gone.map(({ serviceData: { id, producerId } }) => ({ id, producerId })),
      );
    }
    for (const record of list) this.updateProduct(record, roleId);
  }

  updateProduct(record: proto.MapProItemDataPB, roleId = App.roleData.id): void {
    const products = this.productsOf(record.type);
    if (!products) return;
    const known = products.get(record.id);
    // A product without a template came before its producer was known, and is made anew.
    if (known?.itemMode) {
      known.serviceData = record;
      known.grow();
    } else {
      products.set(record.id, new ProductVo(record, this.findBuilding(roleId, record.producerId)));
    }
    this.watchProduction();
  }

  delProduct(id: number, type: number = BuildConts.PRODUCTTYPE1): void {
    this.productsOf(type)?.delete(id);
  }

  private productsOf(type: number): Map<number, ProductVo> | null {
    if (type === BuildConts.PRODUCTTYPE1) return this.productData;
    return type === BuildConts.PRODUCTTYPE2 ? this.farmData : null;
  }

  // --- once a second while something is being made ---

  private get isProducing(): boolean {
    const products = [...this.productData.values(), ...this.farmData.values()];
    return products.some(({ cd }) => cd > 0);
  }

  private watchProduction(): void {
    const { TimerMgr } = App;
    if (TimerMgr.hasRegSecondUpdate(this.onUpdateProductCd, this) || !this.isProducing) return;
    TimerMgr.regSecondUpdate(this.onUpdateProductCd, this);
  }

  private onUpdateProductCd(): void {
    for (const { cd, buildId } of this.productData.values()) if (cd <= 0) this.showFinished(buildId);
    if (!this.isProducing) App.TimerMgr.unRegSecondUpdate(this.onUpdateProductCd, this);
    this.sendNotification("UPDATE_PRODUCT_CD");
  }

  /** Shows finished goods in full colour. While they are being made, they are pale. */
  private showFinished(id: number): void {
    const sprite = this.map?.take(String(id));
    if (!sprite || sprite.alpha >= 1) return;
    sprite.alpha = 1;
    if (sprite.onStage) App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }

  // --- the warehouse; the bag keeps its items up to date too ---

  get stroeList(): BagData[] {
    return BagDataMgr.getInstance().stroeList;
  }

  updateStoreList(list: readonly proto.ProItemDataPB[]): void {
    const stored: BagData[] = [];
    for (const { id: objId, baseId, count } of list) {
      const row = CItem.take(baseId);
      if (row) stored.push(new BagData(baseId, objId, row, { baseId, objId, count }, true));
      else Log.log(`找不到對應靜態數據${baseId}`);
    }
    BagDataMgr.getInstance().stroeList = stored;
  }

  delStore(objId: number, count: number): void {
    const item = this.stroeList.find((one) => one.objId === objId);
    if (!item) return;
    item._serviceVo.count -= count;
    if (item.getCount() <= 0) this.stroeList.splice(this.stroeList.indexOf(item), 1);
  }
}
