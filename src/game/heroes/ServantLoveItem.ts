import { BaseItemView } from "../../core/view/BaseItemView";

export enum LoveSlot {
  owned,
  empty,
  missing,
}

/** A place for a confidant who is close to a hero. */
export class ServantLoveItem extends BaseItemView.of("Servant/ServantLoveItem") {
  index = 0;

  setControState(state: LoveSlot): void {
    this.pages.ctr_state.selectedIndex = state;
  }
  setIcon(url: string): void {
    this.icon = url;
  }
  setTxt(text: string): void {
    this.parts.txt_value.text = text;
  }
}
