import { App } from "../core/App";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import type { Tile } from "../engine/map/Tile";
import { TileAstar } from "../engine/map/TileAstar";
import { TileGroup } from "../engine/map/TileGroup";
import { after } from "../platform/time/Timers";
import { Actor } from "./Actor";
import type { MapView } from "./MapView";

/** Who strolls through the town, and how tall. */
const people: readonly [look: string, scale: number][] = [
  ["xnp002", 1],
  ["lady", 1],
  ["porter", 1],
  ["ms003", 0.8],
  ["scholar", 1],
  ["vendor", 1],
  ["maid", 1],
  ["elder", 1],
  ["constable", 1],
  ["matron", 1],
  ["servant", 1],
  ["singer", 1],
];
const SPEED = 60;
/** In tiles: nobody goes further at once. */
const REACH = 20;
/** Who is further off the screen has left, and comes back from another side. */
const NEAR = 300;
/** Of a person. */
const HEIGHT = 120;
const TRIES = 100;

/** People who stroll along the roads wherever the player looks. */
export class Strollers {
  private readonly finder = new TileAstar();
  private readonly roads = new TileGroup();

  constructor(
    private readonly map: MapView,
    private readonly figures: Set<ItemDisplay>,
  ) {}

  /** They begin to walk about. */
  start(roads: readonly Tile[]): void {
    for (const tile of roads) this.roads.put(tile);
    for (const [look, scale] of people) {
      const person = Actor.getNew();
      person.owner = this.map;
      person.init();
      person.scaleX = person.scaleY = scale;
      person.speed = SPEED;
      person.loadMid(look);
      person.isShowShoawd = true;
      person.onMoveEnd = () => after(person.dealyTime, () => this.walk(person));
      this.figures.add(person);
      this.walk(person);
    }
  }

  private walk(person: Actor): void {
    if (this.isNew(person) || !this.isWithin(person.x, person.y, NEAR)) this.appear(person);
    const { tileX, tileY } = person;
    const goal = this.roadWhere(
      (tile) => Math.abs(tile.tileX - tileX) + Math.abs(tile.tileY - tileY) <= REACH,
    );
    const path = goal ? this.finder.getPath(this.roads, tileX, tileY, goal.tileX, goal.tileY) : [];
    if (path.length) person.tarMoveTo(path);
    else after(person.dealyTime, () => this.walk(person));
  }

  private isNew({ x, y }: Actor): boolean {
    return !x && !y;
  }

  /** Nobody comes out of nowhere while the player looks, but for the first. */
  private appear(person: Actor): void {
    const isNew = this.isNew(person);
    const tile = this.roadWhere(
      ({ pixel_x: x, pixel_y: y }) => this.isWithin(x, y, NEAR) && (isNew || !this.isWithin(x, y, HEIGHT)),
    );
    if (tile) person.setTileXY(tile.tileX, tile.tileY);
  }

  /** Whether a point of the map is on the screen or so near to it. */
  private isWithin(x: number, y: number, beyond: number): boolean {
    const { x: left, y: top, scaleX: scale } = this.map;
    const { width, height } = App.stage;
    const [atX, atY] = [x * scale + left, y * scale + top];
    return atX > -beyond && atX < width + beyond && atY > -beyond && atY < height + beyond;
  }

  private roadWhere(isFit: (tile: Tile) => boolean): Tile | undefined {
    const { tiles } = this.roads;
    for (let i = 0; i < TRIES; i++) {
      const tile = tiles[Math.floor(Math.random() * tiles.length)];
      if (tile && isFit(tile)) return tile;
    }
    return undefined;
  }
}
