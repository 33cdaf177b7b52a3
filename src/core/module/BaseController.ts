import { App, type Managers } from "../App";
import type { NotificationName } from "../notice/AppConst";
import {
  type BodyArgs,
  type NoticeListener,
  type NoticeTable,
  NotificationMgr,
} from "../notice/NotificationMgr";
import { answer, type Messages } from "./messages";

/**
 * A feature's logic: turns messages of the server into changes of its model and notifications, and sends the
 * feature's requests. It lives as long as the page.
 *
 *     export class MailCtrl extends BaseController {
 *       override readonly model = new MailModel();
 *
 *       override readonly messages: Messages = {
 *         SCGetMailList: ({ mail_list }) => this.model.fill(mail_list),
 *       };
 *
 *       override onLogin(): void {
 *         send("CSGetMailList", {});
 *       }
 *     }
 */
export abstract class BaseController {
  readonly model?: object;
  readonly messages: Messages = {};

  constructor() {
    this.addNotification("ROLE_INIT_FINISH", this.onLogin);
    this.regNotification();
  }

  /** Called once, before there is a model: `this.onNotices({ SEE_OTHER_PLAYER_INFO: this.askForOther })`. */
  protected regNotification(): void {}

  /**
   * Called when the role data is here, after the first login and after each reconnection: the place to ask for all that
   * the feature keeps. Nothing that was asked for earlier is still on its way.
   */
  protected onLogin(): void {}

  handleMsg(id: number, message: object, request: object = {}): void {
    answer(this.messages, id, message, request);
  }

  protected onNotices(table: NoticeTable<this>): void {
    NotificationMgr.listen(table, this);
  }

  addNotification<Name extends NotificationName>(name: Name, handler: NoticeListener<Name, this>): void {
    NotificationMgr.addNotification(name, handler, this);
  }

  sendNotification<Name extends NotificationName>(name: Name, ...body: BodyArgs<Name>): void {
    NotificationMgr.sendNotification(name, ...body);
  }

  /** Sends a request by its id; `send` takes its name. */
  get sendNetMsg(): Managers["NetManager"]["sendMsg"] {
    return App.NetManager.sendMsg;
  }
}
