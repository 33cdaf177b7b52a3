import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import type { RoleModel } from "../../net/role/RoleModel";
import { ownFace, showPlayer } from "../../ui/players/showPlayer";
import { BattleResultView } from "./BattleResultView";

/** Shows who won, after a fight was replayed from a report. */
export class BattleEndView extends BattleResultView.of("Battle/BattleEnd") {
  static override sample(): unknown[] {
    return [App.roleData];
  }

  override extraParams: [winner?: proto.SimpleRoleData | RoleModel | null];

  override initSkin(): void {
    this.clickClose = true;
    this.default_show_hide_animation = false;
  }

  override initData(): void {
    const [winner] = this.extraParams;
    const { comp_sun, txt_name } = this.parts;
    const { btn_head } = comp_sun.parts;
    const player = winner === App.roleData ? ownFace() : (winner as proto.SimpleRoleData | null);
    showPlayer({ parts: { btn_head, txt_name } }, player ?? null);
    btn_head.setClickHeadInfo(null);
    this.getTransition("t0")?.play();
  }
}
