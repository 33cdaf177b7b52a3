import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { CEmploy } from "../../data/tables";
import { ServantIntroPanel } from "../heroes/ServantIntroPanel";
import { ServantUtil } from "../heroes/ServantUtil";
import { EmployUtil } from "./EmployUtil";
import { companionOf, type Entry, entriesOf } from "./entries";

/** A guest of the gallery introduces himself; arrows lead to the others of the kind. */
export class EmployHeroIntroPanel extends ServantIntroPanel {
  static override sample = () => [1];

  private entries: readonly Entry[] = [];

  override initSkin(): void {
    super.initSkin();
    const { frame, comp_talent } = this.parts;
    frame.parts.comp_scene.parts.loader_bg.url = `${PathConfig.image}place/snowGate.png`;
    comp_talent.pages.facts.selectedPage = "both";
  }

  override addEvent(): void {
    super.addEvent();
    this.onTaps({
      btn_bosom: this.toCompanion,
      btn_employ: () => this.entry && App.ViewMgr.openPanel("EmploytroducePanel", [this.entry.id]),
    });
    this.onNotices({
      Employ_RedPoint_Update: this.showContract,
      Servant_List: this.showContract,
      Bosom_List_Update: this.showContract,
    });
  }

  override initData(): void {
    const type = CEmploy.take(this.extraParams[0])?.type ?? 0;
    this.entries = entriesOf(type).toSorted((a, b) => a.content - b.content);
    super.initData();
  }

  override onDispose(): void {
    this.sendNotification("Employ_Woman_Show_Btn");
  }

  protected override get firstHero(): number | undefined {
    return CEmploy.take(this.extraParams[0])?.content;
  }
  protected override get heroIds(): readonly number[] {
    return this.entries.map(({ content }) => content);
  }

  private get entry(): Entry | null {
    return this.entries.find(({ content }) => content === this.row.id) ?? null;
  }

  protected override showHero(heroId: number | undefined): void {
    super.showHero(heroId);
    const { comp_talent, btn_bosom } = this.parts;
    comp_talent.parts.txt_power.text = String(ServantUtil.getSetvantInfo(this.row.id).NoActMOney);
    this.showContract();
    const companion = companionOf(this.entry);
    btn_bosom.visible = !!companion;
    if (!companion) return;
    btn_bosom.title = companion.beautyName;
    btn_bosom.parts.loader_bosom.url = PathConfig.getHeadIcon(companion.head);
  }

  /** The button to recruit shows while the entry still brings somebody new. */
  private showContract(): void {
    const { entry } = this;
    const { btn_employ } = this.parts;
    btn_employ.visible = !!entry && EmployUtil.Model.isOpen(entry);
    EuiUtils.showRedPoint(btn_employ, !!EmployUtil.Model.getOneRedPoint(entry?.id ?? 0));
  }

  private toCompanion(): void {
    if (this.entry) App.ViewMgr.openPanel("EmployBosomIntroducePanel", [this.entry.id]);
  }
}
