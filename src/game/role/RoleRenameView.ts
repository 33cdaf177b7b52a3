import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { sendOnce } from "../../net/send";
import { BagUtils } from "../../ui/items/BagUtils";
import { openBagGetAccessView } from "../../ui/items/openers";

/** The paper that a new name costs. */
const RENAMING = 3005;

/** Another name for the player; the server knows which are free. */
export class RoleRenameView extends BaseView.of("Role/RoleRename") {
  /** The name in the field when the server was last asked for another one. */
  private known = "";

  override addEvent(): void {
    this.onTaps({
      btn_random: this.askName,
      btn_rename: this.rename,
    });
    this.onNotices({
      // A name that the player has typed meanwhile stays.
      SYNC_RANDOM_NAME: (name) => this.parts.txt_input.text === this.known && this.showName(name),
      SYNC_RENAME_SUCCEED: () => this.showName(App.roleData.name),
    });
  }

  override initData(): void {
    this.showName(App.roleData.name);
    this.parts.btn_rename.parts.cost.setBagResInfo(RENAMING, 1);
  }

  private askName(): void {
    this.known = this.parts.txt_input.text;
    sendOnce("CSRandomName", {});
  }

  private showName(name: string): void {
    this.parts.txt_input.text = this.known = name;
  }

  private rename(): void {
    const rName = this.parts.txt_input.text;
    if (!rName) App.TipsMgr.ErrorInfo("請輸入名字");
    else if (!BagUtils.getCountById(RENAMING)) openBagGetAccessView(RENAMING);
    // A second tap may come after the answer, and must not pay again for the name that the player has by then.
    else if (rName !== App.roleData.name) sendOnce("CSUpdateRoleName", { rName });
  }
}
