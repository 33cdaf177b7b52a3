import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { hangBadge } from "../../ui/badge/news";
import { BagUtils } from "../../ui/items/BagUtils";
import { BuildReq } from "./BuildReq";
import { checkCanUpBank, reqCreateLimit } from "./businesses";
import type { Grade } from "./catalogue";
import { getMyBankInfo } from "./ownBuildings";

/** What a level of the bank gives, as texts. */
export const bankGains = (grade: Grade | null) => ({
  click: EuiUtils.overLength(grade?.click_get),
  shops: `+${EuiUtils.percentDesc(grade?.building_addition ?? 0)}`,
  auto: `${grade?.smart_click ?? 0}次/秒`,
});

/** The bank, and what its next level gives and costs. */
export class BuildBankView extends BaseView.of("Build/BankBuildView") {
  /** Whether the player's task is to raise the bank. */
  override extraParams: [isTask?: boolean];

  override initSkin(): void {
    hangBadge(this.parts.btn_build, checkCanUpBank);
  }

  override addEvent(): void {
    this.onTaps({ btn_build: this.upgrade });
    this.drawnOn("UPDATE_BUILD");
  }

  draw(): void {
    const { parts, pages } = this;
    const bank = getMyBankInfo();
    if (!bank) return;
    if (this.extraParams[0]) EffUtils.setGlowFilter(parts.btn_build);
    const [now, next] = [bank.getCurrentLvInfo(), bank.getNextLvInfo()];
    const gains = bankGains(now);
    const missing = bank.missingOwnerLevel;
    pages.fullControl.selectedPage = !next ? "full" : missing ? "waiting" : "rising";
    parts.txt_condition.text = Util.format(CN.BUILD_UPCONDTION, [missing]);
    parts.bgLoad.url = bank.getBuildTexture();
    parts.txt_bankLv.text = bank.getBuildLv() + CN.SYS_LVL_STR;
    parts.txt_clickMoney.text = gains.click;
    parts.txt_shopAdd.text = gains.shops;
    parts.txt_autoClick.text = gains.auto;
    parts.autoGroup.visible = !!now?.smart_click;
    const coming = next && bankGains(next);
    parts.txt_clickMoneyNext.text = coming?.click ?? "";
    parts.txt_shopAddNext.text = coming?.shops ?? "";
    parts.txt_autoClickNext.text = coming?.auto ?? "";
    const { id, count } = bank.getUpLvlCost();
    if (next && id !== undefined) parts.costComp.setBagResInfo(id, count);
  }

  override onDispose(): void {
    EffUtils.removeGlow();
  }

  private upgrade(): void {
    const bank = getMyBankInfo();
    const { costComp } = this.parts;
    if (!bank || bank.checkIsFullLv()) return;
    if (costComp.isEnough) {
      BuildReq.CSUpgrade(bank.objId);
      App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
      this.hide();
      return;
    }
    App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_407016));
    reqCreateLimit(bank.buildId);
    App.ViewMgr.openPanel("BagGetAccess", [BagUtils.createDto(costComp.resId), costComp.needCount ?? 0]);
  }
}
