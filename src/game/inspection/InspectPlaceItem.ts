import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { stopTweens, tween } from "../../platform/time/Tween";

const SLIDE_MS = 300;

export const viewOf = (module: number) => PathConfig.getBigBGUrl(`shi_cha_module_${module}`);

/** A place that was visited. */
export class InspectPlaceItem extends BaseItemView.of("Inspection/InspectPlaceItem") {
  setData(module: number): void {
    this.icon = viewOf(module);
    this.parts.loader_title.url = `ui://Inspection/SC_shilian_${module}`;
  }

  /** From the left to its place. */
  slideIn(): void {
    stopTweens(this);
    this.x = -this.width;
    tween<InspectPlaceItem>(this).to({ x: 0 }, SLIDE_MS, "quadOut");
  }

  override onDispose(): void {
    stopTweens(this);
    this.x = 0;
  }
}
