import { App } from "../core/App";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import type { BuildData } from "../game/buildings/BuildData";
import { getProductTime, makesProfit } from "../game/buildings/businesses";
import { checkIsInProduct } from "../game/buildings/ownBuildings";
import { EsystemType } from "../ui/open/EsystemType";
import { Build } from "./Build";
import { BuildTopView } from "./BuildTopView";
import { hangOver } from "./floatOver";
import type { MainScene } from "./MainScene";
import { ProfitRings } from "./ProfitRings";

/** How far a bar hangs down over a roof. */
const OVERLAP = 84;

type Shows = "showWorks" | "showProfit";

/**
 * The bars over the player's buildings: over each house under construction, and over one shop of each kind whose profit
 * is due. Once profits are collected by themselves, every shop has a ring.
 */
export class TopBars {
  private readonly bars = new Map<Build, { readonly bar: BuildTopView; readonly shows: Shows }>();

  private readonly rings: ProfitRings;
  private isStale = false;

  constructor(private readonly scene: MainScene) {
    this.rings = new ProfitRings(scene);
    // `UPDATE_BUILD_PROFIT` comes every second, and after a pause many times at once, so changes are only noted here.
    NotificationMgr.listen(
      { UPDATE_BUILD_PROFIT: this.onChange, ADD_BUILD: this.onChange, BUILD_CD_REDUCE: this.onHurried },
      this,
    );
  }

  private onChange(): void {
    this.isStale = true;
  }

  refresh(): void {
    this.isStale = false;
    const gathers = App.SysOpenMgr.checkIsOpen(EsystemType.AUTO_PROFIT).val;
    this.rings.refresh(gathers);
    const wanted = this.wanted(!gathers && !this.scene.isEditMode);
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
    this.place();
  }

  private wanted(isTaken: boolean): Map<Build, Shows> {
    const wanted = new Map<Build, Shows>();
    const { scene } = this;
    const shops = new Map<number, Build>();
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
    this.onChange();
  }

  onFrame(): void {
    if (this.isStale) this.refresh();
    else this.place();
    this.rings.onFrame();
  }

  /** The bars move along with a building that is carried. */
  private place(): void {
    for (const [building, { bar }] of this.bars) hangOver(bar, building, OVERLAP);
  }
}

/** Whether the profit of a shop is due. A shop that is making goods has its bubble there instead. */
const isDue = (data: BuildData): boolean =>
  makesProfit(data) && (getProductTime(data.buildId) ?? -1) >= 0 && !checkIsInProduct(data.objId);
