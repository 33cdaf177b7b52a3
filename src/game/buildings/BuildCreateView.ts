import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { CN } from "../../core/text/CN";
import { BaseView } from "../../core/view/BaseView";
import { BagConsts } from "../../ui/items/BagConsts";
import type { BuildVo } from "./BuildVo";
import { checkBuildIsOpen } from "./businesses";
import { getAllStaticBuilds } from "./cards";

/** What the first building of a kind costs and earns. The player then builds it on the map. */
export class BuildCreateView extends BaseView.of("Build/CreateBuildView") {
  override extraParams: [card: BuildVo, isPointedOut?: boolean];

  static override sample(): unknown[] {
    return [getAllStaticBuilds().find(({ buildData }) => !buildData)];
  }

  override addEvent(): void {
    this.onTaps({ btn_goto: this.toOpen, btn_create: this.build });
  }

  override initData(): void {
    const { parts, pages } = this;
    const [card, isPointedOut] = this.extraParams;
    const { id: kind, build_nanme, base, desc1, des } = card.staticVo;
    const { id = BagConsts.Sliver_Coin, count = 0 } = card.getCreateCost();
    this.setTitleStr(build_nanme);
    parts.txt_name.text = build_nanme;
    parts.loadBuild.url = card.getBuildImgUrl();
    parts.costCom.setBagResInfo(id, count, undefined, false);
    parts.txt_getMoney.text = base + CN.BUILD_SECOND;
    parts.txt_desc.text = desc1;
    parts.txt_condition.text = des || CN.BUILD_CHAPTER;
    pages.c_canbuild.selectedPage = checkBuildIsOpen(kind) ? "open" : "closed";
    if (isPointedOut) EffUtils.setGlowFilter(parts.btn_create);
  }

  override onDispose(): void {
    EffUtils.removeGlow();
  }

  /** Leads the player to what opens this kind. */
  private toOpen(): void {
    const { condition } = this.extraParams[0].staticVo;
    this.leave();
    App.TaskUtil.jump(condition);
  }

  private build(): void {
    const { costCom } = this.parts;
    if (!costCom.isEnough) {
      costCom.showTips();
      return;
    }
    const { id } = this.extraParams[0].staticVo;
    this.leave();
    App.ViewMgr.openPanel("BuildToolView", [id]);
  }

  private leave(): void {
    App.ViewMgr.closePanel("MainSceneBuildUI");
    this.hide();
  }
}
