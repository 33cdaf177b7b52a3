import { NotificationMgr } from "../core/notice/NotificationMgr";
import type { Tile } from "../engine/map/Tile";
import { TileAstar } from "../engine/map/TileAstar";
import type { TileGroup } from "../engine/map/TileGroup";
import { TileUtils } from "../engine/map/TileUtils";
import { BuildReq } from "../game/buildings/BuildReq";
import type { proto } from "../net/proto";
import type { Point } from "../platform/display/geometry";

/** The map that roads lie on. */
interface Ground {
  readonly tempMapData: { readonly tileHash: TileGroup } | null;
  fromStage(x: number, y: number): Point;
  setLaidRoads(points: readonly proto.Point[]): void;
}

/** People who stroll along the roads. */
interface Walkers {
  addRoads(tiles: readonly Tile[]): void;
  removeRoads(tiles: readonly Tile[]): void;
}

const pointOf = ({ tileX: gx, tileY: gy }: Tile): proto.Point => ({ gx, gy });

/**
 * The roads that the player lays. After `CREATE_ROAD`, one stroke of a finger lays a road, or takes away the one along
 * which it goes.
 */
export class RoadCtrl {
  isCreateRoad = false;
  private laid = new Set<Tile>();
  private start: Tile | null = null;
  /** The tiles of the road that was laid last, which the player can still take back. */
  private latest: readonly Tile[] = [];
  private stroke: readonly Tile[] = [];
  private readonly finder = new TileAstar(false);

  constructor(
    private readonly ground: Ground,
    private readonly walkers: Walkers,
  ) {
    NotificationMgr.listen(
      {
        CREATE_ROAD: this.createRoadBegin,
        UPDATE_ROAD_LIST: this.updateRoadList,
        NOT_SAVE_CREATE_ROAD: this.takeBack,
      },
      this,
    );
  }

  createRoadBegin(): void {
    this.isCreateRoad = true;
    this.resetDraw();
  }

  /** A finger is drawing a road. */
  get isDrawing(): boolean {
    return !!this.start;
  }

  updateRoadList(points: readonly proto.Point[]): void {
    const tiles = points.map(({ gx, gy }) => this.tiles?.takeTile(gx, gy));
    this.laid = new Set(tiles.filter((tile) => !!tile));
    this.show();
  }

  private get tiles(): TileGroup | undefined {
    return this.ground.tempMapData?.tileHash;
  }

  // --- a stroke: each step returns whether the touch was meant for it ---

  begin(stageX: number, stageY: number): boolean {
    if (!this.isCreateRoad) return false;
    this.start = this.tileAt(stageX, stageY);
    return true;
  }

  drawTempRoad(stageX: number, stageY: number): boolean {
    if (!this.start) return false;
    this.stroke = this.pathTo(stageX, stageY);
    this.show();
    return true;
  }

  drawEndRoad(stageX: number, stageY: number): boolean {
    if (!this.start) return false;
    const stroke = this.pathTo(stageX, stageY);
    this.resetDraw();
    if (!stroke.length) return true;
    this.isCreateRoad = false;
    const isNew = stroke.some((tile) => !this.laid.has(tile));
    if (isNew) this.lay(stroke);
    else this.erase(stroke);
    this.show();
    const end = isNew && stroke.at(-1);
    NotificationMgr.sendNotification("CREATE_ROAD_END", end ? { x: end.pixel_x, y: end.pixel_y } : null);
    return true;
  }

  /** Drops what was drawn so far. */
  resetDraw(): void {
    if (!this.start) return;
    this.start = null;
    this.stroke = [];
    this.show();
  }

  /** Takes away the road that was laid last. */
  private takeBack(): void {
    if (this.latest.length) this.erase(this.latest);
    this.show();
  }

  private lay(stroke: readonly Tile[]): void {
    this.latest = stroke.filter((tile) => !this.laid.has(tile));
    for (const tile of stroke) this.laid.add(tile);
    this.walkers.addRoads(stroke);
    BuildReq.reqCSUpdateMapPath(stroke.map(pointOf));
  }

  private erase(stroke: readonly Tile[]): void {
    this.latest = [];
    for (const tile of stroke) this.laid.delete(tile);
    this.walkers.removeRoads(stroke.filter(({ isDeafultRoad }) => !isDeafultRoad));
    BuildReq.reqCSRemoveMapPath(stroke.map(pointOf));
  }

  private show(): void {
    this.ground.setLaidRoads([...new Set([...this.laid, ...this.stroke])].map(pointOf));
  }

  private tileAt(stageX: number, stageY: number): Tile | null {
    const { x, y } = this.ground.fromStage(stageX, stageY);
    const { x: tileX, y: tileY } = TileUtils.pixeToTile(x, y);
    return this.tiles?.takeTile(tileX, tileY) ?? null;
  }

  private pathTo(stageX: number, stageY: number): Tile[] {
    const { start, tiles } = this;
    const end = this.tileAt(stageX, stageY);
    if (!start || !end || !tiles) return [];
    const path = this.finder
      .getPath(tiles, start.tileX, start.tileY, end.tileX, end.tileY)
      .map(({ x, y }) => {
        const { x: tileX, y: tileY } = TileUtils.pixeToTile(x, y);
        return tiles.takeTile(tileX, tileY);
      });
    return [...new Set(path.filter((tile) => tile !== null))];
  }
}
