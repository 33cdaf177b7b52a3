import { BaseView } from "../../core/view/BaseView";

/** The countries of the hunt, from the sand to the ice. */
export class HuntScenePanel extends BaseView.of("WorldBoss/HuntScene") {
  override addEvent(): void {
    this.onNotices({ World_Boss_Hunt_Battle_Close: this.update, World_Boss_Info_Update: this.update });
  }

  override initData(): void {
    for (const [i, item] of this.items.entries()) item.setScene(i + 1);
  }

  private update(): void {
    for (const item of this.items) item.changedState();
  }

  private get items() {
    const { btn_scane_1, btn_scane_2, btn_scane_3 } = this.parts;
    return [btn_scane_1, btn_scane_2, btn_scane_3];
  }
}
