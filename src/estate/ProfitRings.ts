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

/** So far a ring hangs down over a roof. */
const OVERLAP = 84;
/** A kind takes longer or shorter by up to so many seconds, lest all ask at once. */
const SPREAD = 2;
const [SHINE, SHINE_SCALE] = ["ldjk002", 0.4];

/** What all shops of a kind gather together: the server knows one profit a kind. */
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
 * Over each shop in sight a ring that closes; then the profit of its kind is collected by itself. While the player is
 * elsewhere the server keeps what comes in.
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
    // Goods that are being made have their own bubble there.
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
      // Seen from afar it is as small as its shop, and leaves the names free.
      ring.setXY(shop.x - ring.width / 2, shop.y + shop.model.offY + OVERLAP - ring.height);
    }
  }

  private hang(shop: Build): BuildTopView {
    const ring = this.spare.pop() ?? BuildTopView.make();
    // A tap is meant for the shop.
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
