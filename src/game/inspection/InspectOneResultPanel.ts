import { BaseView } from "../../core/view/BaseView";

/** Shows the place to which an inspection has led; a tap closes the panel. */
export class InspectOneResultPanel extends BaseView.of("Inspection/InspectOneResult") {
  static override sample = () => [[1]];

  override extraParams: [modules: readonly number[]];

  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const { list_show } = this.parts;
    list_show.show(this.extraParams[0], (item, module) => item.setData(module));
    for (const item of list_show.rowsInView) item.slideIn();
  }

  override onDispose(): void {
    this.parts.list_show.count = 0;
    this.sendNotification("Inspection_Close_ResultView");
  }
}
