import { App } from "../core/App";
import { CVRLogType } from "../core/CVRLogType";
import { EventMgr } from "../core/events/EventMgr";
import { keyboardMgr } from "../core/events/keyboardMgr";
import { Log } from "../core/Log";
import { Mgr } from "../core/module/Mgr";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { addClasses } from "../core/registry/classes";
import "../platform/kit/build";
import { Engine } from "../engine/Engine";
import { MapConst } from "../engine/map/MapConst";
import { SDKUtils } from "../net/sdk/SDKUtils";
import { kitSound } from "../platform/kit/kitSound";
import { callPage } from "../platform/page/page";
import { shell } from "../platform/page/Shell";
import { storage } from "../platform/page/storage";
import { Urgency } from "../platform/resources/LoadQueue";
import { LONGEST_MS } from "../platform/resources/patience";
import { resources } from "../platform/resources/Resources";
import { stage } from "../platform/stage/Stage";
import { loadFonts } from "../platform/text/fonts";
import { timers } from "../platform/time/Timers";
import type { TouchEvent } from "../platform/touch/TouchInput";
import { bindComponents } from "./bindings";
import { regDeveloperKeys } from "./developerKeys";
import { MANIFEST, ROOT, START_GROUPS, TITLE } from "./firstFiles";
import { IdleWatch } from "./IdleWatch";
import { fetchScript, loadScript } from "./loadScript";
import { provideManagers } from "./managers";
import { closeByOutsideTap } from "./outsideTap";
import type { Settings } from "./settings";

const START_PACKAGES = ["UILib", "UILibFrame", "Tips", "UILibNew", "Login"];
/** The login needs the first features of the registry: making a role, the login, the role. */
const LOGIN_FEATURES = 3;
/** How long the client waits before it asks for the game's script again. */
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 10_000;
/** The game needs these files; they load while the player is at the login. */
const NEXT_GROUPS = ["preload", "estate"];
const NEXT_FILES = [MapConst.townUrl, MapConst.editBuildUrl, MapConst.sceneDataUrl];

const wait = (ms: number) => new Promise((go) => setTimeout(go, ms));

/** The full address, without a slash at its end: paths are added to it. */
const serviceAt = (address: string) => address && new URL(address, location.href).href.replace(/\/+$/, "");

/** Has the page offer to load it again. Where the client can, it goes on by itself all the same. */
const offerReload = () => dispatchEvent(new Event("startfailed"));

const giveUp = (error: unknown) => {
  console.error(error);
  offerReload();
};

/** Starts the client in its fixed order, and keeps what runs as long as the page. */
export class Main {
  private readonly idle = new IdleWatch();

  constructor(
    { operatorService = "", stepLog = "", servers = [] }: Settings,
    private readonly gameScript: string,
    private readonly isReplaced: () => Promise<boolean>,
  ) {
    addEventListener("error", this.onUncaught);
    addEventListener("unhandledrejection", ({ reason }) => console.error(reason));
    App.SDKUrl = serviceAt(operatorService);
    App.stepLogUrl = serviceAt(stepLog);
    App.servers = servers;
    const stored = storage.get("isCVRSend");
    if (stored !== null) App.isCVRSend = stored === "true";
    shell.onCall("syncAppParams", this.onAppParams, this);
    shell.call("reqAppParams");
    Engine.initEngine(stage);
    provideManagers();
    kitSound.play = (name) => App.SoundMgr.playEffect(name);
    kitSound.tapped = () => App.SoundMgr.onButton();
    bindComponents();
    stage.on("pause", this.onPause, this);
    stage.on("resume", this.onResume, this);
    // The phone has a network again, as after a tunnel.
    addEventListener("online", () => App.isPause || App.NetManager.reConnect());
    NotificationMgr.addNotification("SOCKET_SUCCEED", this.checkRelease, this);
    App.TimerMgr.init();
    Log.CVRLog(CVRLogType.TYPE_2);
    this.runGame().catch(giveUp);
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
    await resources.loadManifest(MANIFEST, ROOT);
    // The login screen shows the same picture as the loading layer, so that one follows the other without a gap.
    const picture = resources.load(TITLE).catch(() => null);
    await Promise.all([this.preload(), picture, loadFonts("start")]);
    this.initPreload();
  }

