import { PoolMgr } from "../../core/collections/PoolMgr";
import type { ItemDisplay } from "../../engine/map/ItemDisplay";
import { TileAstar } from "../../engine/map/TileAstar";
import { Actor } from "../Actor";
import type { MapView } from "../MapView";

interface Part {
  look: string;
  tileX: number;
  tileY: number;
  dir: number;
  speed: number;
}

/** The actors of the scripted plays, who stand and walk on the map among everybody else. */
export class Cast {
  private readonly finder = new TileAstar();

  constructor(
    private readonly map: MapView,
    private readonly figures: Set<ItemDisplay>,
  ) {}

  enter({ look, tileX, tileY, dir, speed }: Part): Actor {
    const actor = Actor.getNew();
    actor.owner = this.map;
    actor.init();
    actor.loadMid(look);
    actor.isShowShoawd = true;
    actor.setTileXY(tileX, tileY);
    Object.assign(actor, { dir, speed });
    this.figures.add(actor);
    return actor;
  }

  /** Sends an actor to a tile, or as near to it as there is a way. */
  walk(actor: Actor, tileX: number, tileY: number): void {
    const tiles = this.map.tempMapData?.tileHash;
    actor.stopMove();
    if (tiles) actor.tarMoveTo(this.finder.getPath(tiles, actor.tileX, actor.tileY, tileX, tileY));
  }

  leave(actor: Actor): void {
    this.figures.delete(actor);
    PoolMgr.recover(actor);
  }
}
