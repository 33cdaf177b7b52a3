import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import { loadFonts } from "../../platform/text/fonts";
import { SDKUtils } from "../sdk/SDKUtils";
import { LoginAreaServerVO } from "./LoginAreaServerVO";
import { LoginAreaTypeVO } from "./LoginAreaTypeVO";
import type { DeveloperServer } from "./LoginModel";
import type { ShownServer } from "./LoginServerItem";
import { LoginUtils } from "./LoginUtils";

const MINE = 0;
const FIRST_SHOWN = 1;
/** How long the window shows without rows when it is opened for the first time. */
const FIRST_OPEN_MS = 100;

const developerTabs = ["我的伺服器", "全部伺服器"].map((name) => new LoginAreaTypeVO(name));

export class LoginServerView extends BaseView.of("Login/ServerView") {
  private serverList: readonly (LoginAreaServerVO | DeveloperServer)[] = [];
  private lastTabSelectedIndex = -1;
  private isFirst = true;
  private currSelectTabVo: LoginAreaTypeVO | undefined;

  override initSkin(): void {
    this.default_show_hide_animation = false;
  }

  override addEvent(): void {
    this.onTaps({ btn_close: this.hide, list: this.choose, list_tab: this.onTab });
    this.onNotices({
      SYNC_MY_SERVER_LIST: this.updateList,
      SYNC_ALL_SERVER_LIST: this.updateList,
      SYNC_SERVER_TYPE_LIST: this.onGroups,
    });
  }

  override initData(): void {
    // Names of servers contain rare characters.
    void loadFonts("rest");
    if (!App.isOperator()) App.serverTypeList = developerTabs;
    this.updateTypeList();
    if (this.isFirst) this.addTimer(FIRST_OPEN_MS, 1, this.openFirstTab, this);
    else this.openFirstTab();
    this.isFirst = false;
  }

  override onDispose(): void {
    this.lastTabSelectedIndex = -1;
  }

  // --- tabs ---

  private updateTypeList(): void {
    this.parts.list_tab.show(App.serverTypeList, (tab, { name }) => {
      tab.title = name;
    });
  }

  /** When the account service tells no groups there is only the player's own tab; before it answers, none. */
  private openFirstTab(): void {
    const index = Math.min(FIRST_SHOWN, App.serverTypeList.length - 1);
    this.parts.list_tab.selectedIndex = index;
    this.openTab(index);
  }

  private onGroups(): void {
    this.updateTypeList();
    this.lastTabSelectedIndex = -1;
    this.openFirstTab();
  }

  private onTab({ index }: ItemClick): void {
    this.openTab(index);
  }

  private openTab(index: number): void {
    if (index === this.lastTabSelectedIndex) return;
    this.lastTabSelectedIndex = index;
    this.currSelectTabVo = App.serverTypeList[index];
    const type = this.currSelectTabVo?.type;
    if (App.isOperator() && index !== MINE && type !== undefined && !App.allServerList.has(type)) {
      SDKUtils.reqAllAreaList(type);
    }
    this.updateList();
  }

  // --- servers ---

  private updateList(): void {
    const current: ShownServer | null | undefined = App.isOperator()
      ? App.myServerList[0]
      : this.model.currServerData;
    const { txt_ser, loader_status, list } = this.parts;
    txt_ser.text = current ? current.name + (App.isOperator() ? "" : "的服") : "";
    loader_status.url = LoginUtils.getStatusUrl(current?.state);
    this.serverList = this.serversOfTab();
    list.show(this.serverList, (row, server) => row.show(server));
  }

  private serversOfTab(): LoginServerView["serverList"] {
    if (!App.isOperator()) return this.model.serverList;
    if (this.lastTabSelectedIndex === MINE) return App.myServerList;
    return (this.currSelectTabVo && App.allServerList.get(this.currSelectTabVo.type)) ?? [];
  }

  private choose({ index }: ItemClick): void {
    const server = this.serverList[index];
    if (!server) return;
    if (server instanceof LoginAreaServerVO) {
      App.currServerData = server;
      SDKUtils.reqAreaServiceConfirm();
    } else {
      this.model.currServerData = server;
    }
    this.sendNotification("UPDATE_LOGIN_SERVER");
    this.hide();
  }

  private get model() {
    return App.ControllerMgr.getCtr(CtrlConst.LoginCtrl).model;
  }
}
