import { App } from "../core/App";
import { Util } from "../core/util/Util";
import { settings } from "../data/settings";
import { BuildReq } from "../game/buildings/BuildReq";
import { makesProfit } from "../game/buildings/businesses";
import { checkIsInProduct, getGuildModel } from "../game/buildings/ownBuildings";
import { getOrMake } from "../platform/util/getOrMake";
import { Build } from "./Build";
import { BuildTopView } from "./BuildTopView";
import type { MainScene } from "./MainScene";
import { playOnce } from "./playOnce";

/** How far a ring hangs down over a roof. */
const OVERLAP = 84;
/** The time that a kind takes varies by up to this many seconds, lest all kinds ask the server at once. */
const SPREAD = 2;
const [SHINE, SHINE_SCALE] = ["ldjk002", 0.4];

/** The time in which all shops of a kind gather their profit together, since the server knows one profit a kind. */
interface Till {
  readonly begunMs: number;
  readonly ms: number;
}

const newTill = (): Till => ({
  begunMs: App.stage.now,
  ms: (settings.productIconSeconds + Util.getRandomInt(-SPREAD, SPREAD)) * 1000,
});

const shareOf = ({ begunMs, ms }: Till): number => Math.min(1, (App.stage.now - begunMs) / ms);

/**
 * Rings over the shops in sight. When a ring has closed, the profit of that kind is collected automatically. While the
 * player is elsewhere, the server keeps what comes in.
 */
export class ProfitRings {
  private readonly tills = new Map<number, Till>();
  private shops: readonly Build[] = [];
  private readonly rings = new Map<Build, BuildTopView>();
  private readonly spare: BuildTopView[] = [];

  constructor(private readonly scene: MainScene) {
    scene.on("removed", this.tills.clear, this.tills);
  }

  refresh(gathers: boolean): void {
    const { scene, tills } = this;
    const shops = gathers ? scene.estate.itemDisplayQueue.filter(gathersProfit) : [];
    for (const kind of new Set(shops.map(({ data }) => data?.buildId ?? 0))) {
      if (shareOf(getOrMake(tills, kind, newTill)) === 1) this.collect(kind);
    }
    // A shop that is making goods has its bubble there, so it gets no ring.
    this.shops = shops.filter(({ data }) => !scene.isEditMode && data && !checkIsInProduct(data.objId));
    for (const shop of this.rings.keys()) if (!this.shops.includes(shop)) this.takeDown(shop);
  }

  private collect(kind: number): void {
    this.tills.set(kind, newTill());
    if (!BuildReq.reqCSGetBuildingProfit(kind)) return;
    getGuildModel().reqTypes.set(kind, true);
    for (const [{ data }, { x, y, width, height }] of this.rings) {
      if (data?.buildId === kind) playOnce(this.scene, SHINE, x + width / 2, y + height / 2, SHINE_SCALE);
    }
  }

  onFrame(): void {
    for (const shop of this.shops) {
      const till = this.tills.get(shop.data?.buildId ?? 0);
      if (!till || !shop.onStage) {
        this.takeDown(shop);
        continue;
      }
      const ring = this.rings.get(shop) ?? this.hang(shop);
      ring.showGathering(shareOf(till));
      // The ring shrinks with its shop when the player zooms out, and so leaves the names free.
      ring.setXY(shop.x - ring.width / 2, shop.y + shop.model.offY + OVERLAP - ring.height);
    }
  }

  private hang(shop: Build): BuildTopView {
    const ring = this.spare.pop() ?? BuildTopView.make();
    // Taps on a ring are meant for the shop.
    ring.touchSelf = ring.touchChildren = false;
    this.rings.set(shop, ring);
    return this.scene.uiLayer.addChildAt(ring, 0);
  }

  private takeDown(shop: Build): void {
    const ring = this.rings.get(shop);
    if (!ring) return;
    ring.hide();
    this.rings.delete(shop);
    this.spare.push(ring);
  }
}

const gathersProfit = (one: object): one is Build =>
  one instanceof Build && one.isOwn && !one.building && !!one.data && makesProfit(one.data);
