import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { rowsOf } from "../../data/rows";
import { CBeauty, CItem, CWeave } from "../../data/tables";
import type { proto } from "../../net/proto";
import { isAwaited } from "../../net/send";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { WeaveRoomUtil } from "./WeaveRoomUtil";

const [EMPTY_SEATS, SEAT_FOR_SALE] = [1, 3];
const CLOTHS = 3;

/** What the next loom costs. */
export function seatPrice(looms: number): number {
  const rows = rowsOf(CWeave);
  return CWeave.take(Math.min(rows.length, looms + 1))?.cost ?? 0;
}

export class WeaveRoomItem extends BaseItemView.of("WeaveRoom/WeaveItem") {
  /** Undefined for the loom that can still be bought. */
  private loom: proto.BlackHouseStruct | undefined;

  override initSkin(): void {
    hangBadge(this.parts.btn_appoint, newsAt(EsystemType.WeaveRoom, EMPTY_SEATS));
    hangBadge(this.parts.btn_buySolt, newsAt(EsystemType.WeaveRoom, SEAT_FOR_SALE));
  }

  override addEvent(): void {
    this.onTaps({ btn_click: this.onLoom, btn_appoint: this.onLoom, btn_buySolt: this.onLoom });
  }

  setData(loom: proto.BlackHouseStruct | undefined): void {
    this.loom = loom;
    const { comp_head, loader_loom, txt_count, btn_buySolt } = this.parts;
    const weaver = CBeauty.take(loom?.cId ?? 0);
    this.pages.c1.selectedPage = weaver ? "weaves" : loom ? "empty" : "sold";
    loader_loom.url = `ui://WeaveRoom/X_xiufang_renwu${weaver ? Util.getRandomInt(1, CLOTHS) : 0}`;
    comp_head.parts.loader_head.url = weaver ? PathConfig.getHeadIcon(weaver.head) : "";
    txt_count.text = EuiUtils.overLength(loom?.productNum);
    const price = seatPrice(WeaveRoomUtil.Model.weaveAry.length);
    btn_buySolt.parts.cost.setBagResInfo(BagConsts.Gold_Coin, price, undefined, false);
  }

  private onLoom(): void {
    const { loom } = this;
    if (!loom) this.buy();
    else if (loom.cId > 0) {
      const release = () => WeaveRoomUtil.Ctrl.release(loom.cId, loom.index);
      App.ViewMgr.openPanel("WeaveTipsDialog", [App.LangMgr.format(CTextId.cId_408018), release]);
    } else App.ViewMgr.openPanel("WeaveAppointPanel", [loom.index]);
  }

  private buy(): void {
    // The next loom has another price.
    if (isAwaited("CSUnlockBlackHouseSpace")) return;
    const price = seatPrice(WeaveRoomUtil.Model.weaveAry.length);
    const gold = CItem.take(BagConsts.Gold_Coin);
    const pay = () => {
      if (!App.SysOpenMgr.checkIsOpen(EsystemType.WeaveRoom_Buy_Seat, true).val) return;
      if (BagUtils.getCountById(BagConsts.Gold_Coin) < price) App.TipsMgr.ScaleTips(`${gold?.itemName}不足`);
      else WeaveRoomUtil.Ctrl.CS_UnlockBlackHouseSpace();
    };
    App.ViewMgr.openPanel("WeaveRoomLockDialog", [PathConfig.getItemIconUrl(gold?.Icon ?? 0), price, pay]);
  }
}
