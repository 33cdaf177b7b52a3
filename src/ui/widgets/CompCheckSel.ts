import { EventMgr } from "../../core/events/EventMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";

/** A box to tick by a tap on it or on its text. */
export class CompCheckSel extends BaseSimpleView.of("UILibNew/comp_selCheck") {
  override addEvent(): void {
    EventMgr.addClick(this, this.onTap, this);
  }

  get selected(): boolean {
    return this.parts.btn?.selected ?? false;
  }
  set selected(value: boolean) {
    const { btn } = this.parts;
    if (btn) btn.selected = value;
  }

  set title(text: string) {
    this.parts.title.text = text;
  }

  isShowBg(flag: boolean): void {
    this.pages.c1.selectedPage = flag ? "plate" : "plain";
  }

  private onTap(): void {
    this.selected = !this.selected;
  }
}
