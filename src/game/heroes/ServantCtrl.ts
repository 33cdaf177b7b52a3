import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { questions } from "../../core/module/questions";
import { NetMsg } from "../../net/NetMsg";
import { RoleUtils } from "../../net/role/RoleUtils";
import { isAwaited, send, sendOnce } from "../../net/send";
import { ServantModel } from "./ServantModel";

/** If an answer takes longer than this, another tap only means that nothing has happened yet, not one more level. */
const LATE_MS = 1000;
/** Asks for the heroes of the player, not of somebody else. */
const OWN = { roleId: "" };

/** Sends all requests about heroes, and keeps the player's heroes as the server tells them. */
export class ServantCtrl extends BaseController {
  override readonly model = new ServantModel();
  /** True once the server has sent the player's own heroes, as it does after each login. */
  isReq = false;

  override readonly messages: Messages = {
    SCDgList: (list) => {
      if (!RoleUtils.isOwn(list.roleId)) {
        const heroes = this.model.packageDgListData(list);
        this.sendNotification("Servant_Visit_List", { roleId: list.roleId, heroes });
        return;
      }
      this.model.SC_DgList(list);
      this.isReq = true;
    },
    SCActiveDg: (message) => this.model.SC_ActiveDg(message),
    SCUpgradeDgLv: (message) => this.model.SC_UpgradeDgLv(message),
    SCUpgradeDgAbLv: (message) => this.model.SC_UpgradeDgAbLv(message),
    SCBreakthroughDg: (message) => this.model.SC_BreakthroughDg(message),
    SCDgRefined: (message) => {
      this.model.SC_DgRefined(message);
      this.askForOwn();
    },
    SCDgUpLvFashion: () => {
      this.model.SC_DgUpLvFashion();
      this.askForOwn();
    },
    SCDgChangeFashion: (message) => this.model.SC_DgChangeFashion(message),
    SCDgUpdate: (message) => this.model.SC_DgUpdate(message),
  };

  protected override regNotification(): void {
    this.onNotices({ UPDATE_ITEM: this.tellBadges, UPDATE_ROLE_knowledge: this.tellBadges });
  }

  private tellBadges(): void {
    this.sendNotification("Servant_RedPoint_Update");
  }

  /** Asks for the player's heroes again: a star or a skin changes more than its answer tells. */
  private askForOwn(): void {
    sendOnce("CSDgList", OWN);
  }

  reqCS_DgList(roleId: string): void {
    send("CSDgList", { roleId });
  }
  /** Not sent by `sendOnce`: while the button is held, levels don't wait for answers. */
  CS_UpgradeDgLv(dgId: number, isTen: boolean): void {
    if (questions.isLate(NetMsg.CSUpgradeDgLv, LATE_MS)) return;
    send("CSUpgradeDgLv", { dgId, isContineTenLv: isTen ? 1 : 2 });
  }
  CS_BreakthroughDg(dgId: number): void {
    sendOnce("CSBreakthroughDg", { dgId });
  }
  /** The type tells which of a skill's two prices is paid. */
  CS_UpgradeDgAbLv(dgId: number, abId: number, type: 1 | 2): void {
    sendOnce("CSUpgradeDgAbLv", { dgId, abId, type });
  }
  CS_DgRefined(dgId: number): void {
    sendOnce("CSDgRefined", { dgId });
  }
  /** Buys nothing while the list of heroes is on its way: until then, the screen may offer what was just paid for. */
  CS_DgUpLvFashion(gdId: number, fId: number, isOwned: boolean): void {
    if (!isAwaited("CSDgList", OWN)) sendOnce("CSDgUpLvFashion", { gdId, fId, type: isOwned ? 2 : 1 });
  }
  /** Skin 0 is the hero's own look. */
  CS_DgChangeFashion(gdId: number, fId: number): void {
    sendOnce("CSDgChangeFashion", { gdId, fId });
  }
}
