import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { shell } from "../../platform/page/Shell";
import { storage } from "../../platform/page/storage";
import { resources } from "../../platform/resources/Resources";
import { SDKUtils } from "../sdk/SDKUtils";
import type { ShownServer } from "./LoginServerItem";
import { LoginUtils } from "./LoginUtils";
import { OffLineMgr } from "./OffLineMgr";

const ACCOUNT_KEY = "demo2_account";
const SERVER_KEY = "demo2_serverData";
const LOADING = "正在載入…";

/**
 * The title screen. An operator's player is logged in by the native shell and enters the server that the account
 * service confirms; everybody else types an account and takes a row of the developers' list.
 */
export class LoginMainView extends BaseView.of("Login/Main") {
  /** The operator whose login shows. */
  private operator: string | undefined;

  override initSkin(): void {
    this.parts.bg.url = `${PathConfig.image}loader/login.png`;
    this.parts.btn_userCenter.visible = false;
  }

  override addEvent(): void {
    this.onTaps({
      btn_gonggao: this.openNotice,
      btn_enter: this.onEnter,
      btn_server: this.openServers,
      btn_userCenter: SDKUtils.showUseCenter,
      btn_changeAccount: SDKUtils.onChangeAccount,
    });
    this.onNotices({
      UPDATE_LOGIN_SERVER: this.showLogin,
      UPDATE_LOGIN_DATA_STATUS: this.showLogin,
      SOCKET_IO_ERROR: this.onConnectFailed,
    });
  }

  override initData(): void {
    const version = resources.get<"json">("ver") as string | null;
    if (version) App.currVer = version.split(".");
    this.parts.txt_ver.text = `Ver:${version ?? ""}`;
    this.parts.txt_account.text = storage.get(ACCOUNT_KEY)?.trim() ?? "";
    const { model } = this;
    model.currServerData = model.serverList[Number(storage.get(SERVER_KEY))] ?? model.serverList[0] ?? null;
    this.operator = undefined;
    this.showLogin();
  }

  /** On low screens the ship in the picture stays above the fields; `index.html` has it there from the start. */
  override onResize(): void {
    super.onResize();
    this.parts.bg.y = Math.min(0, App.stage.height - App.DesignHeight) / 2;
  }

  private get model() {
    return App.ControllerMgr.getCtr(CtrlConst.LoginCtrl).model;
  }

  /** The shell may name its operator while the screen already shows. */
  private showLogin(): void {
    if (this.operator !== App.operator) {
      this.operator = App.operator;
      this.parts.group_account.visible = this.parts.btn_preres.visible = !App.isOperator();
      this.parts.group_operator.visible = App.isOperator();
      if (App.isOperator()) shell.call("autoLogin");
    }
    this.setServerData();
  }

  private setServerData(): void {
    const { txt_server, loader_status } = this.parts.btn_server.parts;
    const server: ShownServer | null = App.isOperator() ? App.currServerData : this.model.currServerData;
    txt_server.text = server?.name ?? "";
    loader_status.url = LoginUtils.getStatusUrl(server?.state);
    this.setEnterStatus(this.canEnter());
  }

  private canEnter(): boolean {
    return App.isOperator() ? !!App.currServerData?.isConfirmed : !!this.model.currServerData;
  }

  private setEnterStatus(enabled: boolean): void {
    this.parts.btn_enter.enabled = enabled;
    this.parts.btn_enter.title = "進入遊戲";
  }

  private openNotice(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    App.ViewMgr.openPanel("LoginNoticeView");
  }

  private openServers(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    App.ViewMgr.openPanel("LoginServerView");
  }

  private onEnter(): void {
    if (this.parts.btn_preres.selected) this.enterAlone();
    else if (App.isOperator()) this.enterAsOperatorsPlayer();
    else if (!this.enterAsDeveloper()) return;
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }

  private enterAlone(): void {
    if (App.isGameLoaded) OffLineMgr.getInstance().init();
    else App.TipsMgr.ScaleTips(LOADING);
  }

  private enterAsOperatorsPlayer(): void {
    const server = App.currServerData;
    if (server?.isConfirmed) this.connect(server.ip, server.port);
  }

  private enterAsDeveloper(): boolean {
    const account = this.parts.txt_account.text.trim();
    const server = this.model.currServerData;
    if (!account) App.TipsMgr.ScaleTips("請輸入賬號");
    if (!account || !server) return false;
    App.accountId = account;
    storage.set(ACCOUNT_KEY, account);
    storage.set(SERVER_KEY, server.id);
    this.connect(server.host, server.port);
    return true;
  }

  private connect(host: string, port: string): void {
    this.setEnterStatus(false);
    if (!App.isGameLoaded) this.parts.btn_enter.title = LOADING;
    App.NetManager.init(host, Number(port));
  }

  private onConnectFailed(isSilent: boolean): void {
    if (isSilent) App.TipsMgr.ScaleTips("連接超時");
    this.setEnterStatus(this.canEnter());
  }
}
