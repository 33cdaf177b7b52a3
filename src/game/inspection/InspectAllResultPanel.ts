import { BaseView } from "../../core/view/BaseView";

const APART_MS = 150;
/** The height of a row with its gap, the gap alone, and what stays free above and below the list. */
const [PITCH, GAP, MARGIN] = [252, 12, 110];

/** Shows one after the other the places to which several inspections have led; then a tap closes the panel. */
export class InspectAllResultPanel extends BaseView.of("Inspection/InspectAllResult") {
  static override sample = () => [[1, 4, 2, 5, 3]];

  override extraParams: [modules: readonly number[]];
  /** How many rows have slid in: each does so once, when the list has scrolled to it. */
  private arrived = 0;

  override initSkin(): void {
    this.parts.list_show.setRenderer((index, item) => {
      item.setData(this.extraParams[0][index] ?? 0);
      if (index < this.arrived) return;
      this.arrived = index + 1;
      item.slideIn();
    });
  }

  override initData(): void {
    const { list_show } = this.parts;
    const more = this.extraParams[0].length - 1;
    this.arrived = list_show.count = 0;
    this.showNext();
    list_show.scrollPane.scrollToTop();
    if (more > 0) this.addTimer(APART_MS, more, this.showNext, this);
  }

  /** Makes the list as high as the whole rows that fit. */
  override onResize(): void {
    super.onResize();
    const { list_show } = this.parts;
    const rows = Math.floor((this.height - 2 * MARGIN + GAP) / PITCH);
    list_show.height = rows * PITCH - GAP;
    list_show.y = (this.height - list_show.height) / 2;
  }

  private showNext(): void {
    const { list_show, txt_close } = this.parts;
    const index = list_show.count;
    list_show.count++;
    this.clickClose = txt_close.visible = list_show.count >= this.extraParams[0].length;
    list_show.scrollToItem(index, true);
  }

  override onDispose(): void {
    this.parts.list_show.count = 0;
    this.sendNotification("Inspection_Close_ResultView");
  }
}
