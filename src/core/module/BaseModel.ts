import type { NotificationName } from "../notice/AppConst";
import { type BodyArgs, NotificationMgr } from "../notice/NotificationMgr";

/** A feature's data, kept by its controller. */
export abstract class BaseModel {
  sendNotification<Name extends NotificationName>(name: Name, ...body: BodyArgs<Name>): void {
    NotificationMgr.sendNotification(name, ...body);
  }
}
