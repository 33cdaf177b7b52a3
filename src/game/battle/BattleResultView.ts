import { App } from "../../core/App";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { type Skin, skinned } from "../../core/view/skin";

/** Base of the panels that show a fight's result. The fight closes with them. */
export abstract class BattleResultView extends BasePopupCDView {
  static override of<S extends Skin>(skin: S) {
    return skinned(BattleResultView, skin);
  }

  override hide(): void {
    super.hide();
    App.ViewMgr.closePanel("BattleMainView");
  }
}
