import { CN } from "../../core/text/CN";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { BuildVo } from "./BuildVo";
import { checkBuildIsOpen } from "./businesses";
import { getGuildModel, getMaxLvBuild } from "./ownBuildings";

/** A kind of business: what the player has of it, or what it costs. */
export class BuildItem extends BaseItemView.of("Build/btn_build") {
  show(card: BuildVo): void {
    const { parts, pages } = this;
    const { id, build_nanme } = card.staticVo;
    pages.c_buildState.selectedPage = card.buildData ? "built" : "none";
    parts.buildLoad.url = card.getBuildImgUrl();
    parts.txt_buildName.text = build_nanme;
    parts.txt_buildLv.text = `Lv${getMaxLvBuild(id)}`;
    parts.txt_buildPerson.text = String(card.getEmployNum());
    parts.txt_costMoney.text = String(card.getCreateCost().count || CN.BUILD_FREE);
    parts.group_builded.visible = id === getGuildModel().needOpenBuildId;
    this.getTransition("t1")?.playWhile(parts.group_builded.visible && checkBuildIsOpen(id));
  }
}
