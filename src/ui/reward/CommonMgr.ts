import { App } from "../../core/App";
import { SingtonCls } from "../../core/SingtonCls";
import { SoundConst } from "../../core/sound/SoundConst";
import { SplitView } from "../dialogs/SplitView";
import type { AwardRecord } from "./AwardRecord";
import { AwardSmallView } from "./AwardSmallView";

declare module "../../core/App" {
  interface Managers {
    CommonMgr: CommonMgr;
  }
}

/** Opens popups that many features share, first of all those that show what the player got. */
export class CommonMgr extends SingtonCls {
  private smallView: AwardSmallView | undefined;
  private splitView: SplitView | undefined;

  /** Awards that come while a popup with the same title is open, or waits for its turn, join those that it shows. */
  showAwardView(records: readonly AwardRecord[], clickClose = true, titleUrl = "", titleEffect = ""): void {
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    const { ViewMgr } = App;
    const [awards, , url, effect] = ViewMgr.announcements.newest("AwardView") ?? [];
    if (awards && url === titleUrl && effect === titleEffect) {
      (awards as AwardRecord[]).push(...records);
      ViewMgr.getView("AwardView")?.showRecords();
    } else {
      ViewMgr.bringPanel("AwardView", [[...records], clickClose, titleUrl, titleEffect]);
    }
  }

  showSmallAwardView(records: readonly AwardRecord[]): void {
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    this.smallView ??= AwardSmallView.make();
    App.ViewMgr.announcements.add(this.smallView, [records]);
  }

  /** Asks how many of a stack to take off. */
  showSplitView(onConfirm: (count: number) => void, onCancel: (() => void) | null = null, most = 1): void {
    this.splitView ??= SplitView.make();
    Object.assign(this.splitView, { okFun: onConfirm, cancelFun: onCancel, maxNum: most });
    this.splitView.show();
  }

  closeView(): void {
    App.ViewMgr.closePanel("AwardView");
  }
}
