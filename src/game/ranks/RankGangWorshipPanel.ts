import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { RoleUtils } from "../../net/role/RoleUtils";
import { BagConsts } from "../../ui/items/BagConsts";
import { sampleWorship } from "./sampleWorship";
import type { Worship } from "./worship";

/** Tells that respect was paid to a guild, and what it brought. */
export class RankGangWorshipPanel extends BaseView.of("Rank/RankGangWorship") {
  static override sample = () => sampleWorship().slice(-1);

  override extraParams: [result: Worship];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const [{ gold, info }] = this.extraParams;
    const { loader_flag, txt_name, txt_area, loader_gold, txt_value } = this.parts;
    const { gangStruct: guild, simpleRoleDate: president } = info;
    loader_flag.url = guild ? PathConfig.getGuildFlagSkin(guild.headId) : "";
    txt_name.text = guild?.gName ?? "";
    txt_area.text = president ? RoleUtils.getServerName(president.serverNumber) : "";
    loader_gold.url = EuiUtils.getItemUrl(BagConsts.Gold_Coin);
    txt_value.text = `+${EuiUtils.overLength(gold)}`;
    App.TipsMgr.ResGetTips(App.LayerMgr.tipUILayer, BagConsts.Gold_Coin, gold, false, "", true);
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
  }
}
