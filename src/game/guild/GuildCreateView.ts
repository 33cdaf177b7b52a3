import { App } from "../../core/App";
import { keepShort } from "../../core/eui/keepShort";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { settings } from "../../data/settings";
import { EAttrType } from "../../net/role/EAttrType";
import { BagUtils } from "../../ui/items/BagUtils";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { GuildConst } from "./guildConsts";

const { GOLD } = EAttrType;

/** Founds a guild. */
export class GuildCreateView extends BaseView.of("Guild/GuildCreateView") {
  private flagId: number;

  override initSkin(): void {
    const { txt_name, txt_declaration, txt_notice } = this.parts;
    keepShort(txt_name, txt_declaration, txt_notice);
  }

  override addEvent(): void {
    this.onTaps({
      btn_random: () => App.ViewMgr.openPanel("GuildFlagView", [this.flagId, GuildConst.TYPE_1]),
      btn_create: this.found,
    });
    this.onNotices({ UPDATE_GUILD_FLAG: this.showFlag });
  }

  /** Only the name stays from the last time. */
  override initData(): void {
    const { txt_declaration, txt_notice, btn_auto, btn_create } = this.parts;
    txt_declaration.text = App.LangMgr.format(CTextId.cId_405002);
    txt_notice.text = App.LangMgr.format(CTextId.cId_405003);
    btn_auto.selected = true;
    btn_create.parts.cost.setBagResInfo(GOLD, settings.guildPrice, undefined, false);
    this.showFlag(GuildUtils.getRandomFlag());
  }

  private showFlag(flagId: number): void {
    this.flagId = flagId;
    this.parts.loader_flag.url = PathConfig.getGuildFlagSkin(flagId);
  }

  private found(): void {
    const { txt_name, txt_declaration, txt_notice, btn_auto } = this.parts;
    const gName = txt_name.text.trim();
    if (App.roleData.gold < settings.guildPrice) {
      BagUtils.openBagGetAccessView(GOLD, settings.guildPrice);
    } else if (!gName) {
      App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_405022));
    } else {
      const [notice, declaration] = [txt_notice.text, txt_declaration.text];
      GuildReq.reqCSCreateGang({
        headId: this.flagId,
        gName,
        notice,
        declaration,
        auto: btn_auto.selected ? 1 : 0,
      });
    }
  }
}
