import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { AppConst } from "../../core/notice/AppConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { SingtonCls } from "../../core/SingtonCls";
import type { Tick } from "../../core/time/Tick";
import { Socket } from "../../platform/net/Socket";
import { timers } from "../../platform/time/Timers";
import { codec } from "../codec";
import { type Fields, type MsgId, type MsgOf, msgNames, NetMsg } from "../NetMsg";
import { FrameWriter } from "../wire/FrameWriter";
import { Inbox } from "./Inbox";
import { NetOfflineView } from "./NetOfflineView";

declare module "../../core/App" {
  interface Managers {
    NetManager: NetManager;
  }
}

/** All durations of the link, in milliseconds. */
const times = {
  /** For any data to arrive after something was sent. */
  answer: 1000,
  heartbeat: 8000,
  heartbeatAnswer: 1400,
  /** From one attempt to reconnect to the next. */
  attempt: 8000,
};
const MOST_UNANSWERED = 3;
const MOST_ATTEMPTS = 3;

/**
 * The one line to the game server. A lost line is restored behind a notice, three attempts long; each time it opens
 * the login runs again. What can't be restored ends in a dialog that reloads the client.
 */
export class NetManager extends SingtonCls {
  /** The server has put this player out, so nothing reconnects. */
  isKick = false;
  /** The last line broke, or never opened, instead of being closed. */
  isIOError = false;
  /** The role data has come at least once. */
  roleInited = false;
  /** From the first attempt until the login that follows has come through. */
  isReConnect = false;

  private reqConnecting = false;
  private ip = "";
  private port = 0;
  private reConnectCnt = 0;
  /** Reconnects that opened but broke again before the role data came. */
  private brokenLogins = 0;
  /** Sends in a row that brought no data back. */
  private mesgIndex = 0;

  private pingTick: Tick | null = null;
  private offLineTick: Tick | null = null;
  private reConnectTick: Tick | null = null;

  private readonly socket = new Socket();
  private readonly inbox = new Inbox(this.socket);
  private readonly writer = new FrameWriter(codec);
  private netOfflineView: NetOfflineView | undefined;

  constructor() {
    super();
    this.socket.on("socketOpen", this.onSocketOpen, this);
    this.socket.on("socketData", this.onReceiveMessage, this);
    this.socket.on("socketClose", this.onClose, this);
    this.socket.on("socketError", this.onError, this);
  }

  // --- messages ---

  /** Without a line nothing is sent; the login that follows a reconnect asks for everything anew. */
  readonly sendMsg = <Id extends MsgId>(id: Id, message: Fields<MsgOf<Id>>): void => {
    if (!this.socket.connected) return;
    const name = msgNames.get(id);
    if (!name) {
      Log.warn(`NetMsg中不存在消息ID：${id}`);
      return;
    }
    this.socket.send(this.writer.write(id, name, message));
    timers.start(times.answer, 1, this.cheOutLine, this);
  };

  regMsg(id: number, callback: (id: number, message: object) => void, target: object): void {
    this.inbox.register(id, callback, target);
  }

  private onReceiveMessage(data: Uint8Array<ArrayBuffer>): void {
    const inStep = this.inbox.receive(data);
    App.ViewMgr.closePanel("NetReConnectTip");
    this.stopWaiting();
    if (inStep) return;
    Log.error("The stream of the game server is out of step: connecting anew");
    this.closeSocket();
    this.restore();
  }

  private cheOutLine(): void {
    if (++this.mesgIndex < MOST_UNANSWERED) return;
    // A phone that changed its network still calls the dead line connected.
    this.closeSocket();
    this.restore();
  }

  private stopWaiting(): void {
    timers.stop(this.cheOutLine, this);
    this.mesgIndex = 0;
  }

  // --- the line ---

  init(ip: string, port: number): void {
    this.ip = ip;
    this.port = port;
    this.connect();
  }

  private connect(): void {
    this.closeSocket();
    this.reqConnecting = true;
    this.isIOError = false;
    this.socket.connect(this.ip, this.port);
    Log.log("net ===請求建立連接");
  }

  private closeSocket(): void {
    this.socket.close();
    this.inbox.clear();
    this.stopWaiting();
  }

