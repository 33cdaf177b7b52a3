import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { BusinessWarBattleType } from "./BusinessConsts";

declare module "../../core/App" {
  interface SharedObjects {
    BusinessWarData: typeof BusinessWarData;
  }
}

/** The war that the player is in. */
export class BusinessWarData {
  /** The rivals that were found, and how much the player's side is inspired. */
  static serverData: proto.SCComMatch | null = null;
  /** How rested each hero is; heroes who never fought aren't listed. Null while the server is still to tell. */
  static menKeData: Map<number, proto.BattleGuestData> | null = null;
  /** Whom the player challenges. */
  static currBattlePlayerId = "";
  /** Whom the player chases. */
  static wantedId = "";

  /** The only way into the war: the answer opens its main screen. */
  static reqEnter(): void {
    if (!App.ViewMgr.checkIsCanOpen("BusinessWarMainView")) return;
    BusinessWarData.cleanData();
    send("CSComBattle", { type: BusinessWarBattleType.type1, fightBackRoleId: "" });
    send("CSTaxOffice", {});
  }

  static cleanData(): void {
    BusinessWarData.serverData = BusinessWarData.menKeData = null;
  }

  static setHeroes(heroes: readonly proto.BattleGuestData[]): void {
    BusinessWarData.menKeData = new Map(heroes.map((hero) => [hero.guestId, hero]));
  }
}

App.BusinessWarData = BusinessWarData;
