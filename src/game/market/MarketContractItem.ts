import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { CMerchants } from "../../data/tables";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { BagUtils } from "../../ui/items/BagUtils";
import { createDto } from "../../ui/items/records";
import { contractOf } from "./contractOf";

/** A project that the player may found. */
export class MarketContractItem extends BaseItemView.of("Market/MarketContractItem") {
  private project: Readonly<CMerchants> | null = null;

  override initSkin(): void {
    this.parts.item.isShowTips = false;
    this.parts.btn_info.on("tap", this.introduce, this);
  }

  setData(project: Readonly<CMerchants>): void {
    this.project = project;
    const [itemId] = contractOf(project);
    this.parts.loader_type.url = PathConfig.getServantType(project.type);
    this.parts.txt_name.text = project.project_name;
    this.parts.item.setData(createDto(itemId, 0, BagUtils.getCountById(itemId)));
  }

  /** Tells what the project is about, without choosing its row. */
  private introduce(event: TouchEvent): void {
    event.stop();
    if (this.project) App.ViewMgr.openPanel("MarketIntroduceView", [this.project]);
  }
}
