import { CText } from "../../data/tables";
import type { HashKey } from "../collections/Hash";
import { Log } from "../Log";
import { SingtonCls } from "../SingtonCls";
import { Util } from "../util/Util";

declare module "../App" {
  interface Managers {
    LangMgr: LangMgr;
  }
}

/** Fills names and numbers into texts: `App.LangMgr.format(CTextId.cId_10018, [name])`. */
export class LangMgr extends SingtonCls {
  /** A text of the text table; empty when there is none. */
  format(id: HashKey, args: readonly unknown[] | null = null): string {
    const row = CText.take(id);
    if (row) return this.formatStr(row.des, args);
    Log.error(`不存在id:${id} 的文本`);
    return "";
  }

  /** A text that came from elsewhere. */
  formatStr(text: string, args: readonly unknown[] | null = null): string {
    return Util.format(Util.format2(text), args);
  }
}
