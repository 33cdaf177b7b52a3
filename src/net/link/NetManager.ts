import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { questions } from "../../core/module/questions";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { SingtonCls } from "../../core/SingtonCls";
import type { Tick } from "../../core/time/Tick";
import { root } from "../../platform/kit/Root";
import { Socket } from "../../platform/net/Socket";
import { reloadPage } from "../../platform/page/page";
import { stage } from "../../platform/stage/Stage";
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
declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** True if the server didn't answer in time, false if the connection broke or couldn't be opened. */
    SOCKET_IO_ERROR: boolean;
    /** After a lost connection, everything is known again. Automatic modes go on now. */
    LINE_RESTORED: undefined;
  }
}

/**
 * The states of the connection:
 *
 *     idle ─▶ connecting ─▶ loggingIn ─▶ playing
 *                 ▲             │           │    whatever fails
 *                 └── waiting ◀─┴───────────┘    and, after the last attempt: ended
 *
 * "playing" includes making a role. Until the server has let the player in, a failure leads back to "idle", where the
 * title screen offers to enter again; only a login that was cut off is repeated. A player who enters before the game's
 * script has arrived is "loading" first.
 */
export type LinkState = "idle" | "loading" | "connecting" | "loggingIn" | "playing" | "waiting" | "ended";

/** The connection is given up after this many heartbeats in a row without an answer. */
const MOST_UNANSWERED = 5;
/** How long the notice of a lost connection stays after the last answer, so that new prices are drawn when it goes. */
const DRAWN_MS = 100;

/** The one connection to the game server. Each time it opens, the login runs again. */
export class NetManager extends SingtonCls {
  /** All durations, in milliseconds. */
  readonly times = {
    /** How long a connection may take to open. */
    connect: 8000,
    /** How long the login may take. */
    login: 10_000,
    /** Between a heartbeat's answer and the next heartbeat. */
    heartbeat: 8000,
    /** How long to wait for a heartbeat's answer before the next one asks. */
    answer: 1400,
    /** How long the server may keep silent after a message before a heartbeat asks. */
    silence: 1000,
    /** From a tip to the heartbeat that shows what it refused: by then the server is no longer busy with it. */
    tip: 5000,
    /** The waits before attempts to restore the connection. They start over once one has held for `heartbeat`. */
    pauses: [0, 8000, 16_000],
    /** Pauses are longer by up to this share, so that not all players return at the same moment. */
    spread: 0.5,
  };

  state: LinkState = "idle";
  /** The server has let the player in, into the game or to make a role. */
  isLetIn = false;
  /** The role data has come at least once. */
  roleInited = false;
  /** The connection was lost, and the client doesn't know yet all that the server has done since. */
  isBehind = false;

