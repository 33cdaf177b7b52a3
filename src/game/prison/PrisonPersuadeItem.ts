import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn } from "../../data/lists";
import type { CPersuade } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { tipOf } from "../../ui/tips/tipOf";

/** A way to persuade, with what it costs. */
export class PrisonPersuadeItem extends BaseItemView.of("Prison/persuadeItem") {
  private way: Readonly<CPersuade>;

  override addEvent(): void {
    this.onTaps({ btn_tip: this.explain });
  }

  setData(way: Readonly<CPersuade>): void {
    this.way = way;
    const { cost, txt_free } = this.parts;
    const [item, count] = pairIn(way.cost);
    this.icon = `ui://Prison/JY_QX_icon${way.id}`;
    this.title = way.persuade_name;
    cost.visible = !!item;
    txt_free.visible = !item;
    cost.setBagResInfo(item, count, undefined, false);
  }

  private explain(event: TouchEvent): void {
    event.stop();
    const tip = tipOf("Prison/PrisonPersuadeTipsView");
    tip.parts.txt_name.text = this.way.persuade_name;
    tip.parts.txt_desc.text = this.way.des;
    root.popups.show(tip, this.parts.btn_tip, "above");
    tip.x = (root.width - tip.width) / 2;
  }
}
