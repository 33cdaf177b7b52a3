import { BaseItemView } from "../../core/view/BaseItemView";

/** One topic of the help. */
export class ComHelpItem extends BaseItemView.of("UILibNew/ViewhelpItem") {
  override sound = "";

  setData(title: string, lines: readonly string[]): void {
    const { txt_des } = this.parts;
    this.title = title;
    txt_des.text = lines.join("\n");
    this.height = txt_des.y + txt_des.height;
  }
}
