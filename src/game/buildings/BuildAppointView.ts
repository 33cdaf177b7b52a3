import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { PeopleChooser } from "../../ui/choose/PeopleChooser";
import { appoint, bonusOf, checkIsOpen, getGuestList, getWeirenItem, PLACES } from "./appointments";

/** The choice of heroes for a kind of shop. It counts once it is confirmed. */
export class BuildAppointView extends BaseView.of("Build/BuildAppointView") {
  override extraParams: [kind: number];
  private chooser: PeopleChooser;

  static override sample(): [kind: number] {
    return [1];
  }

  override initSkin(): void {
    const { list, list2, list_type } = this.parts;
    this.chooser = new PeopleChooser({
      jobs: list_type,
      people: list,
      seats: list2,
      places: PLACES,
      openPlaces: () => this.seats.filter(({ isOpen }) => isOpen).length,
      candidates: (job) => this.heroesFor(job),
      onLocked: (index) => checkIsOpen(index + 1, true),
      onFull: () => App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_407017)),
      onChange: (chosen) => {
        this.parts.txt_total.text = bonusOf(chosen);
      },
    });
  }

  override addEvent(): void {
    this.onTaps({ btn_allDown: this.confirm });
  }

  override initData(): void {
    this.chooser.begin(this.seats.map(({ guestId }) => guestId));
  }

  private get seats() {
    return getWeirenItem(this.extraParams[0]);
  }

  private heroesFor(job: number) {
    const heroes = getGuestList(job, this.chooser.chosen);
    this.pages.c1.selectedPage = heroes.length ? "some" : "nobody";
    return heroes;
  }

  private confirm(): void {
    appoint(this.extraParams[0], this.chooser.chosen);
    this.hide();
  }
}
