import { type Message, type MsgName, msgNames, NetMsg } from "../net/NetMsg";
import { proto } from "../net/proto";
import { App, type Managers, type SharedObjects } from "./App";
import type { BaseController } from "./module/BaseController";
import type { CtrlConst } from "./module/CtrlConst";

/** The parts of something that a test needs. A method may declare less of its arguments. */
type Part<T> = T extends (...args: infer Args) => infer Result
  ? { method(...args: Args): Result extends void ? unknown : Part<Result> | null | undefined }["method"]
  : T extends object
    ? { [Key in keyof T]?: Part<T[Key]> }
    : T;

type Others = Omit<Managers & SharedObjects, "ControllerMgr" | "NetManager">;
type Surroundings = { [Name in keyof Others]?: Part<Others[Name]> } & {
  ControllerMgr?: { getCtr(id: CtrlConst): unknown };
  NetManager?: Omit<Part<Managers["NetManager"]>, "sendMsg" | "sendOnce"> & {
    sendMsg?(id: number, message: never): unknown;
    sendOnce?(id: number, message: never): unknown;
  };
};

/** For tests: puts something in the place of managers and shared objects, as much of each as the test needs. */
export const setApp = (parts: Surroundings): unknown => Object.assign(App, parts);

const isWord = (value: unknown) => typeof value !== "object";
/** What happened, and with which numbers and texts. */
const line = (what: string, details: readonly unknown[]) =>
  `${what} ${details.flat().filter(isWord).join()}`.trimEnd();

/**
 * For tests: the same as `setApp`, and returns a list of the requests, panels and tips that go out.
 *
 *     const seen = surround({ roleData: { id: "7" }, ControllerMgr: { getCtr: () => ctrl } });
 *     expect(seen).toEqual(["CSWorship 1,2", "open MailMain 3", "close MailMain", "a tip", "1002 x50"]);
 *
 * Managers that the test provides itself stay.
 */
export function surround(parts: Surroundings = {}): string[] {
  const seen: string[] = [];
  const tell = (text: string) => seen.push(text);
  const send = (id: number, message: object) =>
    seen.push(line(`${msgNames.get(id)}`, Object.values(message))) > 0;
  const open = (name: string, params?: readonly unknown[] | null) => tell(line(`open ${name}`, params ?? []));
  const usual = {
    NetManager: { sendMsg: send, sendOnce: send, isAwaited: () => false, awaited: () => [] },
    TipsMgr: {
      ...{ ErrorInfo: tell, ScaleTips: tell, showTravelBuff: tell },
      ResGetTips: (_: unknown, item: number, count: number) => tell(`${item} x${count}`),
    },
    ViewMgr: {
      openPanel: open,
      bringPanel: open,
      closePanel: (name: string) => tell(`close ${name}`),
      getView: () => null,
      isShow: () => false,
      isComing: () => false,
    },
  };
  setApp(parts);
  for (const [name, whole] of Object.entries(usual)) {
    const part = parts[name as keyof typeof usual];
    const isProvided = !part && !!Object.getOwnPropertyDescriptor(App, name)?.get;
    const isWhole = !!part && Object.getPrototypeOf(part) !== Object.prototype;
    if (isProvided || isWhole) continue;
    Object.assign(App, { [name]: Object.create(whole, Object.getOwnPropertyDescriptors(part ?? {})) });
  }
  return seen;
}

/** For tests: put in the place of a function, `note("open")` writes `open "MailMain" 3` into the log. */
export function keepLog() {
  const log: string[] = [];
  const note =
    (name: string) =>
    (...args: unknown[]): void => {
      log.push([name, ...args.filter((arg) => arg !== null).map((arg) => JSON.stringify(arg))].join(" "));
    };
  return { log, note, took: () => log.splice(0) };
}

/**
 * For tests: `const bring = messagesTo(() => ctrl)` lets messages of the server arrive, with the fields that matter, and
 * those of the request that they answer.
 */
export const messagesTo =
  (ctrl: () => BaseController) =>
  <Name extends MsgName>(name: Name, fields: Partial<Message<Name>> = {}, request: object = {}) =>
    ctrl().handleMsg(NetMsg[name], Object.assign(new proto[name](), fields), request);
