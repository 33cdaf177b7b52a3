import { App } from "../../core/App";

declare module "../../core/App" {
  interface SharedObjects {
    TravelUtils: typeof TravelUtils;
  }
}

export class TravelUtils {
  /** When the player met a confidant on a journey; -1 for never. */
  static getKnowTime(_confidantId: number): number {
    return -1;
  }
}

App.TravelUtils = TravelUtils;
