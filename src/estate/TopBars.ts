import { App } from "../core/App";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import type { BuildData } from "../game/buildings/BuildData";
import { getProductTime } from "../game/buildings/businesses";
import { isBuiltBusiness } from "../game/buildings/catalogue";
import { checkIsInProduct } from "../game/buildings/ownBuildings";
import { EsystemType } from "../ui/open/EsystemType";
import { Build } from "./Build";
import { BuildTopView } from "./BuildTopView";
import { standOver } from "./floatOver";
import type { MainScene } from "./MainScene";

/** So far a bar hangs down over a roof. */
const OVERLAP = 84;

type Shows = "showWorks" | "showProfit";

/**
 * The bars over the player's buildings: over each house under construction, and, until profits gather by themselves,
 * over one shop of each kind whose profit is due.
 */
export class TopBars {
  private readonly bars = new Map<Build, { readonly bar: BuildTopView; readonly shows: Shows }>();

  constructor(private readonly scene: MainScene) {
    // The first comes every second.
    NotificationMgr.listen(
      { UPDATE_BUILD_PROFIT: this.refresh, ADD_BUILD: this.refresh, BUILD_CD_REDUCE: this.onHurried },
      this,
    );
  }

  refresh(): void {
    if (!this.scene.isSeen) return;
    const wanted = this.wanted();
    for (const [building, { bar, shows }] of this.bars) {
      if (wanted.get(building) === shows) wanted.delete(building);
      else {
        bar.dispose();
        this.bars.delete(building);
      }
    }
    for (const [building, shows] of wanted) {
      const bar = BuildTopView.make();
      this.scene.uiLayer.addChildAt(bar, 0);
      if (building.data) bar[shows](building.data);
      this.bars.set(building, { bar, shows });
    }
    this.onFrame();
  }

  private wanted(): Map<Build, Shows> {
    const wanted = new Map<Build, Shows>();
    const { scene } = this;
    const shops = new Map<number, Build>();
    const isTaken = !scene.isEditMode && !App.SysOpenMgr.checkIsOpen(EsystemType.AUTO_PROFIT).val;
    for (const building of scene.estate.itemDisplayQueue) {
      if (!(building instanceof Build) || !building.isOwn || !building.data) continue;
      if (building.building) wanted.set(building, "showWorks");
      else if (isTaken && isDue(building.data)) shops.set(building.data.buildId, building);
    }
    for (const shop of shops.values()) wanted.set(shop, "showProfit");
    return wanted;
  }

  private onHurried(objId: number): void {
    for (const [{ data }, { bar }] of this.bars) if (data?.objId === objId) bar.showWorks(data);
    this.refresh();
  }

  /** They go along with a building that is carried. */
  onFrame(): void {
    for (const [building, { bar }] of this.bars) {
      bar.visible = building.onStage;
      if (building.onStage) standOver(bar, building, -OVERLAP);
    }
  }
}

/** Goods that are being made have their own bubble there. */
function isDue({ buildId, objId, cbuildBasic, buildBaseData }: BuildData): boolean {
  const hasProfit = isBuiltBusiness(cbuildBasic) && !!buildBaseData?.moneySpeed;
  return hasProfit && (getProductTime(buildId) ?? -1) >= 0 && !checkIsInProduct(objId);
}
