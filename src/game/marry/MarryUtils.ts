import { App } from "../../core/App";

declare module "../../core/App" {
  interface SharedObjects {
    MarryUtils: typeof MarryUtils;
  }
}

export class MarryUtils {
  /** Grown descendants, married or not. */
  static getMarryPupilNum(): number {
    return 0;
  }
}

App.MarryUtils = MarryUtils;
