import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { sendOnce } from "../../net/send";
import { EmployModel } from "./EmployModel";

/** Recruits people from the gallery; they come with the messages of heroes and confidants. */
export class EmployCtrl extends BaseController {
  override readonly model = new EmployModel();

  override readonly messages: Messages = {
    SCactivationGoodsResult: { tells: "Employ_Info_Update" },
  };

  protected override regNotification(): void {
    this.onNotices({
      UPDATE_ITEM: this.checkRedPoint,
      Servant_List: this.checkRedPoint,
      Bosom_List_Update: this.checkRedPoint,
    });
  }

  CS_activationGoods(goodsId: number): void {
    sendOnce("CSactivationGoods", { goodsId });
  }

  /** Works out the badges, and also tells when the last one has gone off. */
  private checkRedPoint(): void {
    const wasOn = this.model.getTotalRedPoint();
    if (this.model.checkRedPoint() || wasOn) this.sendNotification("Employ_RedPoint_Update");
  }
}
