import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { send } from "../../net/send";
import { hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { ChatUtils } from "../chat/ChatUtils";
import { EChatTabType } from "../chat/chatConsts";
import { type BoothSize, placeBooths } from "./hallLayout";
import { MarketUtil } from "./MarketUtil";

const MUSIC = "bgm-market";

/** The share of a booth's height by which the room between awning and counter may shrink. */
const SPARE = 1 / 6;

/** The market at noon. From here the player founds a project, or looks for a seat in those of others. */
export class MarketMainView extends BaseView.of("Market/Main") {
  static override readonly FuncId = EsystemType.MARKET;
  override get hidesBar(): boolean {
    return true;
  }
  private sizes: readonly [BoothSize, BoothSize] | undefined;

  override initSkin(): void {
    this.keepsChat = true;
    this.layer = LayerMgr.LAYER_VIEW;
    const { btn_join, btn_contract, btn_record } = this.parts;
    const sizeOf = ({ height }: { height: number }) => ({ height, spare: height * SPARE });
    this.sizes = [sizeOf(btn_join), sizeOf(btn_contract)];
    btn_contract.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_419001);
    btn_join.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_419002);
    hangBadge(btn_record, EsystemType.MARKET);
  }

  override onResize(): void {
    super.onResize();
    if (!this.sizes || !this.contentPane) return;
    const { btn_join, btn_contract, passers } = this.parts;
    const { far, near, hasPassers } = placeBooths(this.contentPane.height, this.sizes);
    passers.visible = hasPassers;
    for (const [booth, { top, height }] of [[btn_join, far] as const, [btn_contract, near] as const]) {
      booth.y = top;
      booth.height = height;
    }
  }

  override addEvent(): void {
    this.onTaps({
      btn_contract: () => App.ViewMgr.openPanel("MarketContractView"),
      btn_join: () => App.ViewMgr.openPanel("MarketProjectView"),
      btn_rank: () => App.ViewMgr.openPanel("MarketFamousRank"),
      btn_record: () => App.ViewMgr.openPanel("MarketReportView"),
    });
  }

  override initData(): void {
    this.tellWhatHappened();
    ChatUtils.Model.tab_data_type = EChatTabType.TAB_TYPE_1;
    App.SoundMgr.playBg(MUSIC, this.clsName);
  }

  override askServer(): void {
    send("CSintoMerchantsUI", {});
    // The list tells whether the player may take a seat, whichever way leads to one.
    send("CSProjectList", {});
  }

  override onDispose(): void {
    send("CSleaveMerchantsUI", {});
    ChatUtils.Model.tab_data_type = EChatTabType.TAB_TYPE_0;
  }

  /** Shows one piece of news from while the player was elsewhere. The panel that shows it removes it from the model. */
  private tellWhatHappened(): void {
    const { SCDefeatTip, SCProjectFinish } = MarketUtil.Model;
    if (SCDefeatTip) App.ViewMgr.bringPanel("MarketProjectFail", [SCDefeatTip]);
    else if (SCProjectFinish) App.ViewMgr.bringPanel("MarketProjectWin", [SCProjectFinish]);
  }
}