  private preload(): Promise<void> {
    App.LoaderManager.onTrouble = offerReload;
    return new Promise((resolve) => {
      const module = App.LoaderManager.addModuleLoad("preload", () => resolve(), this, undefined);
      module.onProgress = (loaded, total) => callPage("setProloadProgress", loaded, total);
      module.setGroupNames(START_GROUPS).setUIPackage(START_PACKAGES).load();
    });
  }

  private initPreload(): void {
    EventMgr.reg();
    Mgr.start(LOGIN_FEATURES);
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
    App.LoaderManager.onTrouble = () => {
      App.TipsMgr.ScaleTips("網路不穩，正在重新載入");
      void this.checkRelease();
    };
    Log.CVRLog(CVRLogType.TYPE_3);
    App.ViewMgr.bringPanel("LoginMainView");
    callPage("removeLoadingPage");
    shell.call("onShowLogin");
    this.loadGame().catch(giveUp);
  };

  /** Loads the features that the login does without. A player who logs in sooner waits for them. */
  private async loadGame(): Promise<void> {
    App.isGameLoaded = false;
    const features = this.gameFeatures();
    const tables = await resources.loadWhile(() => true, "gameTable", "bytes", Urgency.asked);
    App.TableMgr.decodeTable(tables, () => resources.release("gameTable", true));
    addClasses(...(await features));
    provideManagers();
    bindComponents();
    Mgr.start();
    App.LayerMgr.addScene();
    App.isGameLoaded = true;
    App.NetManager.onGameLoaded();
  }

  /** Runs the game's script. It may have to ask again: a script can come cut off, or be a network's sign-in page. */
  private async gameFeatures(): Promise<object[]> {
    for (let tries = 0; ; tries++) {
      // With the same address, the browser would go on waiting on the dead connection.
      const address = tries ? `${this.gameScript}?${tries}` : this.gameScript;
      await Promise.race([this.runScript(address), wait(LONGEST_MS)]);
      if (globalThis.gameFeatures) return globalThis.gameFeatures.default;
      if (App.NetManager.state === "loading") App.LoaderManager.onTrouble?.("game");
      await wait(Math.min(FIRST_PAUSE_MS * 2 ** tries, LONGEST_PAUSE_MS));
    }
  }

  /** The script keeps the processor busy for longest, so it is fetched first; the other files load while it runs. */
  private async runScript(address: string): Promise<void> {
    await fetchScript(address);
    for (const file of NEXT_FILES) resources.load(file, undefined, Urgency.passing).catch(() => {});
    void loadFonts("town");
    for (const group of NEXT_GROUPS) void resources.loadGroup(group, Urgency.passing);
    await loadScript(address);
  }

  /** Once a newer release is there, the files of this one may go at any time. */
  private async checkRelease(): Promise<void> {
    const isReplaced = await this.isReplaced().catch(() => undefined);
    if (isReplaced) App.NetManager.showNetOfflineView("遊戲已更新，請重新載入");
    // When everybody comes back at once, the web server may be too busy to tell.
    else if (isReplaced === undefined) timers.start(LONGEST_PAUSE_MS, 1, this.checkRelease, this);
  }

  private onTouchBegin({ stageX, stageY, target, stopped }: TouchEvent): void {
    App.SoundMgr.onTouch();
    this.idle.touched();
    if (!stopped) App.GuideCommonMgr?.completeGuide();
    // A touch on the guide's mask or on a player's card closes no popup.
    const isKept = [App.guideView, App.roleHeadInfo].some((one) => one?.contains(target));
    if (!isKept) closeByOutsideTap(stageX, stageY, stage.touches.time);
    App.mainTask?.setClick(stageX, stageY);
  }

  private onPause(): void {
    App.isPause = true;
    App.SoundMgr.pauseBg();
    stage.pause();
    NotificationMgr.sendNotification("UPDATE_PAUSE");
  }

  private onResume(): void {
    App.isPause = false;
    App.SoundMgr.resumeBg();
    stage.resume();
    App.NetManager.reConnect();
    NotificationMgr.sendNotification("UPDATE_PAUSE");
    NotificationMgr.sendNotification("UPDATE_Resume");
  }

  /** An error ends only what has failed; the client runs on. */
  private readonly onUncaught = (event: ErrorEvent): void => {
    console.error(event.error);
    const { message, filename, lineno, colno } = event;
    App.pushDebugLog(`[color=#ff0000]${message} [${filename} line:${lineno} col:${colno}][/color]\n`);
    event.preventDefault();
  };
}
