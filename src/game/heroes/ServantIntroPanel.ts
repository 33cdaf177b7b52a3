import { BaseView } from "../../core/view/BaseView";
import { numbersIn } from "../../data/lists";
import { CGuest } from "../../data/tables";
import { FigureStand } from "../../ui/figures/FigureStand";
import { heroLook } from "../../ui/figures/looks";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { showSource } from "../../ui/jump/showSource";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { showPennant } from "./heroMarks";
import { type Block, BlockKind } from "./ServantExtraProgItem";
import { ServantUtil } from "./ServantUtil";

/** The scene's height at which a hero has the usual size, crown included. */
const ROOM = 720;

const blocksOf = ({ confidant, gift, skill }: Readonly<CGuest>): Block[] =>
  [
    { type: BlockKind.bonds, title: "羁 绊", idAry: numbersIn(confidant) },
    { type: BlockKind.talents, title: "天 賦", idAry: numbersIn(gift) },
    { type: BlockKind.skills, title: "技 能", idAry: numbersIn(skill) },
  ].filter(({ idAry }) => idAry.length);

/** A hero whom the player could win, and the way there. Arrows and swipes lead to the others. */
export class ServantIntroPanel extends BaseView.of("Servant/ServantIntroduce") {
  static override sample(): unknown[] {
    return [ServantUtil.noActList()[0]?.dgId];
  }

  override extraParams: [id: number];
  protected row: Readonly<CGuest>;
  private stand: FigureStand;
  private others: StepThrough;

  override initSkin(): void {
    const { btn_left, btn_right, comp_swipe, frame } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    this.others = new StepThrough(
      { left: btn_left, right: btn_right, area: comp_swipe, figure: this.stand.holder },
      (index) => this.showHero(this.heroIds[index]),
    );
  }

  override addEvent(): void {
    this.onTaps({ btn_source: this.toSource });
    this.onNotices({ Servant_List: this.countOthers });
  }

  override initData(): void {
    const heroId = this.firstHero;
    if (!CGuest.take(heroId)) {
      this.hideImmediately();
      return;
    }
    this.showHero(heroId);
    this.countOthers();
  }

  protected get firstHero(): number | undefined {
    return this.extraParams[0];
  }
  /** Everybody to whom arrows and swipes lead. */
  protected get heroIds(): readonly number[] {
    return ServantUtil.noActList().map(({ dgId }) => dgId);
  }

  /** Counts the heroes anew: one of them may have joined the player meanwhile. */
  private countOthers(): void {
    const ids = this.heroIds;
    this.others.begin(ids.length, ids.indexOf(this.row.id));
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  protected showHero(heroId: number | undefined): void {
    const row = CGuest.take(heroId);
    if (!row) return;
    this.row = row;
    this.setTitleStr(row.guestName);
    this.stand.show(heroLook(row.id));
    const { comp_pennant, comp_talent, list } = this.parts;
    showPennant(comp_pennant, { Quality: row.quality, Type: row.job });
    comp_talent.parts.txt_talent.text = String(row.intelligence);
    showSource(this.parts, row.achieve);
    list.show(blocksOf(row), (item, block) => {
      item.itemData = block;
    });
  }

  private toSource(): void {
    JumpUtils.jumpToView(this.row.achieve);
  }
}
