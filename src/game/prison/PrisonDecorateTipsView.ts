import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CPrisonBuild } from "../../data/tables";
import { PrisonUtils } from "./PrisonUtils";

/** What a piece in the yard is, and what it and its forerunners do. */
export class PrisonDecorateTipsView extends BaseSimpleView.of("Prison/PrisonDecorateTipsView") {
  setData(decorationId: number): void {
    const row = CPrisonBuild.take(decorationId);
    if (!row) return;
    this.parts.txt_name.text = row.build_name;
    this.parts.txt_effect.text = PrisonUtils.getTotalEff(row);
  }
}
