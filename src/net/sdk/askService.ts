import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { Util } from "../../core/util/Util";
import { sendHttp } from "../../platform/net/sendHttp";
import { loginTurn } from "../login/servers";
import { OperatorType } from "./OperatorType";
import { type CommonField, type ServicePath, servicePaths } from "./servicePaths";

/** How long to wait before a lost request is sent again; each time twice as long. */
const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

interface Reply<Data> {
  code: number;
  msg: string;
  data: Data;
}

export interface Question<Data> {
  /** Values that are sent in addition to the common ones. */
  form?: Record<string, string | number>;
  success?(data: Data): void;
  /** Called when the service refuses, can't be reached or can't be understood. */
  failure?(): void;
}

const common: Record<CommonField, () => string> = {
  user: () => App.platformAccountId,
  userId: () => App.platformAccountId,
  token: () => App.token,
  timestamp: () => App.timestamp,
  sign: () => App.sign,
  tag: () => App.currServerData?.tag ?? "1",
  verson: () => "1",
  deviceid: () => App.deviceId,
  plat: () => OperatorType.KELU,
  pack: () => App.packName,
  loginType: () => App.loginType,
};

const SECRETS = ["token", "sign"];

/** For debug lines, which must not contain what opens an account. */
export const withoutSecrets = (value: object): string =>
  JSON.stringify(value, (name, part) => (SECRETS.includes(name) ? undefined : part));

export function formFor(path: keyof typeof servicePaths): Record<string, string> {
  return Object.fromEntries(servicePaths[path].fields.map((name) => [name, common[name]()]));
}

/** The newest request of each kind. Replies to older ones are ignored; in the game, so are all but the login's. */
const newest = new Map<string, Question<never>>();

/**
 * Asks the operator's account service, and repeats requests that get lost, but for those marked `once`. Replies are
 * ignored when the player has left that login or logged in again meanwhile.
 */
export function askService<Data = unknown>(
  path: keyof typeof servicePaths,
  question: Question<Data> = {},
  pauseMs = FIRST_PAUSE_MS,
): void {
  const { form, success, failure } = question;
  const texts: ServicePath = servicePaths[path];
  const turn = loginTurn;
  const key = path + JSON.stringify(form);
  if (!texts.once) newest.set(key, question);
  const isOver = () =>
    turn !== loginTurn ||
    (!texts.once && (newest.get(key) !== question || (path !== "/mg/Login" && App.NetManager.isLetIn)));
  if (!App.SDKUrl) {
    App.TipsMgr.ScaleTips("尚未設定營運商服務（settings.json）");
    failure?.();
    return;
  }
  const onLost = () => {
    Log.log(texts.failed);
    if (isOver()) return;
    failure?.();
    if (texts.once) return;
    const holdsUp = texts.tells || path === "/mg/LoginServer";
    if (holdsUp && !App.NetManager.isLetIn) App.TipsMgr.ScaleTips("登入服務沒有回應，正在重試");
    const askAgain = () => !isOver() && askService(path, question, Math.min(2 * pauseMs, LONGEST_PAUSE_MS));
    setTimeout(askAgain, pauseMs);
  };
  void sendHttp({
    url: App.SDKUrl + path,
    form: { ...formFor(path), ...form },
    hangsUp: true,
    complete(text) {
      if (isOver()) return;
      const reply = Util.parseJson(text) as Reply<Data> | null;
      if (!reply) return onLost();
      Log.log(texts.success + withoutSecrets(texts.secret ? { ...reply, data: undefined } : reply));
      if (Number(reply.code) === 0) {
        success?.(reply.data);
        return;
      }
      Log.warn(Util.format(texts.refused, [reply.code, reply.msg]));
      if (texts.tells) App.TipsMgr.ScaleTips(reply.msg);
      failure?.();
    },
    error: onLost,
  });
}
