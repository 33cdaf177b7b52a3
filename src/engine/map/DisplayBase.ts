import { Bitmap } from "../../platform/display/Bitmap";
import { Display } from "../../platform/display/Display";
import { Component } from "../../platform/kit/Component";
import { resources } from "../../platform/resources/Resources";

/** A thing of the scene with a picture and, over it, the area that takes its touches. */
export class DisplayBase extends Display {
  /** The body of one that shows an animated figure in place of a picture. */
  mid: string | null = null;
  iconUrl = "";
  icon: Bitmap | undefined;
  /** The tutorial points at it. */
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