  private onSocketOpen(): void {
    Log.log("net ===連接建立成功");
    App.ViewMgr.closePanel("NetReConnectTip");
    this.reqConnecting = false;
    this.isIOError = false;
    this.isKick = false;
    this.cleanReConnectTick();
    this.reConnectCnt = 0;
    NotificationMgr.sendNotification(AppConst.SOCKET_SUCCEED);
    NotificationMgr.sendNotification(AppConst.REQ_ROLE_LOGIN);
  }

  private onClose(): void {
    Log.log("断开socket");
    this.isIOError = false;
    this.reqConnecting = false;
    this.cleanOffTick();
    this.closeSocket();
    NotificationMgr.sendNotification(AppConst.SOCKET_CLOSE);
    this.restore();
  }

  private onError(): void {
    Log.log("連接錯誤");
    this.isIOError = true;
    this.closeSocket();
    // The login screen offers to enter again; every other screen needs the line back.
    const isElsewhere = this.roleInited || !App.ViewMgr.isShow("LoginMainView");
    if (isElsewhere && !this.reqConnecting) {
      // After a pause the heartbeat looks after a broken line. While there is none yet, the resume has to.
      this.isIOError = this.roleInited;
      this.restore();
    }
    NotificationMgr.sendNotification(AppConst.SOCKET_IO_ERROR);
  }

  // --- heartbeat ---

  /** Sends a heartbeat now and from now on. */
  doPing(): void {
    App.TimerMgr.unregTick(this.pingTick);
    this.sendMsg(NetMsg.CSHeartBeat, {});
    this.cleanOffTick();
    this.offLineTick = App.TimerMgr.regTick(times.heartbeatAnswer, this.reConnect, this);
    this.pingTick = App.TimerMgr.regTick(times.heartbeat, this.doPing, this);
  }

  /** The server has answered the heartbeat. */
  closeOffView(): void {
    this.cleanOffTick();
    if (this.netOfflineView?.isShowing) this.netOfflineView.hide(false);
  }

  private cleanOffTick(): void {
    App.TimerMgr.unregTick(this.offLineTick);
    this.offLineTick = null;
  }

  // --- reconnecting ---

  /** Restores the line if it is lost and nobody is at it yet. */
  reConnect(): void {
    if (this.isReConnect || (this.reqConnecting && !this.isIOError)) return;
    this.attempt();
  }

  /** The role data has come, for the first time or again: the login is over. */
  finishLogin(): void {
    this.roleInited = true;
    if (this.isReConnect) Log.log("重连成功！");
    this.endReconnect();
  }

  /** The line serves again, even if the player has yet to make a role: the next loss is a new one. */
  endReconnect(): void {
    this.isReConnect = false;
    this.brokenLogins = 0;
  }

  /** After a loss. A reconnect whose line opened has no attempt to come any more: that one has failed, too. */
  private restore(): void {
    if (!this.isReConnect || this.reConnectTick) this.reConnect();
    else if (++this.brokenLogins < MOST_ATTEMPTS) this.waitForAttempt();
    else this.showNetOfflineView();
  }

  private attempt(): void {
    this.cleanReConnectTick();
    if (this.isKick) return;
    if (App.isPause || this.socket.connected || !this.ip || !this.port) {
      this.isReConnect = false;
      this.reConnectCnt = 0;
    } else if (this.reConnectCnt < MOST_ATTEMPTS) {
      this.isReConnect = true;
      this.reConnectCnt++;
      Log.error(`第${this.reConnectCnt}次重连`);
      this.connect();
      this.waitForAttempt();
    } else {
      this.showNetOfflineView();
    }
  }

  private waitForAttempt(): void {
    if (!App.ViewMgr.isShow("NetReConnectTip")) App.ViewMgr.openPanel("NetReConnectTip", null, true);
    this.reConnectTick = App.TimerMgr.regTick(times.attempt, this.attempt, this);
  }

  private cleanReConnectTick(): void {
    App.TimerMgr.unregTick(this.reConnectTick);
    this.reConnectTick = null;
  }

  // --- the end ---

  /** Puts the player out for good, with a reason. */
  kickRole(text: string): void {
    this.isKick = true;
    this.cleanReConnectTick();
    this.showNetOfflineView(text);
  }

  /** Ends the game: over a living line the next heartbeat would take the dialog away. */
  showNetOfflineView(text = ""): void {
    App.ViewMgr.closePanel("NetReConnectTip");
    this.cleanOffTick();
    this.closeSocket();
    this.netOfflineView ??= new NetOfflineView();
    this.netOfflineView.setStr(text);
    this.netOfflineView.show();
  }
}
