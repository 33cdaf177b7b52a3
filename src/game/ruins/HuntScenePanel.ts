import { BaseView } from "../../core/view/BaseView";

/** The countries of the hunt, from the sand to the ice. */
export class HuntScenePanel extends BaseView.of("WorldBoss/HuntScene") {
  override addEvent(): void {
    this.drawnOn("World_Boss_Hunt_Battle_Close", "World_Boss_Info_Update");
  }

  override initData(): void {
    for (const [i, item] of this.items.entries()) item.setScene(i + 1);
  }

  draw(): void {
    for (const item of this.items) item.changedState();
  }

  private get items() {
    const { btn_scane_1, btn_scane_2, btn_scane_3 } = this.parts;
    return [btn_scane_1, btn_scane_2, btn_scane_3];
  }
}
