import { App } from "../../core/App";
import type { Poolable } from "../../core/collections/Pool";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { findClass } from "../../core/registry/classes";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { Display } from "../../platform/display/Display";

type Figure = Display &
  Poolable & { setSpine(id: string, x: number, y: number, scaleX: number, scaleY: number): void };

/** Shows the figure of an id. */
export class GMSpineView extends BaseSimpleView.of("GM/GmSpineView") {
  private figure: Figure | null = null;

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
    const SpineAvatar = findClass<new () => Figure>("SpineAvatar");
    if (!SpineAvatar) return;
    const scale = Number(inputTxt2.text);
    this.figure = PoolMgr.create(SpineAvatar, "GMSpineView");
    this.figure.setSpine(inputTxt.text, 0, 0, scale, scale);
    petSpine.addChild(this.figure);
  }
}
