import { BaseItemView } from "../../core/view/BaseItemView";

/** A chest to bet on, or one of those that may hold something. */
export class GuessItem extends BaseItemView.of("Story/GuessItem") {
  setData(picture: string, value?: number): void {
    const { imgLoad, txt_val, descGroup } = this.parts;
    imgLoad.url = `ui://Travel/${picture}`;
    txt_val.text = value === undefined ? "" : `+${value}`;
    descGroup.visible = value !== undefined;
  }
}
