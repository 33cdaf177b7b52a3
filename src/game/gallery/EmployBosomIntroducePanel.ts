import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { type CBeauty, CEmploy, CGuest } from "../../data/tables";
import { BosomIntroducePanel } from "../confidants/BosomIntroducePanel";
import { companionOf, type Entry, entriesOf } from "./entries";

/** The confidant who comes along with a hero of the gallery. */
export class EmployBosomIntroducePanel extends BosomIntroducePanel {
  static override sample = () => [1];

  /** The entries of the category whose heroes bring a confidant along. */
  private entries: readonly Entry[] = [];
  private entry: Entry | undefined;

  override initSkin(): void {
    super.initSkin();
    const { frame, btn_hero } = this.parts;
    frame.parts.comp_scene.parts.loader_bg.url = `${PathConfig.image}place/snowGate.png`;
    btn_hero.visible = true;
  }

  override addEvent(): void {
    super.addEvent();
    this.onTaps({ btn_hero: () => App.ViewMgr.openPanel("EmployHeroIntroPanel", [this.entry?.id ?? 0]) });
  }

  override initData(): void {
    const first = CEmploy.take(this.extraParams[0]);
    this.entries = entriesOf(first?.type ?? 0).filter(companionOf);
    const people = this.entries.map((entry) => companionOf(entry)?.id ?? 0);
    this.begin(
      companionOf(first),
      people,
      this.entries.findIndex(({ id }) => id === first?.id),
    );
  }

  override onDispose(): void {
    this.sendNotification("Employ_Woman_Show_Btn");
  }

  protected override showConfidant(row: Readonly<CBeauty> | null, index: number): void {
    super.showConfidant(row, index);
    this.entry = this.entries[index];
    const hero = CGuest.take(this.entry?.content);
    this.parts.btn_hero.parts.loader_hero.url = PathConfig.getHeadIcon(hero?.head ?? "");
  }
}
