import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import type { ItemClick } from "../../platform/kit/list/List";
import { keepChoice } from "../../ui/choose/PeopleChooser";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

const SEEN = 1;

/** Captives who gave in and wait for work. With a factory as its parameter, the player chooses whom to send there. */
export class PrisonWorkerListView extends BaseView.of("Prison/PrisonWorkerListView") {
  override extraParams: [factoryType?: number];
  private workers: readonly proto.PowStruct[] = [];
  /** The ids of the chosen workers, in the order in which they were picked. */
  private selIds: readonly string[] = [];

  override addEvent(): void {
    this.onTaps({ list: this.onWorker, btn_all: this.pickAll, btn_send: this.send });
    this.drawnOn("UPDATE_PRISON_WORKER");
  }

  override initData(): void {
    this.selIds = [];
    const { btn_all, group_send, txt_hint } = this.parts;
    btn_all.selected = false;
    group_send.visible = this.isChoosing;
    txt_hint.visible = !this.isChoosing;
  }

  override askServer(): void {
    PrisonReq.reqCSgetWorkerInfo();
  }

  private get isChoosing(): boolean {
    return !!this.extraParams[0];
  }

  draw(): void {
    const { workerData } = PrisonUtils.Model;
    this.workers = [...workerData].sort((a, b) => a.newJoin - b.newJoin);
    // Some may have gone to work while the connection was lost.
    this.selIds = this.selIds.filter((id) => workerData.some((one) => one.prisonerOfWarId === id));
    this.parts.txt_total.text = `待命工人：${this.workers.length}`;
    this.pages.c2.selectedPage = this.workers.length ? "list" : "empty";
    this.drawAgain();
  }

  private onWorker({ index, row }: ItemClick): void {
    const worker = this.workers[index];
    if (!worker) return;
    const { prisonerOfWarId: id } = worker;
    if (this.isChoosing) {
      keepChoice(row);
      this.pick(this.selIds.includes(id) ? this.selIds.filter((one) => one !== id) : [...this.selIds, id]);
      return;
    }
    PrisonReq.reqCSletPowOld([id]);
    worker.newJoin = SEEN;
    this.drawAgain();
  }

  private pick(ids: readonly string[]): void {
    this.selIds = ids;
    this.drawAgain();
  }

  private drawAgain(): void {
    this.parts.list.show(this.workers, (row, worker) =>
      row.setData(worker, this.isChoosing, this.selIds.includes(worker.prisonerOfWarId)),
    );
  }

  private pickAll(): void {
    this.pick(this.parts.btn_all.selected ? this.workers.map(({ prisonerOfWarId }) => prisonerOfWarId) : []);
  }

  private send(): void {
    const [factoryType] = this.extraParams;
    if (!this.selIds.length) App.TipsMgr.ScaleTips("请选择要派遣的工人");
    else if (factoryType) PrisonReq.reqCSsendWorker(factoryType, [...this.selIds]);
  }
}
