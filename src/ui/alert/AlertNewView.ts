import type { TextField } from "../../platform/text/TextField";
import type { AlertData } from "./AlertData";
import { AlertDialog } from "./AlertDialog";

/** A dialog with items, and a few words in the middle or a longer text from the left. */
export class AlertNewView extends AlertDialog.of("UILibNew/AlertNewView") {
  protected override textField({ isLongText = false }: AlertData): TextField {
    const { txt_desc, txt_context } = this.parts;
    txt_desc.visible = !isLongText;
    txt_context.visible = isLongText;
    return isLongText ? txt_context : txt_desc;
  }
}
