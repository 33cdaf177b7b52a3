import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { CEmploy, CGuest } from "../../data/tables";
import { confidantLook, heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { BosomUtils } from "../confidants/BosomUtils";
import { showPennant } from "../heroes/heroMarks";
import { ServantUtil } from "../heroes/ServantUtil";
import { companionOf, type Entry, entriesOf } from "./entries";
import { recruit } from "./recruit";

/** A contract with a guest of the gallery, and the confidant who comes along; arrows lead to others of the kind. */
export class EmploytroducePanel extends BaseView.of("Employ/Employtroduce") {
  static override sample = () => [5];

  override extraParams: [entryId: number];
  private entries: readonly Entry[] = [];
  private guest: PersonFigure;
  private friend: PersonFigure;
  private others: StepThrough;

  override initSkin(): void {
    const { btn_left: left, btn_right: right, comp_swipe: area, comp_guest, comp_friend } = this.parts;
    this.guest = new PersonFigure(comp_guest.parts.comp_hero, "fit");
    this.friend = new PersonFigure(comp_friend.parts.comp_bosom, "fit");
    this.others = new StepThrough({ left, right, area }, () => this.draw());
  }

  override addEvent(): void {
    this.onTaps({
      btn_employ: () => this.entry && recruit(this.entry, this.parts.btn_employ.parts.cost, true),
      btn_hero: () => App.ViewMgr.openPanel("ServantIntroPanel", [this.entry?.content ?? 0]),
      btn_bosom: () => App.ViewMgr.openPanel("BosomIntroducePanel", [companionOf(this.entry)?.id ?? 0]),
    });
    this.drawnOn("Employ_Info_Update", "Servant_List", "Bosom_List_Update");
  }

  override initData(): void {
    const first = CEmploy.take(this.extraParams[0]);
    this.entries = entriesOf(first?.type ?? 0);
    this.others.begin(
      this.entries.length,
      this.entries.findIndex(({ id }) => id === first?.id),
    );
  }

  private get entry(): Entry | null {
    return this.entries[this.others.index] ?? null;
  }

  draw(): void {
    const { entry, parts, pages } = this;
    const hero = CGuest.take(entry?.content);
    if (!entry || !hero) return;
    const companion = companionOf(entry);
    const isHere = ServantUtil.servantIsAct(hero.id) && (!companion || BosomUtils.bosomIsAct(companion.id));
    pages.c1.selectedPage = isHere ? "owned" : "open";
    pages.party.selectedPage = companion ? "both" : "alone";
    this.guest.show(heroLook(hero.id));
    this.friend.show(companion && confidantLook(companion.id));
    showPennant(parts.comp_pennant, { Quality: hero.quality, Type: hero.job });
    parts.txt_talent.text = String(hero.intelligence);
    parts.txt_power.text = String(ServantUtil.getSetvantInfo(hero.id).NoActMOney);
    parts.btn_hero.title = hero.guestName;
    parts.btn_bosom.title = companion?.beautyName ?? "";
    parts.btn_employ.parts.cost.setBagResInfo(...pairIn(entry.show));
  }
}
