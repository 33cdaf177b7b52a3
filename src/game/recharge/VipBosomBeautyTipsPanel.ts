import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CBeauty } from "../../data/tables";
import { BosomUtils } from "../confidants/BosomUtils";
import { effectsAt, effectText } from "../confidants/rankTitles";

/** What a confidant's title brings, and what later titles would bring. */
export class VipBosomBeautyTipsPanel extends BaseView.of("Vip/VipBosomBeautyTips") {
  static override sample(): unknown[] {
    return [rowsOf(CBeauty)[0]?.id];
  }

  override extraParams: [bosomId: number];

  override addEvent(): void {
    this.onTaps({ btn_close: this.hide });
  }

  override initData(): void {
    const confidant = BosomUtils.getBosomInfo(this.extraParams[0]);
    const { sex = 0 } = confidant?.Config ?? {};
    const { now, later } = effectsAt(confidant?.Config ?? null, confidant?.beautyRank ?? 0);
    const line = (effect: (typeof later)[number]) =>
      effectText(BosomUtils.beautyName(sex, effect.rank), effect);
    this.parts.txt_now.text = now ? line(now) : "";
    this.parts.txt_later.text = later.map(line).join("\n");
  }
}
