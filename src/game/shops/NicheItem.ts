import type { Screens } from "../../../build/types/screens";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { Log } from "../../core/Log";
import { type Skin, skinned } from "../../core/view/skin";
import { pairsIn } from "../../data/lists";
import { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";
import { LongPress } from "../../platform/touch/Gestures";
import { BagUtils } from "../../ui/items/BagUtils";
import { ShopItemBase } from "./ShopItemBase";

const COLUMNS = 3;
const HOP = 14;
const HOP_MS = 140;
const HOLD_MS = 400;

/** How many niches it takes to show the goods in whole rows. */
export const wholeRows = (goods: number) => Math.ceil(goods / COLUMNS) * COLUMNS;

type Niche = Component<Screens["Shop/ShopPropItem"]>;

/** One thing in its niche of the cabinet. Holding it tells what it is. */
export abstract class NicheItem extends ShopItemBase {
  static override of<S extends Skin>(skin: S) {
    return skinned(NicheItem, skin);
  }

  /** The word before a VIP level. */
  protected readonly guestWord: string = "VIP";
  private restingY: number;

  override get parts(): Niche["parts"] {
    return super.parts as Niche["parts"];
  }
  override get pages(): Niche["pages"] {
    return super.pages as Niche["pages"];
  }

  override initSkin(): void {
    this.restingY = this.parts.loader_item.y;
    new LongPress(this, this.explain, this, HOLD_MS);
  }

  /** Without goods the niche stands empty. */
  fill(index: number, goods: proto.ShopGoodsStruct | undefined): void {
    this.pages.c2.selectedIndex = index % COLUMNS;
    this.touchable = !!goods;
    if (goods) {
      this.itemData = goods;
      return;
    }
    this.visible = true;
    this.pages.c1.selectedPage = "empty";
  }

  protected override draw(): void {
    super.draw();
    const { parts, shopCfg } = this;
    const [itemId, count] = this.thing;
    const item = CItem.take(itemId);
    this.visible = !!item;
    if (!item) {
      Log.warn(`==配置表有問題==${itemId}`);
      return;
    }
    parts.title.text = item.itemName;
    parts.loader_item.url = EuiUtils.getItemUrl(itemId);
    parts.txt_count.text = count > 1 ? `x${count}` : "";
    parts.group_vip.visible = shopCfg.vipLv > 0;
    parts.txt_vip.text = this.guestWord + shopCfg.vipLv;
  }

  protected get thing(): readonly [itemId: number, count: number] {
    return pairsIn(this.shopCfg.goods)[0] ?? [0, 0];
  }

  /** The price tag swings, and the thing hops. */
  protected override showSold(): void {
    super.showSold();
    tween<KitPart>(this.parts.loader_item)
      .to({ y: this.restingY - HOP }, HOP_MS, "quadOut")
      .to({ y: this.restingY }, HOP_MS, "quadIn");
  }

  protected override rest(): void {
    super.rest();
    stopTweens(this.parts.loader_item);
    this.parts.loader_item.y = this.restingY;
  }

  private explain(): void {
    BagUtils.showTips(BagUtils.createDto(this.thing[0]), this.parts.loader_item);
  }
}
