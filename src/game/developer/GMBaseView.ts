import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { ItemClick } from "../../platform/kit/list/List";
import { commands, runCommand } from "./commands";
import { GMUtils } from "./GMUtils";

/** Commands for the server: one of the known ones, or any line. */
export class GMBaseView extends BaseSimpleView.of("GM/GMBaseView") {
  override initSkin(): void {
    this.parts.list.show(commands, (row, { label }) => {
      row.title = label;
    });
  }

  override addEvent(): void {
    this.onTaps({ list: this.onCommand, createBtn: this.onSend });
  }

  private onCommand({ index }: ItemClick): void {
    const command = commands[index];
    if (command) runCommand(command, this.parts.inputTxt.text);
  }

  private onSend(): void {
    const { text } = this.parts.inputTxt;
    if (text) GMUtils.sendGmMsg(text);
  }
}
