import { BaseView } from "../../core/view/BaseView";
import { WorldBossUtil } from "./WorldBossUtil";

/** The countries of the hunt, from the sand to the ice. */
export class HuntScenePanel extends BaseView.of("WorldBoss/HuntScene") {
  override initSkin(): void {
    this.isFullScene = true;
  }

  override addEvent(): void {
    this.onNotices({
      World_Boss_Hunt_Battle_Close: () => {
        for (const item of this.items) item.changedState();
      },
    });
  }

  override initData(): void {
    for (const [i, item] of this.items.entries()) item.setScene(i + 1);
  }

  override onLineBack(): void {
    WorldBossUtil.Ctrl.CS_HuntingData();
  }

  private get items() {
    const { btn_scane_1, btn_scane_2, btn_scane_3 } = this.parts;
    return [btn_scane_1, btn_scane_2, btn_scane_3];
  }
}
