import { App, type Managers } from "../App";
import type { NotificationName } from "../notice/AppConst";
import { type NotificationListener, NotificationMgr } from "../notice/NotificationMgr";

/**
 * A feature's logic: turns messages of the server into changes of its model and notifications, and sends the
 * feature's requests. It lives as long as the page.
 *
 * `regNotification` runs before the constructor of the subclass, so before its model exists.
 */
export abstract class BaseController<Model extends object = object> {
  private _model: Model;

  constructor() {
    this.regNotification();
  }

  protected abstract regNotification(): void;

  /** Every message of the module arrives at each of its controllers, which pick their own. */
  abstract handleMsg(id: number, body: object): void;

  get model(): Model {
    return this._model;
  }

  /** Called by the model itself. */
  setModel(model: object): void {
    this._model = model as Model;
  }

  addNotification(name: NotificationName, handler: NotificationListener<this>, priority = 0): void {
    NotificationMgr.addNotification(name, handler, this, priority);
  }

  sendNotification(name: NotificationName, body: unknown = null): void {
    NotificationMgr.sendNotification(name, body);
  }

  get sendNetMsg(): Managers["NetManager"]["sendMsg"] {
    return App.NetManager.sendMsg;
  }
}
