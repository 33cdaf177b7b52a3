import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { CInspire, CText } from "../../data/tables";
import { EsystemType } from "../../ui/open/EsystemType";
import { PassConst } from "./PassConst";
import { PassUtil } from "./PassUtil";

const [DESCRIPTION, BUDGET, EVENTS_FULL] = [406024, 406025, 406017];

/** Starts or ends a run, in which trades, attacks and inspires follow each other by themselves. */
export class PassOneKeyTracePanel extends BaseView.of("Pass/PassOneKeyTrace") {
  static override readonly FuncId = EsystemType.Pass_OneKey_Trace;

  override addEvent(): void {
    this.onTaps({ btn_start: this.start, btn_stop: this.stop });
  }

  override initData(): void {
    const model = PassUtil.Model;
    const { txt_des_0, btn_item } = this.parts;
    txt_des_0.text = CText.take(DESCRIPTION)?.des ?? "";
    this.pages.c1.selectedPage = model.oenkeyTrace ? "running" : "start";
    btn_item.defaultVal = 0;
    btn_item.setTitleDes((CText.take(BUDGET)?.des ?? "").replace("[0]", ""));
    btn_item.setData(CInspire.take(PassConst.InspireType_1)?.inspire_times ?? 0, model.inspire_2_Default);
  }

  private start(): void {
    const model = PassUtil.Model;
    if (model.eventAry.length >= PassUtil.EventMaxCount) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(EVENTS_FULL));
      return;
    }
    const budget = this.parts.btn_item.getVal();
    model.startRun(budget);
    PassUtil.Ctrl.startOneKey();
    this.sendNotification("Pass_OneKey_Trace");
    this.sendNotification("Pass_OneKey_Inspire");
    this.hide();
  }

  private stop(): void {
    PassUtil.Ctrl.stopOneKey();
    this.hide();
  }
}
