import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { CSystemOpen } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { ItemClick } from "../../platform/kit/list/List";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { JumpUtils } from "../jump/JumpUtils";
import { EsystemType } from "../open/EsystemType";

const ENCOURAGEMENT = 406026;
/** From this number of rows on, the list of buttons keeps its designed height. */
const FULL_ROWS = 3;

/** The dialog after a lost fight. Its parameters are two texts and the ids of features in which to grow stronger. */
export class ComFailureDialog extends BasePopupCDView.of("UILibNew/failureResult") {
  static override sample(): unknown[] {
    return ["戰敗", "提升實力再來一戰", [1, 5, 7]];
  }

  override extraParams: [headline: string, advice: string, systemIds: readonly number[]];
  private systemIds: readonly number[] = [];
  private effect: Effect | null;

  override initSkin(): void {
    this.clickClose = true;
  }

  override addEvents(): void {
    this.onTaps({ list_btn: this.onJump, btn_closeView: this.onClose });
    const { list_btn } = this.parts;
    // A tap on one of these buttons only closes the dialog if its jump succeeds.
    EventMgr.addClick(list_btn, (event) => event.stop(), this);
  }

  override initData(): void {
    const [headline, advice, systemIds] = this.extraParams;
    const { txt_des0, txt_des1, txt_des2, list_btn, btn_effect } = this.parts;
    txt_des0.text = headline;
    txt_des1.text = advice;
    txt_des2.text = App.LangMgr.format(ENCOURAGEMENT);
    this.systemIds = systemIds;
    list_btn.show(systemIds, (button, systemId) => {
      button.icon = PathConfig.getJumpIcon(systemId);
      button.title = CSystemOpen.take(systemId)?.systemName ?? "";
    });
    this.fitButtons();
    this.effect = btn_effect.addChild(new Effect());
    this.effect.loadEffect("ui044");
    App.SoundMgr.playEffect(SoundConst.BTN_FAIL);
  }

  override onDispose(): void {
    this.effect?.dispose();
    this.effect = null;
    // The screen of the lost fight closes with this dialog, whichever way that is closed.
    App.ViewMgr.closePanel("BattleMainView");
    this.sendNotification("Pass_Close_Bargain_Result");
  }

  /** Makes the dialog smaller when it has few buttons. */
  private fitButtons(): void {
    const { list_btn: list } = this.parts;
    const { margin, columns, columnGap, rowGap, designWidth, designHeight } = list;
    const button = list.rowAt(0);
    const count = this.systemIds.length;
    const rows = Math.ceil(count / columns);
    if (!button) return;
    const length = (number: number, size: number, gap: number) => (size + gap) * number - gap;
    const height =
      rows < FULL_ROWS ? margin.top + length(rows, button.height, rowGap) + margin.bottom : designHeight;
    const width =
      count < columns ? margin.left + length(count, button.width, columnGap) + margin.right : designWidth;
    // The list follows the height of the dialog.
    this.height += height - list.height;
    list.width = width;
    list.x = list.designX + (designWidth - width) / 2;
  }

  private onJump({ index }: ItemClick): void {
    const systemId = this.systemIds[index];
    if (systemId === undefined || !JumpUtils.jumpToView(systemId)) return;
    this.hide();
    if (systemId === EsystemType.Inspire) this.sendNotification("Pass_Inspire_Finger");
    this.sendNotification("Common_CloseFailure_View");
  }

  private onClose(event: TouchEvent): void {
    event.stop();
    if (!this.isCanClose) return;
    this.hide();
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }
}
