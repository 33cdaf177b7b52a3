import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { FactoryVo } from "./FactoryVo";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

/** How much a factory yields, and who lowers it. */
export class PrisonProductTipsView extends BaseView.of("Prison/PrisonProductTipsView") {
  static override sample = (): [factory: FactoryVo | undefined] => [
    PrisonUtils.getFactory(PrisonConsts.FACTORY_TYPE1),
  ];

  override extraParams: [factory: FactoryVo | undefined];

  override initSkin(): void {
    const { txt_desc1, txt_desc2 } = this.parts;
    txt_desc1.text = App.LangMgr.format(CTextId.cId_447014);
    txt_desc2.text = App.LangMgr.format(CTextId.cId_447015);
  }

  override addEvent(): void {
    this.onNotices({ UPDATE_FACTORYLOG: this.showLog, PRISON_BUILD_UPDATE: this.onFactory });
  }

  override initData(): void {
    const [factory] = this.extraParams;
    const rate = EuiUtils.thousandForm(factory?.sData?.deBuff ?? 0);
    this.parts.txt_formula.text = `金粉生产=${factory?.cFactory.addition}*(1-${rate}%)`;
    this.showLog();
  }

  override askServer(): void {
    const [factory] = this.extraParams;
    if (factory) PrisonReq.reqCSgetFactoryLog(factory.factoryType);
    // Brings the notices to which the rows lead.
    PrisonReq.reqCSgetAllHostage();
  }

  /** Asks again, since somebody may have been redeemed. */
  private onFactory(): void {
    this.initData();
    this.askServer();
  }

  private showLog(): void {
    const log = PrisonUtils.Model.factoryLogData.get(this.extraParams[0]?.factoryType ?? 0) ?? [];
    const latestFirst = [...log].sort((a, b) => b.time - a.time);
    this.pages.c2.selectedPage = log.length ? "list" : "empty";
    this.parts.list.show(latestFirst, (row, entry) => row.setData(entry));
  }
}
