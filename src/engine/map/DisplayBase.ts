import { Bitmap } from "../../platform/display/Bitmap";
import { Display } from "../../platform/display/Display";
import { Component } from "../../platform/kit/Component";
import { resources } from "../../platform/resources/Resources";

/** A thing of the scene with a picture and, over it, the area that takes its touches. */
export class DisplayBase extends Display {
  /** The figure that shows in place of a picture, if any. */
  mid: string | null = null;
  iconUrl = "";
  icon: Bitmap | undefined;
  /** The area that takes the touches; the guide points at it. */
  selfCom: Component | undefined;

  _initBuildIcon_(): void {
    this.icon = this.addChild(new Bitmap());
    this.icon.touchSelf = false;
    this.selfCom = this.addChild(new Component());
    this.selfCom.opaque = true;
    this.fitTouchArea();
  }

  /** Shows a picture that is in memory already; none otherwise. */
  setIcon2(name: string): void {
    this.iconUrl = name;
    if (!this.icon) return;
    this.icon.texture = resources.get<"image">(name);
    this.fitTouchArea();
  }

  protected fitTouchArea(): void {
    const { icon, selfCom } = this;
    if (!icon || !selfCom) return;
    selfCom.setSize(icon.width, icon.height);
    selfCom.setXY(icon.x, icon.y);
    selfCom.scaleX = icon.scaleX;
    selfCom.scaleY = icon.scaleY;
  }
}
