import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { Effect } from "../../engine/avatar/Effect";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { StoryUtils } from "../story/StoryUtils";
import { TravelConts } from "./TravelConts";

const coloured = (value: number) => `[color=#40ad66]${value}[/color]`;

/** Tells that a journey has brought luck for outings to come. */
export class TravelBuffView extends BasePopupCDView.of("Travel/TravelBuffView") {
  static override sample = () => [TravelConts.EVENT_5001, 3];

  override extraParams: [eventId: number, left: number];
  private readonly shine = new Effect();

  override initSkin(): void {
    this.clickClose = true;
    this.parts.titleEff.addChild(this.shine);
  }

  override addEvents(): void {
    this.onTaps({ btn_go: this.toConfidants });
  }

  override initData(): void {
    const [eventId, left] = this.extraParams;
    const { txt_buffTitle, txt_desc, btn_go } = this.parts;
    const isNoble = eventId === TravelConts.EVENT_5001;
    txt_buffTitle.text = App.LangMgr.format(isNoble ? CTextId.cId_409016 : CTextId.cId_409017);
    txt_desc.text = App.LangMgr.format(isNoble ? CTextId.cId_409014 : CTextId.cId_409006, [coloured(left)]);
    btn_go.visible = isNoble;
    this.shine.loadEffect("ui013");
  }

  override onDispose(): void {
    this.sendNotification("Com_Close_view", this.clsName);
  }

  /** Leaves for the confidants; the dialogue asks for nothing more. */
  private toConfidants(): void {
    StoryUtils.Model.setClose = true;
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.FU_NEI);
    App.ViewMgr.openPanel("BosomMain");
    this.hide();
  }
}
