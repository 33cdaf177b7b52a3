import { App } from "../../core/App";
import type { CGuest } from "../../data/tables";
import { SerVantType } from "./SerVantType";

declare module "../../core/App" {
  interface SharedObjects {
    ServantUtil: typeof ServantUtil;
  }
}

/** What others need to know of a hero. */
export interface HeroInfo {
  readonly ID: number;
  /** The level. */
  readonly dgLv: number;
  readonly makeMoney: number;
  readonly Config: CGuest;
}

export class ServantUtil {
  /** The heroes who joined the player. */
  static ActServantList(_job = SerVantType.All): HeroInfo[] {
    return [];
  }

  /** None while the player has no heroes. */
  static getSetvantInfo(_heroId: number): { isAct: boolean } | null {
    return null;
  }
}

App.ServantUtil = ServantUtil;
