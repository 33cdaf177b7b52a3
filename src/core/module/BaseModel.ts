import type { NotificationName } from "../notice/AppConst";
import { NotificationMgr } from "../notice/NotificationMgr";
import type { BaseController } from "./BaseController";

/** A feature's data. It is bound to its controller from birth. */
export class BaseModel<Controller extends BaseController = BaseController> {
  constructor(protected readonly _controller: Controller) {
    _controller.setModel(this);
  }

  sendNotification(name: NotificationName, body: unknown = null): void {
    NotificationMgr.sendNotification(name, body);
  }
}
