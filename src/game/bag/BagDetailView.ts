import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { BaseView } from "../../core/view/BaseView";
import { BagConsts } from "../../ui/items/BagConsts";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { EBagType } from "../../ui/items/EBagType";
import { sourcesOf } from "../../ui/items/sources";
import { PupilReq } from "../descendants/PupilReq";
import { drawPlainItem } from "./drawItem";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    Bag_DetailView_Use: [itemId: number, count: number];
  }
}

const NO_PUPIL = -1;

/**
 * Describes an item, and lets the player use it. Parameters: the item, whether its use is offered in any case, and the
 * pupil whom a vitality pill is for.
 */
export class BagDetailView extends BaseView.of("Bag/BagDetailView") {
  static override sample(): unknown[] {
    return [BagUtils.getBagList()[0]];
  }

  override extraParams: [record: BagData | undefined, mayUse?: boolean, pupil?: number];
  private record: BagData;
  private pupil: number;

  override addEvent(): void {
    this.onTaps({ btn_ok: this.hide, btn_use: this.onUse, btn_get: this.onGet });
    this.onNotices({ RETURN_SELECTID: this.onChosen });
  }

  override initData(): void {
    const [record, mayUse = false, pupil = NO_PUPIL] = this.extraParams;
    if (!record?._staticVo) return;
    this.record = record;
    this.pupil = pupil;
    const { txt_name, txt_num, txt_desc, btn_get, btn_use } = this.parts;
    txt_name.text = record._staticVo.itemName;
    txt_num.text = CN.BAG_HAS + record.getCount();
    txt_desc.text = App.LangMgr.formatStr(record._staticVo.dec);
    btn_get.visible = sourcesOf(record).length > 0;
    btn_use.enabled = BagUtils.getCountById(record.id) > 0;
    btn_use.title = this.isGift ? "赠送" : "使用";
    drawPlainItem(this.parts.item, record);
    this.pages.c_use.selectedPage = mayUse || record.canUser() ? "use" : "look";
    this.parts.sliderComp.setData(record.getCount());
  }

  /** Whether the item is a present for the confidant whose panel is open. */
  private get isGift(): boolean {
    return App.ViewMgr.isShow("BosomFosterPanel") && App.BosomUtils.isGift(this.record.id);
  }

  private onUse(): void {
    const { record } = this;
    const { type = 0, subType = 0 } = record._staticVo ?? {};
    const count = this.parts.sliderComp.getVal();
    if (this.isGift) {
      this.sendNotification("Bag_DetailView_Use", [record.id, count]);
    } else if (record.id === BagConsts.huolidan) {
      if (this.pupil !== NO_PUPIL) PupilReq.CSUseItemRecovery(this.pupil, count);
    } else if (type === EBagType.UP_ITEM && isTarget(subType)) {
      // This panel stays open until the player has chosen who gets the item.
      App.ViewMgr.openPanel("BagSelectView", [record, subType, count]);
      return;
    } else {
      BagUtils.userItem(record.objId, count);
    }
    this.hide();
  }

  /** The player has chosen in `BagSelectView` who gets the item. */
  private onChosen(personId: number): void {
    BagUtils.userItem(this.record.objId, this.parts.sliderComp.getVal(), personId);
    this.hide();
  }

  private onGet(): void {
    App.ViewMgr.openPanel("BagGetAccess", [BagUtils.createDto(this.record.id), 1]);
  }
}

const isTarget = (subType: number) => subType === BagConsts.SUBTYPE_1 || subType === BagConsts.SUBTYPE_2;
