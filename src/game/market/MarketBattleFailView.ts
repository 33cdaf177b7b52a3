import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { escapeMarkup } from "../../platform/text/markup";
import { ownLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";

/** Shown when the player has lost a duel of words, which closes together with it. */
export class MarketBattleFailView extends BaseView.of("Market/MarketBattleFail") {
  static override sample = () => ["蘇半城"];

  override extraParams: [opponent: string];
  private figure: PersonFigure;

  override initSkin(): void {
    this.default_show_hide_animation = false;
    this.figure = new PersonFigure(this.parts.comp_picture.parts.comp_figure, "fit");
    this.figure.onCome = () => this.figure.avatar?.play("shaken");
  }

  override initData(): void {
    this.figure.show(ownLook());
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_419020, [escapeMarkup(this.extraParams[0])]);
  }

  override onDispose(): void {
    this.figure.show(null);
    App.ViewMgr.closePanel("MarketBattleView");
  }
}
