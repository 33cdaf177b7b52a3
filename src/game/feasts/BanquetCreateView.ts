import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { RoleUtils } from "../../net/role/RoleUtils";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { showAbove, tipOf } from "../../ui/tips/tipOf";
import { BanquetConst, banquetNames, EBanquestType } from "./BanquetConst";
import { BanquetReq } from "./BanquetReq";
import { BanquetUtils } from "./BanquetUtils";

interface Tab {
  readonly page?: EBanquestType;
  readonly text?: number;
}

const { TYPE1: LORD, TYPE2: SERVER, TYPE3: ALL_SERVERS } = BanquetConst;

/** The two tabs of each window. A tab with a `page` shows what can be hosted, one without it shows past feasts. */
const tabs: Readonly<Record<number, readonly [Tab, Tab]>> = {
  [LORD]: [{ page: EBanquestType.CELEBRATE }, { page: EBanquestType.WINE, text: CTextId.cId_420002 }],
  [SERVER]: [{ page: EBanquestType.MYSERVICE }, {}],
  [ALL_SERVERS]: [{ page: EBanquestType.CROSSSERVIE, text: CTextId.cId_420003 }, {}],
};

/** The feasts that the player can host. */
export class BanquetCreateView extends BaseView.of("Banquet/BanquetCreateView") {
  static override sample = (): unknown[] => [LORD];

  override extraParams: [windowKind: number];

  override addEvent(): void {
    this.onTaps({ btn_detail: this.showServers });
    this.asksByTab("c_tab");
    this.onNotices({ UPDATE_BANQUET_DATA: this.goToOwn });
    this.drawnOn("UPDATE_BANQUET_DATA", "UPDATE_ITEM", "UPDATE_BANQUET_RECORD_LIST");
  }

  override initData(): void {
    const [title, first, second] = banquetNames[this.extraParams[0]] ?? ["", "", ""];
    this.setTitleStr(title);
    this.parts.btn_tab0.title = first;
    this.parts.btn_tab1.title = second;
    this.pages.c_tab.selectSilently(0);
  }

  override askServer(): void {
    if (!this.tab.page) BanquetReq.reqCSBanquetRecoil();
    if (this.isForAllServers) BanquetReq.reqCSAllBanquet();
  }

  private get tab(): Tab {
    return tabs[this.extraParams[0]]?.[this.pages.c_tab.selectedIndex] ?? {};
  }
  /** The page of the feasts that this window hosts. The player has one of them at a time. */
  private get hosted(): EBanquestType | undefined {
    return tabs[this.extraParams[0]]?.[0].page;
  }
  private get isForAllServers(): boolean {
    return this.extraParams[0] === ALL_SERVERS;
  }

  /** The player has now seen what is new. */
  override onDispose(): void {
    BanquetUtils.Model.isFirstOpenCreateView = false;
    RedPointUtil.Model.removeRedPoint(EsystemType.Feast);
    this.sendNotification("RedPoint_Update", [EsystemType.Feast]);
  }

  /** Leads to the player's feast if it has begun, but the answer that tells so was lost. */
  private goToOwn(): void {
    const feast = BanquetUtils.getMyOpenBanquet(this.hosted);
    if (!feast || this.isClosing) return;
    App.ViewMgr.closePanel("BanquetOpenSelView");
    this.hide();
    BanquetUtils.enter(feast.banquet_id);
  }

  draw(): void {
    const { txt_desc, list, list_history, btn_tab0, btn_detail } = this.parts;
    const { page, text } = this.tab;
    const kinds = BanquetUtils.getBanquetList(page ?? 0) ?? [];
    const past = page ? [] : BanquetUtils.getRecords(this.hosted);
    txt_desc.text = text ? App.LangMgr.format(text) : "";
    txt_desc.visible = !!text;
    btn_detail.visible = this.isForAllServers;
    this.pages.c2.selectedPage = kinds.length ? "list" : past.length ? "history" : "nobody";
    list.show(kinds, (row, kind) => row.setData(kind));
    list_history.show(past, (row, feast) => row.setData(feast));
    EuiUtils.showRedPoint(btn_tab0, this.hasNews());
  }

  private hasNews(): boolean {
    const celebrations = BanquetUtils.getBanquetList(EBanquestType.CELEBRATE) ?? [];
    return (
      this.extraParams[0] === LORD &&
      BanquetUtils.Model.isFirstOpenCreateView &&
      celebrations.some(({ staticData }) => BanquetUtils.checkCanOpen(staticData.id))
    );
  }

  /** Lists the servers whose players are hosting such feasts now. */
  private showServers(): void {
    const feasts = BanquetUtils.getSimpleBanquetList(BanquetConst.CROSS_TYPE);
    const servers = [...new Set(feasts.map(({ sim_role }) => sim_role?.serverNumber ?? 0))];
    servers.sort((a, b) => a - b);
    const tip = tipOf("Banquet/BanquetJoinServiceView");
    tip.parts.list.show(servers, (row, server) => {
      row.title = RoleUtils.getServerName(server);
    });
    showAbove(tip, this.parts.btn_detail);
  }
}
