import { BaseView } from "../../core/view/BaseView";
import { CMerchants } from "../../data/tables";

/** What a project is about. */
export class MarketIntroduceView extends BaseView.of("Market/MarketIntroduce") {
  static override sample = (): unknown[] => [CMerchants.take(4)];

  override extraParams: [project: Readonly<CMerchants>];

  override initData(): void {
    const [{ project_name, desc }] = this.extraParams;
    this.parts.txt_name.text = project_name;
    this.parts.txt_desc.text = desc;
  }
}
