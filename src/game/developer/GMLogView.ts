import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";

declare module "../../core/App" {
  interface SharedObjects {
    /** Debug lines, if anyone collects them. */
    debugLogArr?: readonly string[];
  }
}

export class GMLogView extends BaseSimpleView.of("GM/GMLog") {
  override addEvent(): void {
    this.onNotices({ UPDATE_DEBUG_LOG: this.showLog });
  }

  override initData(): void {
    this.showLog();
  }

  private showLog(): void {
    this.parts.scroll.parts.txt_log.text = App.LangMgr.formatStr((App.debugLogArr ?? []).join(""));
  }
}
