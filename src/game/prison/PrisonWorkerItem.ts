import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showHead, showVirtues } from "./showCaptive";

const UNSEEN = 0;

/** A captive who gave in and waits for work. */
export class PrisonWorkerItem extends BaseItemView.of("Prison/workerItem") {
  setData(worker: proto.PowStruct, isChoosing: boolean, isPicked: boolean): void {
    const { btn_head, btn_sel, img_new } = this.parts;
    btn_sel.visible = isChoosing;
    btn_sel.selected = isPicked;
    img_new.visible = worker.newJoin === UNSEEN;
    showHead(btn_head, worker);
    showVirtues(this.parts, worker);
  }
}
