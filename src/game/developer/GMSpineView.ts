import { App } from "../../core/App";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { SpineAvatar } from "../../ui/spine/SpineAvatar";

/** Shows the figure of an id. */
export class GMSpineView extends BaseSimpleView.of("GM/GmSpineView") {
  private figure: SpineAvatar | null = null;

  override initSkin(): void {
    this.parts.inputTxt2.text = "1";
  }

  override addEvent(): void {
    this.onTaps({ createBtn: this.onShow });
  }

  override onDispose(): void {
    if (this.figure) PoolMgr.recover(this.figure);
    this.figure = null;
  }

  private onShow(): void {
    const { inputTxt, inputTxt2, petSpine } = this.parts;
    if (!inputTxt.text) {
      App.TipsMgr.ScaleTips("輸入形象ID查看");
      return;
    }
    this.onDispose();
    const scale = Number(inputTxt2.text);
    this.figure = PoolMgr.create(SpineAvatar, "GMSpineView");
    this.figure.setSpine(inputTxt.text, 0, 0, scale, scale);
    petSpine.addChild(this.figure);
  }
}
