import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { PeopleChooser } from "../../ui/choose/PeopleChooser";
import { appointed, CONFIDANT, HERO } from "./appointing";
import { appointeeOf, bestFor, candidatesFor, keyOf, starsFor, typeOf } from "./candidates";
import { showStars } from "./PassEvnetAppointPanel";
import type { PendingEvent } from "./PassModel";
import { PassUtil } from "./PassUtil";

const FULL = 406020;

/** Here the player chooses who goes to an event. The choice counts once it is confirmed. */
export class PassAppointPanel extends BaseView.of("Pass/PassAppoint") {
  override extraParams: [event: PendingEvent];
  private chooser: PeopleChooser;
  /** Whom the list shows: heroes, confidants, or with 0 both. */
  private type = 0;

  static override sample(): unknown[] {
    return [{ id: 8, timeStamp: 0 }];
  }

  override initSkin(): void {
    const { list, list_appoint, list_type, list_star } = this.parts;
    const seats = () => PassUtil.appointEventValue(this.eventId);
    this.chooser = new PeopleChooser({
      jobs: list_type,
      people: list,
      seats: list_appoint,
      /** Read anew each time, since each event has its own number of seats. */
      get places() {
        return seats();
      },
      candidates: (job) => candidatesFor(this.eventId, job, this.type),
      hasPlaceFor: (key, chosen) => {
        const { heroes, confidants } = appointed(this.eventId);
        const same = chosen.filter((one) => typeOf(one) === typeOf(key)).length;
        return same < (typeOf(key) === HERO ? heroes : confidants);
      },
      onFull: () => App.TipsMgr.ScaleTips(App.LangMgr.format(FULL)),
      onChange: (chosen) => showStars(list_star, starsFor(this.eventId, chosen), seats()),
    });
  }

  override addEvent(): void {
    this.onTaps({
      btn_oneKey: () => this.chooser.choose(bestFor(this.eventId)),
      btn_appoint: this.confirm,
    });
    this.onPages({ c1: this.showType });
  }

  override initData(): void {
    this.parts.txt_des_1.text = PassUtil.appointEventDes(this.eventId);
    const { heroes, confidants } = appointed(this.eventId);
    const { btn_servant, btn_bosom } = this.parts;
    btn_servant.visible = heroes > 0;
    btn_bosom.visible = confidants > 0;
    this.type = 0;
    this.chooser.begin(PassUtil.Model.getTempAppointAry(this.extraParams[0]).map(keyOf));
    this.pages.c1.selectedPage = heroes ? "servant" : "bosom";
    this.showType();
  }

  private showType(): void {
    this.type = this.pages.c1.selectedPage === "servant" ? HERO : CONFIDANT;
    this.chooser.showAll();
  }

  override onDispose(): void {
    this.sendNotification("Pass_Appoint_View_Close");
  }

  private get eventId(): number {
    return this.extraParams[0].id;
  }

  private confirm(): void {
    const chosen = this.chooser.chosen.toSorted((a, b) => a - b).map(appointeeOf);
    PassUtil.Model.setTempAppointAry(this.extraParams[0], chosen);
    this.hide();
  }
}
