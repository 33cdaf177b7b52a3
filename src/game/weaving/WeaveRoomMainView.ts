import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CItem, CWeave } from "../../data/tables";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { seatPrice } from "./WeaveRoomItem";
import { WeaveRoomUtil } from "./WeaveRoomUtil";

const SATIN_WAITS = 2;
/** How many looms fit on a screen. */
const SHOWN = 4;
/** How long until the looms are asked for again: they have woven on by then. */
const WOVEN_MS = 60_000;
const LATER = [2, 3, 4, 5, 6, 7] as const;

/** Confidants weave satin here. */
export class WeaveRoomMainView extends BaseView.of("WeaveRoom/Main") {
  static override readonly FuncId = EsystemType.WeaveRoom;

  override initSkin(): void {
    const { list, btn_getAll } = this.parts;
    list.setRenderer((index, item) => item.setData(WeaveRoomUtil.Model.weaveAry[index]));
    // The button shows the satin that waits, not a price.
    btn_getAll.parts.cost.isChangedRed(false);
    hangBadge(btn_getAll, newsAt(EsystemType.WeaveRoom, SATIN_WAITS));
  }

  override addEvent(): void {
    this.onTaps({ btn_getAll: this.collect });
    this.drawnOn("WeaveRoom_Update_Info");
    this.onNotices({ WeaveRoom_Lock_Solt: this.showNewest });
  }

  override initData(): void {
    this.parts.comp_coin.setBagResInfo(BagConsts.Gold_Coin);
    this.addTimer(WOVEN_MS, -1, this.askServer, this);
  }

  override askServer(): void {
    WeaveRoomUtil.Ctrl.CS_BlackHouseDate();
  }

  draw(): void {
    const { weaveAry, weavers, product } = WeaveRoomUtil.Model;
    const { list, txt_value, btn_getAll } = this.parts;
    txt_value.text = `${weavers}/${weaveAry.length}`;
    btn_getAll.parts.cost.setBagResInfo(BagConsts.Satin, product, undefined, false);
    list.count = Math.min(rowsOf(CWeave).length, weaveAry.length + 1);
    this.showLater();
  }

  /** Shows the looms that can be bought later, under dust sheets, unless the list has to scroll. */
  private showLater(): void {
    const { list, comp_later } = this.parts;
    const gold = PathConfig.getItemIconUrl(CItem.take(BagConsts.Gold_Coin)?.Icon ?? 0);
    for (const i of LATER) {
      const loom = comp_later.parts[`loom_${i}`];
      loom.visible = i >= list.count && list.count <= SHOWN;
      loom.parts.icon.url = gold;
      loom.parts.title.text = `${seatPrice(i)}`;
    }
  }

  private showNewest(): void {
    if (WeaveRoomUtil.Model.weaveAry.length > SHOWN) this.parts.list.scrollPane.scrollToEnd(true);
  }

  private collect(): void {
    if (WeaveRoomUtil.Model.product > 0) {
      WeaveRoomUtil.Ctrl.collectAll();
      return;
    }
    const satin = CItem.take(BagConsts.Satin)?.itemName;
    App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_427001, [satin]));
  }
}
