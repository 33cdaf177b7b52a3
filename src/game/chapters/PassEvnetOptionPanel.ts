import { App } from "../../core/App";
import { PassEvnetBaseInfo } from "./PassEvnetBaseInfo";

/** An event that asks for a decision. The two answers stand in random order. */
export class PassEvnetOptionPanel extends PassEvnetBaseInfo.of("Pass/PassEventOption") {
  static override sample(): unknown[] {
    return [{ id: 4, timeStamp: 0 }];
  }

  private order: readonly number[] = [1, 2];

  override addEvent(): void {
    this.onTaps({
      btn_handle_0: () => this.choose(0),
      btn_handle_1: () => this.choose(1),
      btn_handle_2: () => this.postpone(this.parts.btn_handle_2),
    });
  }

  override initData(): void {
    const { row } = this;
    const { txt_title, txt_des, btn_handle_0, btn_handle_1 } = this.parts;
    txt_title.text = row?.event_name ?? "";
    this.showMet(this.parts.comp_picture.parts.btn_bossSpine);
    txt_des.text = row?.desc ?? "";
    this.order = Math.random() < 0.5 ? [1, 2] : [2, 1];
    for (const [i, button] of [btn_handle_0, btn_handle_1].entries()) {
      button.title = (this.order[i] === 1 ? row?.option_1 : row?.option_2) ?? "";
    }
  }

  private choose(index: number): void {
    App.SoundMgr.playEffect("reward");
    this.settle(this.order[index] ?? 1);
  }
}
