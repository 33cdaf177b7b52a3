import { App } from "../../core/App";

declare module "../../core/App" {
  interface SharedObjects {
    BusinessUtil: typeof BusinessUtil;
  }
}

export class BusinessUtil {
  /** `isStartBattle`: a battle plays, which no popup may cover. */
  static readonly Model = { isStartBattle: false };
}

App.BusinessUtil = BusinessUtil;
