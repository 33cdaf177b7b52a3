import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { SingtonCls } from "../../core/SingtonCls";

/** Shows the game without a server: no request is answered. */
export class OffLineMgr extends SingtonCls {
  init(): void {
    // Without a server the opening story never ends, and until then the main view shows no controls.
    Object.assign(App.roleData, { id: "1", name: "脫機版", lvl: 1, job: 1, openingAni: 1 });
    NotificationMgr.sendNotification("ROLE_INIT_FINISH");
    App.ViewMgr.bringPanel("MainView");
    App.ViewMgr.closePanel("LoginMainView");
  }
}
