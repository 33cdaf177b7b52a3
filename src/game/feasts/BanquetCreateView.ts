import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { BanquetConst, banquetNames, EBanquestType } from "./BanquetConst";
import type { BanquetCreateItem } from "./BanquetCreateItem";
import { BanquetUtils } from "./BanquetUtils";
import type { BanquetVo } from "./BanquetVo";

interface Tab {
  readonly page?: EBanquestType;
  readonly text?: number;
}

const { TYPE1, TYPE2, TYPE3 } = BanquetConst;

/** The two tabs of each window. Nothing is told of feasts long past. */
const tabs: Readonly<Record<number, readonly [Tab, Tab]>> = {
  [TYPE1]: [{ page: EBanquestType.CELEBRATE }, { page: EBanquestType.WINE, text: CTextId.cId_420002 }],
  [TYPE2]: [{ page: EBanquestType.MYSERVICE }, {}],
  [TYPE3]: [{ page: EBanquestType.CROSSSERVIE, text: CTextId.cId_420003 }, {}],
};

/** What the player can host. */
export class BanquetCreateView extends BaseView.of("Banquet/BanquetCreateView") {
  static override sample = (): unknown[] => [TYPE1];

  override extraParams: [windowKind: number];
  private kinds: readonly BanquetVo[] = [];

  override initSkin(): void {
    this.parts.list.setRenderer(this.drawKind, this);
  }

  override addEvent(): void {
    this.onPages({ c_tab: this.draw });
    this.drawnOn("UPDATE_BANQUET_DATA", "UPDATE_ITEM");
  }

  override initData(): void {
    const [title, first, second] = banquetNames[this.extraParams[0]] ?? ["", "", ""];
    this.setTitleStr(title);
    this.parts.btn_tab0.title = first;
    this.parts.btn_tab1.title = second;
    this.pages.c_tab.selectedPage = "first";
  }

  /** What is new has been seen. */
  override onDispose(): void {
    BanquetUtils.getModel().isFirstOpenCreateView = false;
    RedPointUtil.Model.removeRedPoint(EsystemType.Feast);
    this.sendNotification("RedPoint_Update", [EsystemType.Feast]);
  }

  draw(): void {
    const { txt_desc, list, btn_tab0 } = this.parts;
    const { page, text } = tabs[this.extraParams[0]]?.[this.pages.c_tab.selectedIndex] ?? {};
    this.kinds = BanquetUtils.getBanquetList(page ?? 0) ?? [];
    txt_desc.text = text ? App.LangMgr.format(text) : "";
    txt_desc.visible = !!text;
    this.pages.c2.selectedPage = this.kinds.length ? "list" : "nobody";
    list.count = this.kinds.length;
    EuiUtils.showRedPoint(btn_tab0, this.hasNews());
  }

  private hasNews(): boolean {
    const celebrations = BanquetUtils.getBanquetList(EBanquestType.CELEBRATE) ?? [];
    return (
      this.extraParams[0] === TYPE1 &&
      BanquetUtils.getModel().isFirstOpenCreateView &&
      celebrations.some(({ staticData }) => BanquetUtils.checkCanOpen(staticData.id))
    );
  }

  private drawKind(index: number, row: BanquetCreateItem): void {
    const kind = this.kinds[index];
    if (kind) row.setData(kind);
  }
}
