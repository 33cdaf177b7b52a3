import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { FactoryVo } from "./FactoryVo";
import { PrisonUtils } from "./PrisonUtils";

/** A factory as it stands in its yard. */
export class PrisonFactoryItem extends BaseItemView.of("Prison/factoryItem") {
  setData({ cFactory, factoryType }: FactoryVo): void {
    this.icon = PathConfig.getBuildIconUrl(cFactory.model);
    this.pages.c1.selectedPage = PrisonUtils.checkIsOpen(factoryType) ? "open" : "locked";
  }

  /** Shakes the factory when somebody begins to work in it. */
  shake(): void {
    this.playTransition("t0");
  }
}
