import { BaseItemView } from "../../core/view/BaseItemView";

/** The button for auto mode; it shines while attacks follow each other by themselves. */
export class AutoButton extends BaseItemView.of("WorldBoss/btn_auto") {
  get isShining(): boolean {
    return this.parts.img_light.visible;
  }

  shine(isOn: boolean): void {
    this.parts.img_light.visible = isOn;
    this.getTransition("run")?.playWhile(isOn);
  }
}
