import { EventMgr } from "../../core/events/EventMgr";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { EntryButton } from "./entryButtons";

/** A button that only shows while it has something to offer. */
export class FuncBaseItem extends BaseItemView.of("Spare/btn_funcItem") {
  override data: EntryButton;

  override addEvent(): void {
    EventMgr.addClick(this, this.data.openView, this.data);
    for (const name of this.data.updateMsg ?? []) this.addNotification(name, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const isWanted = this.data.checkIcon?.() ?? true;
    const hasChanged = isWanted !== this.visible;
    this.visible = isWanted;
    if (isWanted) this.parts.loader_icon.url = this.data.icon();
    if (hasChanged) this.sendNotification("Com_show_btn_visible");
  }
}
