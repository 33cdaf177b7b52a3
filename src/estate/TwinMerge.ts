import { NotificationMgr } from "../core/notice/NotificationMgr";
import { TileUtils } from "../engine/map/TileUtils";
import { BuildConts } from "../game/buildings/BuildConts";
import { BuildReq } from "../game/buildings/BuildReq";
import type { Point } from "../platform/display/geometry";
import { after } from "../platform/time/Timers";
import { stopTweens, tween } from "../platform/time/Tween";
import type { Build } from "./Build";
import { findFreePlace } from "./freePlace";
import type { MainScene } from "./MainScene";

/** Pairs the nearer half, which stays, with the farther half. Of an odd number, the farthest is left over. */
export function pairUp<Place extends Point>(first: Place, others: readonly Place[]) {
  const distance = ({ x, y }: Place) => Math.hypot(x - first.x, y - first.y);
  const all = [first, ...others.toSorted((a, b) => distance(a) - distance(b))];
  const half = all.length >> 1;
  return {
    pairs: all.slice(0, half).map((stays, i): [stays: Place, goes: Place] => [stays, all[i + half] as Place]),
    leftOver: all.length % 2 ? all.at(-1) : undefined,
  };
}

/** Merges all buildings that are alike, two by two. The player sees them fly into the first. */
export class TwinMerge {
  private pairs: [stays: Build, goes: Build][] = [];
  private flying: readonly Build[] = [];

  constructor(private readonly map: MainScene) {
    NotificationMgr.listen({ MERGE_BUILD: this.onAnswer, UPDATE_BUILD: this.onBuildings }, this);
  }

  get isBusy(): boolean {
    return this.pairs.length > 0;
  }

  start(first: Build, others: readonly Build[]): void {
    if (this.isBusy) return;
    const { pairs, leftOver } = pairUp(first, others);
    this.pairs = pairs;
    this.flying = others;
    for (const building of others) {
      const onStep = () => building.updateGrassPos();
      tween<Build>(building, { onStep }).to({ x: first.x, y: first.y }, BuildConts.MERGE_TIME, "backInOut");
    }
    after(BuildConts.MERGE_TIME, () => {
      if (pairs === this.pairs) this.ask(first, leftOver);
    });
  }

  /** Asks the server to merge the pairs. The buildings that flew stay invisible until their pair is answered. */
  private ask(first: Build, leftOver: Build | undefined): void {
    for (const building of this.flying) {
      const { gx = 0, gy = 0 } = building.data?.entityInfo ?? {};
      const home = TileUtils.tileToPixel(gx, gy);
      stopTweens(building);
      building.setXY(home.x, home.y);
      building.updateGrassPos();
      building.alpha = building === leftOver ? 1 : 0;
    }
    for (const [, goes] of this.pairs) goes.freeTiles();
    if (leftOver) this.moveBeside(leftOver, first);
    const isAsked = this.pairs.every(([stays, goes]) => this.map.askToMerge(goes, stays));
    if (!isAsked) NotificationMgr.sendNotification("UPDATE_BUILD", true);
  }

  private moveBeside(building: Build, other: Build): void {
    const { estate } = this.map;
    building.freeTiles();
    const place = findFreePlace(estate, building, other.tileXY) ?? building.tileXY;
    if (building.data && BuildReq.reqCSMoveBuilding(building.data.objId, place.x, place.y)) {
      building.standOn(place.x, place.y);
    } else estate.place(building);
  }

  /** A refusal doesn't name its pair, so it counts for the first one that waits. */
  private onAnswer([, stayed]: readonly number[]): void {
    const about = this.pairs.findIndex(([stays]) => stays.data?.objId === stayed);
    for (const building of this.pairs.splice(Math.max(0, about), 1).flat()) building.alpha = 1;
  }

  /** The whole town has come anew and stands as the server has it, so nothing waits any more. */
  private onBuildings(isWhole?: true): void {
    if (!isWhole) return;
    for (const building of this.flying) {
      // The building may have begun to grow.
      stopTweens(building);
      building.scaleX = building.scaleY = building.alpha = 1;
    }
    this.pairs = [];
    this.flying = [];
  }
}
