import { BaseSimpleView } from "../../core/view/BaseSimpleView";

/** A round portrait with the name below. */
export class RoundHead extends BaseSimpleView.of("Spare/roundHead") {
  setData({ name, headIcon }: { readonly name: string; readonly headIcon: string }): void {
    this.parts.txt_name.text = name;
    this.parts.headLoad.url = headIcon;
  }
}
