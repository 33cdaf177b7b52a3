import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { CBusinessWar } from "../../data/tables";
import { send, sendOnce } from "../../net/send";
import { IncomeClock } from "../prison/IncomeClock";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarTaxData } from "./BusinessWarTaxData";

const PER_MINUTE = 416015;
/** The item that enlarges the office; victories bring it. */
const DEED = 1022;

export const taxYield = ({ addition }: Readonly<CBusinessWar>): string =>
  `金粉：${App.LangMgr.format(PER_MINUTE, [addition])}`;
export const taxLimit = ({ limit }: Readonly<CBusinessWar>): string =>
  `上限：${EuiUtils.overLength(limit)}个`;

/** The tax office: people who pass the gate of the city pay in gold dust. What is won in the war enlarges it. */
export class BusinessWarTaxView extends BaseView.of("BusinessWar/Tax") {
  private clock: IncomeClock;

  override initSkin(): void {
    this.clock = new IncomeClock(this.parts.btn_step, this.parts.txt_sui);
  }

  override addEvent(): void {
    this.onTaps({ btn_step: this.collect, btn_upgrade: this.upgrade });
    this.drawnOn("UPDATE_BUSINESS_WAR_TAX_INFO");
  }

  override askServer(): void {
    send("CSTaxOffice", {});
  }

  override onDispose(): void {
    this.clock.stop();
  }

  draw(): void {
    const { level } = BusinessWarTaxData;
    const [row, next] = [CBusinessWar.take(level), CBusinessWar.take(level + 1)];
    if (!row) return;
    const { txt_lv, txt_output, txt_limit, txt_nextOutput, txt_nextLimit, btn_upgrade } = this.parts;
    txt_lv.text = `${level}級`;
    txt_output.text = taxYield(row);
    txt_limit.text = taxLimit(row);
    this.pages.next.selectedPage = next ? "level" : "top";
    this.clock.start(0, BusinessUtil.Model);
    if (!next) return;
    txt_nextOutput.text = taxYield(next);
    txt_nextLimit.text = taxLimit(next);
    btn_upgrade.parts.cost.setBagResInfo(DEED, row.cost);
  }

  private collect(): void {
    if (BusinessUtil.Model.isCangetMoney()) sendOnce("CSDrawSilver", {});
  }

  private upgrade(): void {
    const { cost } = this.parts.btn_upgrade.parts;
    if (cost.isEnough) sendOnce("CSTaxUpgrade", {});
    else cost.showTips("", true, true);
  }
}
