import { keepShort } from "../../core/eui/keepShort";
import { BaseView } from "../../core/view/BaseView";
import { EAttrType } from "../../net/role/EAttrType";
import { GuildUtils } from "./GuildUtils";
import { GuildConst } from "./guildConsts";

export class GuildChangeNameView extends BaseView.of("Guild/GuildChangeNameView") {
  override initSkin(): void {
    keepShort(this.parts.txt_input);
  }

  override addEvent(): void {
    this.onTaps({ btn_change: this.change });
  }

  override initData(): void {
    this.parts.txt_input.text = GuildUtils.Model.myGuildInfo?.serviceData.gName ?? "";
    this.parts.btn_change.parts.cost.setBagResInfo(EAttrType.GOLD, GuildConst.CHANGENAMECOST);
  }

  private change(): void {
    const name = this.parts.txt_input.text.trim();
    if (!name || !this.parts.btn_change.parts.cost.isEnough) return;
    GuildUtils.Ctrl.change({ name });
    this.hide();
  }
}
