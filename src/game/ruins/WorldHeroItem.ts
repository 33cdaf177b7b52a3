import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { WorldServantData } from "./WorldServantData";

/** A hero in the row of the battle. A tap on one who can still attack opens the choice of another one. */
export class WorldHeroItem extends BaseItemView.of("WorldBoss/BattleHeadItem") {
  itemData: WorldServantData | null = null;

  override initSkin(): void {
    this.on("tap", this.onTap, this);
  }

  setHero(hero: WorldServantData | null): void {
    this.itemData = hero;
    this.visible = !!hero;
    this.dataChanged();
  }

  dataChanged(): void {
    const { itemData } = this;
    if (!itemData) return;
    const { Config, HeroName, Quality, makeMoney, remainCount } = itemData;
    const { loader_frame, txt_power, txt_name } = this.parts;
    this.icon = PathConfig.getHeadIcon(Config?.head ?? "");
    loader_frame.url = `ui://WorldBoss/G_WR_yuankuang_${Quality}`;
    txt_name.text = HeroName;
    txt_power.text = `戰力 [color=#ffdf7a]${EuiUtils.overLength(makeMoney)}[/color]`;
    this.pages.c1.selectedPage = remainCount > 0 ? "ready" : "spent";
  }

  /** Shows the power and the light that mark the hero who fights. */
  isShowPower(show: boolean): void {
    this.parts.group_power.visible = this.parts.img_light.visible = show;
  }

  private onTap(): void {
    if (this.itemData && this.itemData.remainCount > 0) App.ViewMgr.openPanel("WorldBossAppoint");
  }
}
