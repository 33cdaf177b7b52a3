import { App } from "../core/App";
import { CVRLogType } from "../core/CVRLogType";
import { EventMgr } from "../core/events/EventMgr";
import { keyboardMgr } from "../core/events/keyboardMgr";
import { Log } from "../core/Log";
import { Mgr } from "../core/module/Mgr";
import { AppConst } from "../core/notice/AppConst";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { PathConfig } from "../core/text/PathConfig";
import { NetMsg } from "../net/NetMsg";
import "../platform/kit/build";
import { Engine } from "../engine/Engine";
import { SDKUtils } from "../net/sdk/SDKUtils";
import { kitSound } from "../platform/kit/kitSound";
import { callPage } from "../platform/page/page";
import { shell } from "../platform/page/Shell";
import { storage } from "../platform/page/storage";
import { resources } from "../platform/resources/Resources";
import { stage } from "../platform/stage/Stage";
import { loadFonts } from "../platform/text/fonts";
import { bindComponents } from "./bindings";
import { regDeveloperKeys } from "./developerKeys";
import { IdleWatch } from "./IdleWatch";
import { provideManagers } from "./managers";
import { closeByOutsideTap } from "./outsideTap";

/** Addresses that differ from one installation to the next. */
export interface Settings {
  SDKUrl?: string;
  stepLogUrl?: string;
}

/** What every screen needs, and the first one that shows. */
const PRELOAD_GROUPS = ["preload", "Tips", "Login"];
const PRELOAD_PACKAGES = ["UILib", "UILibFrame", "Tips", "UILibNew", "Main", "Guide", "Login"];

/** Starts the client in its fixed order, and keeps what runs as long as the page. */
export class Main {
  private readonly idle = new IdleWatch();

  constructor({ SDKUrl = "", stepLogUrl = "" }: Settings = {}) {
    addEventListener("error", this.onUncaught);
    addEventListener("unhandledrejection", ({ reason }) => console.error(reason));
    App.SDKUrl = SDKUrl;
    App.stepLogUrl = stepLogUrl;
    const stored = storage.get("isCVRSend");
    if (stored !== null) App.isCVRSend = stored === "true";
    shell.onCall("syncAppParams", this.onAppParams, this);
    shell.call("reqAppParams");
    Engine.initEngine(stage);
    provideManagers();
    kitSound.play = (name) => App.SoundMgr.playEffect(name);
    bindComponents();
    stage.on("pause", this.onPause, this);
    stage.on("resume", this.onResume, this);
    App.TimerMgr.init();
    Log.CVRLog(CVRLogType.TYPE_2);
    this.runGame().catch((error) => {
      console.error(error);
      dispatchEvent(new Event("startfailed"));
    });
  }

  /** The shell tells the operator, and whether first steps are to be reported. */
  private onAppParams(text: string): void {
    Log.log(`AppParams:${text}`);
    const [operator = "", reports] = text.split(",");
    App.operator = operator;
    App.isCVRSend = reports === "true";
    storage.set("isCVRSend", String(reports));
    SDKUtils.regFunc();
  }

  private async runGame(): Promise<void> {
    await Promise.all([
      resources.loadManifest("resource/default.res.json", "resource/"),
      loadFonts("resource/font/chinese.ttf"),
    ]);
    // The login screen has the picture of the loading layer, which gives way to it without a gap.
    const picture = resources.load(`${PathConfig.image}loader/login.png`).catch(() => null);
    await Promise.all([this.preload(), picture]);
    this.initPreload();
  }

  private preload(): Promise<void> {
    return new Promise((resolve, reject) => {
      resources.on("groupError", ({ group }) => {
        if (PRELOAD_GROUPS.includes(group)) reject(new Error(`the group ${group} can't be loaded`));
      });
      const module = App.LoaderManager.addModuleLoad("preload", () => resolve(), this, undefined);
      module.onProgress = (loaded, total) => callPage("setProloadProgress", loaded, total);
      module.setGroupNames(PRELOAD_GROUPS).setUIPackage(PRELOAD_PACKAGES).load();
    });
  }

  private initPreload(): void {
    EventMgr.reg();
    Mgr.start(NetMsg);
    keyboardMgr.init();
    regDeveloperKeys();
    App.LayerMgr.init();
    const tables = resources.get<"bytes">("newTable");
    if (!tables) throw new Error("the archive newTable isn't in memory");
    App.TableMgr.decodeTable(tables, this.openLogin);
    stage.touches.capture.on("touchBegin", this.onTouchBegin, this);
  }

  private readonly openLogin = (): void => {
    resources.release("newTable", true);
    Log.CVRLog(CVRLogType.TYPE_3);
    App.ViewMgr.openPanel("LoginMainView");
    callPage("removeLoadingPage");
    shell.call("onShowLogin");
  };

  private onTouchBegin({ stageX, stageY }: { stageX: number; stageY: number }): void {
    this.idle.touched();
    closeByOutsideTap(stageX, stageY);
  }

  private onPause(): void {
    App.isPause = true;
    App.SoundMgr.pauseBg();
    stage.pause();
    NotificationMgr.sendNotification(AppConst.UPDATE_PAUSE);
  }

  private onResume(): void {
    App.isPause = false;
    App.SoundMgr.resumeBg();
    stage.resume();
    if (!App.NetManager.isIOError) App.NetManager.reConnect();
    NotificationMgr.sendNotification(AppConst.UPDATE_PAUSE);
    NotificationMgr.sendNotification(AppConst.UPDATE_Resume);
  }

  /** Only what failed is cut off; the client runs on. */
  private readonly onUncaught = (event: ErrorEvent): void => {
    console.error(event.error);
    const { message, filename, lineno, colno } = event;
    App.pushDebugLog(`[color=#ff0000]${message} [${filename} line:${lineno} col:${colno}][/color]\n`);
    event.preventDefault();
  };
}
