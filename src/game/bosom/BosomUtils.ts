import { App } from "../../core/App";
import type { CBeauty } from "../../data/tables";

declare module "../../core/App" {
  interface SharedObjects {
    BosomUtils: typeof BosomUtils;
  }
}

/** What others need to know of a confidant. */
export interface ConfidantInfo {
  readonly ID: number;
  readonly fovar: number;
  readonly Config: CBeauty;
}

export class BosomUtils {
  /** The confidants whom the player knows. */
  static getActBosomAry(): ConfidantInfo[] {
    return [];
  }

  /** None while the player knows no confidants. */
  static getBosomInfo(_confidantId: number): { isAct: boolean } | null {
    return null;
  }
}

App.BosomUtils = BosomUtils;