  private deadline: Tick | null = null;
  /** Runs out when the connection has held long enough to count as restored. */
  private trial: Tick | null = null;
  private ip = "";
  private port = 0;
  /** How often the connection was lost since one last held. */
  private losses = 0;
  /** Heartbeats sent since one was last answered. */
  private unanswered = 0;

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
    this.regMsg(NetMsg.SCHeartBeat, this.onHeartBeat, this);
    this.regMsg(NetMsg.SCTip, this.onTip, this);
  }

  /** The only place where the state changes. With `then`, the new state ends after `ms`. */
  private enter(state: LinkState, ms = 0, then?: (this: NetManager) => void): void {
    App.TimerMgr.unregTick(this.deadline);
    this.state = state;
    this.deadline = then ? App.TimerMgr.regTick(ms, then, this) : null;
  }

  // --- messages ---

  /** Returns false if there was no connection to send on: the caller then has to keep what the player has done. */
  readonly sendMsg = <Id extends MsgId>(id: Id, message: Fields<MsgOf<Id>>): boolean => {
    questions.ask(id, message, this.socket.connected);
    if (!this.socket.connected) return false;
    const name = msgNames.get(id);
    if (!name) {
      Log.warn(`NetMsg中不存在消息ID：${id}`);
      return false;
    }
    this.socket.send(this.writer.write(id, name, message));
    if (!timers.isRunning(this.doubt, this)) timers.start(this.times.silence, 1, this.doubt, this);
    return true;
  };

  /**
   * Sends nothing while the same request waits for its answer, so a double tap counts once. Returns whether the request
   * was sent.
   */
  readonly sendOnce = <Id extends MsgId>(id: Id, message: Fields<MsgOf<Id>>): boolean => {
    root.restRows();
    if (questions.isAwaited(id, message)) {
      questions.ask(id, message, false);
      // Only heartbeats show that this answer won't come, and before there is a role none are sent regularly.
      if (!this.roleInited && questions.isLate(id, this.times.tip)) this.doubt();
      return false;
    }
    return this.sendMsg(id, message);
  };

  /** The requests with this id that still wait for their answers, the oldest first. */
  awaited<Id extends MsgId>(id: Id): readonly MsgOf<Id>[] {
    return questions.awaited(id) as MsgOf<Id>[];
  }

  /** Whether this request still waits for its answer; without `message`, whether any request with this id does. */
  isAwaited<Id extends MsgId>(id: Id, message?: Fields<MsgOf<Id>>): boolean {
    return questions.isAwaited(id, message);
  }

  regMsg(id: number, callback: (id: number, message: object, request: object) => void, target: object): void {
    this.inbox.register(id, callback, target);
  }

  private onReceiveMessage(data: Uint8Array<ArrayBuffer>): void {
    timers.stop(this.doubt, this);
    if (this.inbox.receive(data)) return;
    Log.error("The stream of the game server is out of step: connecting anew");
    this.lose();
  }

  // --- the way into the game ---

  /** Runs when the player wants to enter. */
  init(ip: string, port: number): void {
    this.ip = ip;
    this.port = port;
    this.losses = 0;
    // Before the game's script has arrived, nothing could handle the answers.
    if (App.isGameLoaded) this.connect();
    else this.enter("loading");
  }

  onGameLoaded(): void {
    if (this.state === "loading") this.connect();
  }

  private connect(): void {
    if (this.losses) Log.error(`第${this.losses}次重连`);
    this.closeSocket();
    this.enter("connecting", this.times.connect, this.onSilence);
    this.socket.connect(this.ip, this.port);
    Log.log("net ===請求建立連接");
  }

  private onSocketOpen(): void {
    Log.log("net ===連接建立成功");
    NotificationMgr.sendNotification("SOCKET_SUCCEED");
    this.login();
  }

  /** Runs when the connection opens, and again after a role was made. */
  login(): void {
    this.enter("loggingIn", this.times.login, this.onSilence);
    NotificationMgr.sendNotification("REQ_ROLE_LOGIN");
  }

  /** The server has let the player in: into the game, or to make a role. */
  finishLogin(hasRole: boolean): void {
    if (this.losses) Log.log("重连成功！");
    if (!this.roleInited) this.endNotice();
    this.isLetIn = true;
    this.roleInited ||= hasRole;
    this.trial ??= App.TimerMgr.regTick(this.times.heartbeat, this.onHeld, this);
    if (hasRole) this.doPing();
    else this.enter("playing");
  }

  /** The game's screens have asked anew. The notice of the lost connection stays until all of this is answered. */
  finishReturn(): void {
    timers.start(0, -1, this.awaitAnswers, this, questions.unanswered);
  }

  private awaitAnswers(asked: ReadonlySet<string>): void {
    if (!questions.areAnswered(asked)) return;
    timers.stop(this.awaitAnswers, this);
    timers.start(DRAWN_MS, 1, this.onRestored, this);
  }

  private onRestored(): void {
    this.endNotice();
    NotificationMgr.sendNotification("LINE_RESTORED");
  }

  private endNotice(): void {
    this.isBehind = false;
    App.ViewMgr.closePanel("NetReConnectTip");
  }

  private onHeld(): void {
    this.losses = 0;
  }

  // --- heartbeat ---

  /** Sends heartbeats until the server answers one. */
  private doPing(): void {
    const isSent = this.unanswered < MOST_UNANSWERED && this.sendMsg(NetMsg.CSHeartBeat, {});
    this.unanswered++;
    if (isSent) this.enter("playing", this.times.answer, this.doPing);
    else this.lose();
  }

  private onHeartBeat(): void {
    this.unanswered = 0;
    if (this.state !== "playing") return;
    // Before there is a role, a heartbeat is only sent after a silence.
    if (this.roleInited) this.enter("playing", this.times.heartbeat, this.doPing);
    else this.enter("playing");
  }

  /** A tip may be all that answers a request. This heartbeat settles old requests, the later one new ones. */
  private onTip(): void {
    this.doubt();
    App.TimerMgr.regTick(this.times.tip, this.doubt, this);
  }

  /** Makes sure that the connection still lives after a silence: a dead one can look well for minutes. */
  private doubt(): void {
    if (this.state === "playing" && !this.unanswered) this.doPing();
  }

  /** The player or the network is back: tests the connection, or restores a lost one, without further waiting. */
  reConnect(): void {
    if (this.state === "playing") {
      // The answer to an older heartbeat would tell an old time, so one more is sent. The older ones keep their
      // deadline, or a player who looks in again and again would never get a new connection.
      if (this.unanswered) this.sendMsg(NetMsg.CSHeartBeat, {});
      else this.doPing();
    } else if (this.state === "waiting" || this.state === "connecting") {
      // Cutting the pause short doesn't use up an attempt.
      if (this.state === "waiting") this.losses--;
      this.connect();
    }
  }

  // --- losing the connection ---

  private onClose(): void {
    Log.log("断开socket");
    NotificationMgr.sendNotification("SOCKET_CLOSE");
    this.lose();
  }

  private onError(): void {
    Log.log("連接錯誤");
    this.lose();
  }

  private onSilence(): void {
    this.lose(true);
  }

  /** Gives up a connection that has broken, never opened or stays silent, and decides what comes next. */
  private lose(isSilent = false): void {
    this.closeSocket();
    // The server may have carried out requests whose answers are lost now. Neither a held button nor a hasty second tap
    // may repeat them.
    stage.touches.cancelAll();
    root.deafen(root);
    const pause = this.times.pauses[this.losses++];
    const isHopeless = !this.isLetIn && (isSilent || this.state === "connecting");
    if (pause !== undefined && !isHopeless) {
      this.isBehind = true;
      if (!App.ViewMgr.isShow("NetReConnectTip")) App.ViewMgr.bringPanel("NetReConnectTip");
      this.enter("waiting", pause * (1 + Math.random() * this.times.spread), this.connect);
    } else if (this.isLetIn) {
      this.showNetOfflineView();
    } else {
      this.enter("idle");
      App.ViewMgr.closePanel("NetReConnectTip");
      NotificationMgr.sendNotification("SOCKET_IO_ERROR", isSilent);
    }
  }

  private closeSocket(): void {
    App.TimerMgr.unregTick(this.trial);
    this.trial = null;
    this.socket.close();
    this.inbox.clear();
    questions.onLineLost();
    this.unanswered = 0;
    for (const timer of [this.doubt, this.awaitAnswers, this.onRestored]) timers.stop(timer, this);
  }

  // --- the end ---

  /** The player leaves the account. Only a reload of the page clears what the game holds of it. */
  leave(): void {
    this.closeSocket();
    this.enter("idle");
    if (this.isLetIn) reloadPage();
  }

  /** Ends the game and says why; without a text, that the connection is lost. */
  showNetOfflineView(text = ""): void {
    this.closeSocket();
    this.enter("ended");
    App.ViewMgr.closePanel("NetReConnectTip");
    this.netOfflineView ??= NetOfflineView.make();
    this.netOfflineView.setStr(text);
    this.netOfflineView.show();
  }
}
