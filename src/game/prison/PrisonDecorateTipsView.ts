import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CPrisonBuild } from "../../data/tables";
import { PrisonUtils } from "./PrisonUtils";

/** Explains a decoration in the yard: what it is, and what it does together with the earlier ones of its kind. */
export class PrisonDecorateTipsView extends BaseSimpleView.of("Prison/PrisonDecorateTipsView") {
  setData(decorationId: number): void {
    const row = CPrisonBuild.take(decorationId);
    if (!row) return;
    this.parts.txt_name.text = row.build_name;
    this.parts.txt_effect.text = PrisonUtils.getTotalEff(row);
  }
}
