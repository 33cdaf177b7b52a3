import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { FigureStand } from "../../ui/figures/FigureStand";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { GIANT } from "./StoneGiant";
import { WorldBossUtil } from "./WorldBossUtil";

/** Height of the scene in which the giant has its usual size. */
const ROOM = 787;
const TO_CALL = 5;

/** Players who have helped to bring the boss down can make one of their own here, from what is left of it. */
export class WorldBossCallPanel extends BaseView.of("WorldBoss/WorldBossCall") {
  private stand: FigureStand;

  override initSkin(): void {
    this.stand = new FigureStand(this.parts.frame, ROOM);
    hangBadge(this.parts.btn_call, newsAt(EsystemType.Hunting, TO_CALL));
  }

  override addEvent(): void {
    this.onTaps({ btn_call: this.call });
    this.drawnOn("UPDATE_ITEM", "World_Boss_CallBack_Update");
  }

  override initData(): void {
    this.stand.show({ model: GIANT });
  }

  override onResize(): void {
    super.onResize();
    this.stand?.fit();
  }

  private get boss() {
    return WorldBossUtil.Model.worldBossData?.BossBaseConfig;
  }
  private get isAllowed(): boolean {
    return WorldBossUtil.Model.worldBossData?.can === 1;
  }

  draw(): void {
    const { txt_quality, txt_intelligence, txt_dec, item_cost } = this.parts;
    const { boss } = this;
    this.pages.c1.selectedPage = this.isAllowed ? "allowed" : "forbidden";
    if (!boss) return;
    txt_quality.text = EuiUtils.QualityName(boss.quality) ?? "";
    txt_intelligence.text = `${boss.intelligence}`;
    txt_dec.text = boss.dec;
    const recipe = BagUtils.getCompId(boss.creatItem);
    if (recipe) item_cost.setBagResInfo(recipe.chip, recipe.amount);
  }

  private call(): void {
    const { boss } = this;
    const { item_cost } = this.parts;
    if (!this.isAllowed || !boss) return;
    if (item_cost.isEnough) BagUtils.CSItemMix(boss.creatItem, 1);
    else item_cost.showTips("", false, true);
  }
}
