import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { Util } from "../../core/util/Util";
import { sendHttp } from "../../platform/net/sendHttp";
import { loginTurn } from "../login/servers";
import { OperatorType } from "./OperatorType";
import { type CommonField, type ServicePath, servicePaths } from "./servicePaths";

/** Until a question that got lost is asked again; each time twice as long. */
const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

interface Reply<Data> {
  code: number;
  msg: string;
  data: Data;
}

export interface Question<Data> {
  /** Goes out behind the common values. */
  form?: Record<string, string | number>;
  success?(data: Data): void;
  /** Refused by the service, not reached, or not understood. */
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

/** For debug lines: what opens an account stays out of them. */
export const withoutSecrets = (value: object): string =>
  JSON.stringify(value, (name, part) => (SECRETS.includes(name) ? undefined : part));

export function formFor(path: keyof typeof servicePaths): Record<string, string> {
  return Object.fromEntries(servicePaths[path].fields.map((name) => [name, common[name]()]));
}

/** By what they ask for: earlier ones are over, and in the game all but a renewed login. */
const newest = new Map<string, Question<never>>();

/**
 * Asks the operator's account service, and again while what the login needs gets lost on the way. Replies to a login
 * that was left or repeated meanwhile reach nobody.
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
