import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { countKinds, getBuildList } from "../../game/buildings/ownBuildings";
import { onceLifted } from "../../game/main/curtain";
import { timers } from "../../platform/time/Timers";
import { figureOf } from "../../ui/figures/looks";
import { getTopWindow } from "../../ui/guide/topWindow";
import type { MainScene } from "../MainScene";
import { FAR, type Lens } from "./Lens";

/** How many kinds of buildings every town has. */
const USUAL = 14;
const MOST = 9;
/** How many people come at least to see who has moved in. */
const CURIOUS = 5;
const APART_MS = 5000;
/** The street before the house, in pixels of the map. */
const STREET = { x: 3950, y: 2945 };

/** As the town grows, people come to stroll there, one for each further kind of building; first the town's owner. */
export class Newcomers {
  private count = 0;
  private least = 0;

  constructor(
    private readonly scene: MainScene,
    private readonly lens: Lens,
  ) {
    NotificationMgr.listen({ ADD_BUILD: this.expect }, this);
  }

  /** The player has just come to live here, so some curious people come in any case. */
  greet(): void {
    this.least = CURIOUS;
    this.expect();
  }

  /** The town has changed: people come if it draws more of them now. */
  expect(): void {
    if (this.count < this.wanted && !timers.isRunning(this.come, this)) {
      onceLifted(() => {
        timers.start(APART_MS, -1, this.come, this);
        this.come();
      });
    }
  }

  private get wanted(): number {
    const kinds = countKinds(getBuildList(App.roleData.id));
    return Math.min(MOST, Math.max(this.least, kinds - USUAL));
  }

  private come(): void {
    const { scene } = this;
    if (this.count >= this.wanted) {
      timers.stop(this.come, this);
      return;
    }
    if (!scene.isSeen || !scene.bankBuild) return;
    this.count++;
    if (this.count === 1) this.drawBack();
    scene.strollers.join(STREET, this.count === 1 ? [figureOf(), 1] : undefined);
  }

  /** Zooms out, so that the player sees what has become of the town, unless a window is open. */
  private drawBack(): void {
    const { scene, lens } = this;
    if (scene.scaleX <= FAR || getTopWindow(["BuildToolView", "BuildInfoView"])) return;
    lens.zoomTo(FAR, scene.wanted);
  }
}
