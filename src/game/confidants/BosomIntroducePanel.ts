import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { CBeauty, CBeautyGet } from "../../data/tables";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { showSource } from "../../ui/jump/showSource";
import { textTip, tipByButton } from "../../ui/tips/holdTip";
import { BosomUtils } from "./BosomUtils";
import { effectsAt, effectText } from "./rankTitles";
import { Showcase } from "./Showcase";

/** A confidant whom the player could meet, and the way there. */
export class BosomIntroducePanel extends BaseView.of("BosomFriend/BosomIntroduce") {
  static override sample(): unknown[] {
    return [BosomUtils.getNoActAry()[0]?.ID];
  }

  override extraParams: [id: number];
  protected row: Readonly<CBeauty>;
  private ids: readonly number[] = [];
  private showcase: Showcase;

  override initSkin(): void {
    this.showcase = new Showcase(this.parts, (index) =>
      this.showConfidant(CBeauty.take(this.ids[index]), index),
    );
  }

  override addEvent(): void {
    this.onTaps({
      btn_tip: () => App.ViewMgr.openPanel("BosomdetailsPanel", [this.row.id]),
      btn_beauty: this.explainTitles,
      btn_source: this.toSource,
    });
  }

  override initData(): void {
    const [id] = this.extraParams;
    const ids = BosomUtils.getNoActAry().map(({ ID }) => ID);
    this.begin(CBeauty.take(id), ids, ids.indexOf(id));
  }

  /** Shows the first confidant; arrows and swipes lead to all others of `ids`. */
  protected begin(first: Readonly<CBeauty> | null, ids: readonly number[], index: number): void {
    if (!first) {
      this.hideImmediately();
      return;
    }
    this.ids = ids;
    this.showcase.begin(ids.length, index);
    this.showConfidant(first, index);
  }

  override onResize(): void {
    super.onResize();
    this.showcase.fit();
  }

  protected showConfidant(row: Readonly<CBeauty> | null, _index: number): void {
    if (!row) return;
    this.row = row;
    const { parts } = this;
    this.setTitleStr(row.beautyName);
    this.showcase.show(row);
    parts.txt_friendship.text = String(row.friendship);
    parts.txt_charm.text = String(row.charm);
    const { now } = effectsAt(row, this.rank);
    parts.txt_des0.text = now ? effectText(BosomUtils.beautyName(row.sex, this.rank), now) : "";
    const source = CBeautyGet.take(row.id);
    parts.group_source.visible = !!source;
    if (!source) return;
    showSource(parts, source.achieve);
    parts.btn_source.title = source.achDec;
  }

  /** A confidant whom the player has met may bear a higher title than the table says. */
  private get rank(): number {
    return BosomUtils.getBosomInfo(this.row.id)?.beautyRank ?? this.row.rank;
  }

  private toSource(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    JumpUtils.jumpToView(CBeautyGet.take(this.row.id)?.achieve ?? 0);
  }

  private explainTitles(): void {
    const { row, parts } = this;
    const lines = effectsAt(row, this.rank).later.map((effect) =>
      effectText(BosomUtils.beautyName(row.sex, effect.rank), effect),
    );
    tipByButton(textTip("封號", lines.join("\n")), parts.btn_beauty);
  }
}
