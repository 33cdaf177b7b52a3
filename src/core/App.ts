import { shell } from "../platform/page/Shell";
import { stage } from "../platform/stage/Stage";
import type { ControllerMgr } from "./module/ControllerMgr";
import type { TimerMgr } from "./time/TimerMgr";

/**
 * The managers that `App` hands out: every exported class that derives from `SingtonCls`. One outside the
 * framework tells its type in its own file:
 *
 *     declare module "./App" { interface Managers { TipsMgr: TipsMgr } }
 */
export interface Managers {
  TimerMgr: TimerMgr;
  ControllerMgr: ControllerMgr;
}

/** Objects that features reach directly. The file that sets one declares it, in the same way as a manager. */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface SharedObjects {}

type ManagerClasses = { [Name in keyof Managers]: { getInstance(): Managers[Name] } };

class Globals {
  readonly DesignWidth = 750;
  readonly DesignHeight = 1334;
  readonly NormalRadio = this.DesignHeight / this.DesignWidth;

  readonly stage = stage;
  /** Whether all features are there, not only those of the login. */
  isGameLoaded = true;
  isPause = false;
  /** How far the top of a screen keeps clear of the notch; see `getBarHeight`. */
  barHeight = 0;

  // --- from the native shell and the operator's account service ---
  /** "prav", "kelu", or empty without an operator. */
  operator = "";
  isCVRSend = true;
  deviceId = "123";
  platformAccountId = "";
  timestamp = "";
  sign = "";
  loginType = "";
  packName = "";
  token = "";
  notice = "";
  currencyCode = "USD";
  currencyflag = "$";

  // --- settings ---
  /** The operator's account and payment service. */
  SDKUrl = "";
  /** The service to which a player's first steps are reported. */
  stepLogUrl = "";
  /** The game servers, for players without an operator; one without a host is where the page comes from. */
  servers: readonly { name?: string; host?: string; port: number }[] = [];

  accountId = "";
  /** The client's version, split at the dots. */
  currVer: string[] = [];

  /** Defines a property for each manager. A manager is made when its property is first read. */
  provide(classes: Partial<ManagerClasses>): void {
    for (const [name, manager] of Object.entries(classes)) {
      Object.defineProperty(this, name, { get: () => manager.getInstance(), configurable: true });
    }
  }

  /** Whether this is a plain web page. */
  isWeb(): boolean {
    return !shell.isNative;
  }

  isOperator(): boolean {
    return this.operator !== "";
  }

  get screenRadio(): number {
    return this.stage.height / this.stage.width;
  }

  getBarHeight(): number {
    if (this.screenRadio >= 2) this.barHeight = 50;
    return this.barHeight;
  }

  /** Whether the screen is wider, for its height, than the design. */
  isWideScreen(): boolean {
    this.pushDebugLog(`===是否是宽屏==== ${this.stage.height} ${this.stage.width}\n`);
    return this.NormalRadio > this.screenRadio;
  }

  /** Where all debug lines arrive. Nothing is kept. */
  pushDebugLog(_line: string): void {}
}

/** What every part of the client needs. */
export const App = new Globals() as Globals & Readonly<Managers> & SharedObjects;
