import { percentDesc } from "../../core/eui/numbers";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CAdorning, CIdentityGrade } from "../../data/tables";
import { fillFacts } from "./fillFacts";

/** The `CAdorning.type` of titles. */
const TITLE = 3;

/** What every grade and every title add to the qualification. */
export class MarketTips2View extends BaseView.of("Market/tip3") {
  override initSkin(): void {
    this.default_show_hide_animation = false;
  }

  override initData(): void {
    const { list_identity, list_title } = this.parts;
    const grades = rowsOf(CIdentityGrade).filter(({ merchants_add }) => merchants_add);
    const titles = rowsOf(CAdorning).filter(({ type }) => type === TITLE);
    fillFacts(
      list_identity,
      grades.map(({ title, merchants_add }) => `${title}:${percentDesc(merchants_add)}`),
    );
    fillFacts(
      list_title,
      titles.map(({ adorning_name, addition }) => `${adorning_name}:${percentDesc(addition)}`),
    );
  }
}
