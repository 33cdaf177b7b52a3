import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { after } from "../../platform/time/Timers";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { SignUtils } from "./SignUtils";

const TIPS = 10018;
const NEXT_TIP_MS = 300;

/** A reward for each day on which the player comes. */
export class SignMainView extends BaseView.of("Achievement/SignMainView") {
  static override readonly FuncId = EsystemType.SignEveryDay;

  override initSkin(): void {
    this.default_show_hide_animation = true;
    const { btn_sign, txt_tips } = this.parts;
    txt_tips.text = App.LangMgr.format(TIPS);
    hangBadge(btn_sign, () => !SignUtils.Model.isSigned);
  }

  override addEvent(): void {
    this.onTaps({ btn_sign: this.signIn });
    this.drawnOn("UPDATE_SIGN");
    this.onNotices({ UPDATE_SIGN_AWARD: this.showGains });
  }

  override askServer(): void {
    SignUtils.Ctrl.askForAll();
  }

  draw(): void {
    const model = SignUtils.Model;
    this.parts.list.show(model.getSignList(), (cell, day) => cell.setData(day));
    this.parts.list.scrollToItem(Math.min(model.signInCount, this.parts.list.count - 1));
    this.pages.state.selectedPage = model.isSigned ? "signed" : "unsigned";
  }

  private signIn(event: TouchEvent): void {
    event.stop();
    SignUtils.Ctrl.signIn();
  }

  private showGains(gains: readonly proto.RewardDataPB[]): void {
    for (const [i, { baseId, count }] of gains.entries()) {
      after(i * NEXT_TIP_MS, () => {
        if (this.isShowing)
          App.TipsMgr.ResGetTips(this.parts.comp_gain, baseId, Number(count), false, "+", true);
      });
    }
  }
}
