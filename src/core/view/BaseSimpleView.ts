import type { Display } from "../../platform/display/Display";
import { guard } from "../../platform/events/Emitter";
import { Component } from "../../platform/kit/Component";
import { App } from "../App";
import { EventMgr } from "../events/EventMgr";
import { Bound } from "./Bound";
import { keepClearOfNotch } from "./notch";
import { make, type Skin, skinned } from "./skin";

/** A part of a panel that fills and cleans itself, such as a tab page. The hooks are those of `BaseView`. */
export abstract class BaseSimpleView extends Bound(Component<object>) {
  static readonly skin?: Skin;
  static readonly make = make;
  static checkIsOpen(_showTip = false): boolean {
    return true;
  }
  /** Whether the tab of this page shows a badge. */
  static viewRedPoint(): boolean {
    return false;
  }

  /** The base class of a part that has this drawing. Its children are typed by name. */
  static of<S extends Skin>(skin: S) {
    return skinned(BaseSimpleView, skin);
  }

  /** Stretched to the stage when built. */
  isFullView: boolean;

  protected override onConstruct(): void {
    this.initSkin();
    this.onResize();
    this.on("added", this.addToStage, this);
    this.on("removed", this.removeFromStage, this);
  }

  show(parent: Display): void {
    if (!this.parent) parent.addChild(this);
  }

  hide(): void {
    this.removeFromParent();
  }

  onResize(): void {
    if (!this.isFullView) return;
    this.setSize(App.stage.width, App.stage.height);
    keepClearOfNotch(this.getChild("group_up"), this.getChild("group_up2"));
  }

  private removeFromStage(): void {
    guard(this.removeEvent, this);
    this.removeAllNotice();
    EventMgr.removeObjAllEvent(this);
    guard(this.onDispose, this);
    this.endTimers();
  }
}
