import { App } from "../core/App";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import type { Tile } from "../engine/map/Tile";
import { TileAstar } from "../engine/map/TileAstar";
import { TileGroup } from "../engine/map/TileGroup";
import type { Point } from "../platform/display/geometry";
import { after, timers } from "../platform/time/Timers";
import { Actor } from "./Actor";
import type { MapView } from "./MapView";

type Look = readonly [look: string, scale: number];
/** Who strolls through the town, and how tall. */
const cast: readonly Look[] = [
  ["lady", 1],
  ["porter", 1],
  ["scholar", 1],
  ["ms003", 0.8],
  ["vendor", 1],
  ["maid", 1],
  ["elder", 1],
  ["matron", 1],
  ["constable", 1],
  ["singer", 1],
  ["child", 1],
  ["servant", 1],
  ["xnp002", 1],
  ["soldier", 1],
  ["angler", 1],
  ["monk", 1],
];
const SPEED = 60;
/** How far a person walks at once at most, in tiles. */
const REACH = 20;
/** People who are further off the screen than this are brought back to it. */
const NEAR = 300;
/** The height of a person. */
const HEIGHT = 120;
const TRIES = 100;
const LOOK_MS = 250;
/** How often people notice that a building is carried over them. */
const LOOK_UP_MS = 400;

type View = Pick<MapView, "x" | "y" | "scaleX">;

/** People who stroll along the roads wherever the player looks. */
export class Strollers {
  private readonly finder = new TileAstar();
  private readonly roads = new TileGroup();
  private readonly people: Actor[] = [];
  /** What the player saw when `look` last ran. */
  private seen: View = { x: 0, y: 0, scaleX: 1 };
  /** How many of the cast walk about. Each of them comes only once, so nobody meets their double. */
  private called = 0;

  constructor(
    private readonly map: MapView,
    private readonly figures: Set<ItemDisplay>,
  ) {}

  /** Lets the first `count` of the cast walk about; the others may join later. Works only once. */
  start(count = cast.length): void {
    if (this.people.length) return;
    for (const look of cast.slice(0, count)) this.call(look);
    this.called = count;
    timers.start(LOOK_MS, -1, this.look, this);
    timers.start(LOOK_UP_MS, -1, this.lookUp, this);
    this.look();
  }

  private call([look, scale]: Look): Actor {
    const person = Actor.getNew();
    person.owner = this.map;
    person.init();
    person.scaleX = person.scaleY = scale;
    person.speed = SPEED;
    person.blockTile(this.map.estate);
    person.loadMid(look);
    person.isShowShoawd = true;
    person.onMoveEnd = () => this.rest(person);
    this.figures.add(person);
    this.people.push(person);
    return person;
  }

  /** Lets one more person walk about, from the road nearest to a point of the map. */
  join({ x, y }: Point, look = cast[this.called++]): void {
    const far = ({ pixel_x, pixel_y }: Tile) => Math.hypot(pixel_x - x, pixel_y - y);
    const [start] = this.roads.tiles.filter(({ isOpen }) => isOpen).sort((a, b) => far(a) - far(b));
    if (!start || !look) return;
    const person = this.call(look);
    person.setTileXY(start.tileX, start.tileY);
    this.walk(person);
  }

  addRoads(tiles: readonly Tile[]): void {
    for (const tile of tiles) this.roads.put(tile);
  }
  removeRoads(tiles: readonly Tile[]): void {
    for (const { tileX, tileY } of tiles) this.roads.remove(tileX, tileY);
  }

  /** Brings people who are far off the screen to where the player looks now. */
  private look(): void {
    const { map, people, seen } = this;
    if (!map.isSeen) return;
    const { x, y, scaleX } = map;
    const view = { x, y, scaleX };
    this.seen = view;
    const away = people.filter((person) => !isWithin(view, person.x, person.y, NEAR));
    if (!away.length) return;
    // Nobody may appear out of nowhere in a place that the player sees.
    const near = this.roads.tiles.filter(
      ({ pixel_x: x, pixel_y: y, isOpen }) =>
        isOpen &&
        isWithin(view, x, y, NEAR) &&
        !(isWithin(view, x, y, HEIGHT) && isWithin(seen, x, y, HEIGHT)),
    );
    // When the player has jumped to another part of the map, people are in sight there at once.
    const { width, height } = App.stage;
    const hasJumped = !isWithin(seen, (width / 2 - x) / scaleX, (height / 2 - y) / scaleX, 0);
    const inSight = near.filter((tile) => isWithin(view, tile.pixel_x, tile.pixel_y, 0));
    const places = hasJumped && inSight.length ? inSight : near;
    for (const person of away) {
      const tile = places[Math.floor(Math.random() * places.length)];
      if (!tile) return;
      person.stopMove();
      person.setTileXY(tile.tileX, tile.tileY);
      this.walk(person);
    }
  }

  /** People under a building that is carried walk on, out from under it. */
  private lookUp(): void {
    if (!this.map.isSeen) return;
    for (const person of this.people) {
      if (person.makesRoom || !this.map.isCarriedOver(person)) continue;
      person.stopMove();
      person.makesRoom = true;
      this.walk(person);
    }
  }

  private rest(person: Actor): void {
    after(person.dealyTime, () => {
      if (!person.isMoving) this.walk(person);
    });
  }

  private walk(person: Actor): void {
    const { tileX, tileY } = person;
    // People walk to places that the player sees, so that there is something to look at.
    const goal = this.roadWhere(
      (tile) =>
        Math.abs(tile.tileX - tileX) + Math.abs(tile.tileY - tileY) <= REACH &&
        isWithin(this.seen, tile.pixel_x, tile.pixel_y, 0),
    );
    const path = goal ? this.finder.getPath(this.roads, tileX, tileY, goal.tileX, goal.tileY) : [];
    if (path.length) person.tarMoveTo(path);
    else this.rest(person);
  }

  private roadWhere(isFit: (tile: Tile) => boolean): Tile | undefined {
    const { tiles } = this.roads;
    for (let i = 0; i < TRIES; i++) {
      const tile = tiles[Math.floor(Math.random() * tiles.length)];
      if (tile?.isOpen && isFit(tile)) return tile;
    }
    return undefined;
  }
}

/** Whether a point of the map is on the screen, or at most `beyond` pixels off it. */
function isWithin({ x: left, y: top, scaleX: scale }: View, x: number, y: number, beyond: number): boolean {
  const { width, height } = App.stage;
  const [atX, atY] = [x * scale + left, y * scale + top];
  return atX > -beyond && atX < width + beyond && atY > -beyond && atY < height + beyond;
}
