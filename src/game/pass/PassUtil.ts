import { App } from "../../core/App";

declare module "../../core/App" {
  interface SharedObjects {
    PassUtil: typeof PassUtil;
  }
}

/** Where the player stands in the chapters. */
export interface PassInfo {
  readonly chapterId: number;
  readonly sectionId: number;
  /** Above 0 once the last chapter is done. */
  readonly passed: number;
}

export class PassUtil {
  static readonly PassModel: { readonly passInfo: PassInfo | null } = { passInfo: null };
}

App.PassUtil = PassUtil;
