import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";

const SLIDE_MS = 300;

export const viewOf = (module: number) => PathConfig.getBigBGUrl(`shi_cha_module_${module}`);

/** A place that was visited. */
export class InspectPlaceItem extends BaseItemView.of("Inspection/InspectPlaceItem") {
  setData(module: number): void {
    const { icon, loader_title } = this.parts.comp_card.parts;
    icon.url = viewOf(module);
    loader_title.url = `ui://Inspection/SC_shilian_${module}`;
  }

  /** Lets the card slide in from the left. */
  slideIn(): void {
    const { comp_card } = this.parts;
    stopTweens(comp_card);
    comp_card.x = -this.width;
    tween<KitPart>(comp_card).to({ x: 0 }, SLIDE_MS, "quadOut");
  }

  override onDispose(): void {
    const { comp_card } = this.parts;
    stopTweens(comp_card);
    comp_card.x = 0;
  }
}
