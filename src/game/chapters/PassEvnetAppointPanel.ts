import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { List } from "../../platform/kit/list/List";
import { keyOf, personOf } from "./candidates";
import { PassEvnetBaseInfo } from "./PassEvnetBaseInfo";
import { PassUtil } from "./PassUtil";

const NOBODY = 406019;
const [ALL_FILLED, SOME_FILLED] = [1, 2];

export class PassStar extends BaseItemView.of("Pass/PassStar") {
  override sound = "";
}

/** Shows as many stars as there are seats, and lights one for each seat that is filled well. */
export function showStars(list: List<PassStar>, lit: number, seats: number): void {
  list.setRenderer((index, star) => {
    star.pages.c1.selectedPage = index < lit ? "lit" : "unlit";
  });
  list.count = seats;
}

/** An event in which somebody asks for some of the player's heroes or confidants. */
export class PassEvnetAppointPanel extends PassEvnetBaseInfo.of("Pass/PassEventAppoint") {
  static override sample(): unknown[] {
    return [{ id: 8, timeStamp: 0 }];
  }

  override initSkin(): void {
    super.initSkin();
    this.parts.list_appoint.setRenderer((index, seat) => {
      const one = this.chosen[index];
      seat.show(one && personOf(keyOf(one)), true);
    });
  }

  override addEvent(): void {
    this.onTaps({
      list_appoint: this.choose,
      btn_sure: this.send,
      btn_cancel: () => this.postpone(this.parts.btn_cancel),
    });
    this.onNotices({ Pass_Appoint_View_Close: this.showChosen });
  }

  override initData(): void {
    const { row } = this;
    const { txt_title, txt_des, txt_des_1 } = this.parts;
    txt_title.text = row?.event_name ?? "";
    this.showMet(this.parts.comp_picture.parts.btn_bossSpine);
    txt_des.text = row?.desc ?? "";
    txt_des_1.text = PassUtil.appointEventDes(this.event.id);
    this.showChosen();
  }

  private get chosen() {
    return PassUtil.Model.getTempAppointAry(this.event);
  }
  private get stars(): number {
    return PassUtil.appointStar(this.event.id, this.chosen);
  }

  private showChosen(): void {
    const seats = PassUtil.appointEventValue(this.event.id);
    this.parts.list_appoint.count = seats;
    showStars(this.parts.list_star, this.stars, seats);
  }

  private choose(): void {
    App.ViewMgr.openPanel("PassAppointPanel", [this.event]);
  }

  private send(): void {
    const { chosen, event } = this;
    if (!chosen.length) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(NOBODY));
      return;
    }
    const isFull = this.stars >= PassUtil.appointEventValue(event.id);
    PassUtil.Ctrl.CS_ProcessPendingEvent(event, isFull ? ALL_FILLED : SOME_FILLED, chosen);
    this.hide();
  }
}
