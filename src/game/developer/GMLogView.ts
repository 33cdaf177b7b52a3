import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";

declare module "../../core/App" {
  interface SharedObjects {
    /** Debug lines, if anyone collects them. */
    debugLogArr?: readonly string[];
  }
}

const NOTHING = "此處不收集日誌，錯誤寫在瀏覽器的控制台。";

export class GMLogView extends BaseSimpleView.of("GM/GMLog") {
  override addEvent(): void {
    this.onNotices({ UPDATE_DEBUG_LOG: this.showLog });
  }

  override initData(): void {
    this.showLog();
  }

  private showLog(): void {
    const lines = App.debugLogArr ?? [];
    this.parts.scroll.parts.txt_log.text = lines.length ? App.LangMgr.formatStr(lines.join("")) : NOTHING;
  }
}
