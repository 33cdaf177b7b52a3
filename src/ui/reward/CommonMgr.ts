import { App } from "../../core/App";
import { SingtonCls } from "../../core/SingtonCls";
import { SoundConst } from "../../core/sound/SoundConst";
import { SplitView } from "../dialogs/SplitView";
import type { AwardRecord } from "./AwardRecord";
import { AwardSmallView } from "./AwardSmallView";
import type { AwardView } from "./AwardView";

declare module "../../core/App" {
  interface Managers {
    CommonMgr: CommonMgr;
  }
}

/** Opens popups that many features share, first of all those that show what the player got. */
export class CommonMgr extends SingtonCls {
  /** What the award popup shows, or will show when its turn comes. */
  private readonly awards: AwardRecord[] = [];
  private smallView: AwardSmallView | undefined;
  private splitView: SplitView | undefined;

  /** Awards that come while the popup stands open join those that it shows. */
  showAwardView(records: readonly AwardRecord[], clickClose = true, titleUrl = "", titleEffect = ""): void {
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    this.awards.push(...records);
    const shown = App.ViewMgr.getView("AwardView") as AwardView | null;
    App.ViewMgr.openPanel("AwardView", [this.awards, clickClose, titleUrl, titleEffect], true);
    shown?.showRecords();
  }

  showSmallAwardView(records: readonly AwardRecord[]): void {
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    this.smallView ??= new AwardSmallView();
    this.smallView.setData(records);
    this.smallView.show();
  }

  /** Asks how many of a stack to take off. */
  showSplitView(onConfirm: (count: number) => void, onCancel: (() => void) | null = null, most = 1): void {
    this.splitView ??= new SplitView();
    Object.assign(this.splitView, { okFun: onConfirm, cancelFun: onCancel, maxNum: most });
    this.splitView.show();
  }

  closeView(): void {
    App.ViewMgr.closePanel("AwardView");
  }
}
