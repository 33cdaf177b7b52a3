// The town by its tiles, to try the map model by hand. The pointer's tile is named below; two taps show the way
// between them. With Shift a tap puts a house down, or shows red where it can't stand; F flips the next one.
import { origin, ground as plan } from "../../content/map/ground";
import { autoDepther } from "../../src/engine/map/depthOrder";
import { ItemDisplay } from "../../src/engine/map/ItemDisplay";
import { ItemModeData } from "../../src/engine/map/ItemModeData";
import { MainSceneData } from "../../src/engine/map/MainSceneData";
import { MapConst } from "../../src/engine/map/MapConst";
import { MapLoad } from "../../src/engine/map/MapLoad";
import type { Tile } from "../../src/engine/map/Tile";
import { TileAstar } from "../../src/engine/map/TileAstar";
import { TileUtils } from "../../src/engine/map/TileUtils";
import { Display } from "../../src/platform/display/Display";
import type { Point } from "../../src/platform/display/geometry";
import type { Surface } from "../../src/platform/display/Surface";
import { resources } from "../../src/platform/resources/Resources";
import { stage } from "../../src/platform/stage/Stage";

export interface TownOptions {
  /** The tile in the middle of the screen, and the size of a pixel of the map. */
  at: Point;
  zoom: number;
  /** Two tiles to go between. */
  way?: [Point, Point];
  /** Houses to put down; a refused one shows red. */
  houses?: { model: string; at: Point; flip?: boolean }[];
}

class House extends ItemDisplay {
  override get isBuilding(): boolean {
    return true;
  }
}

const estate = MainSceneData.instance;
const finder = new TileAstar();
const map = new Display();
const [ground, marks, buildings] = [new Display(), new Display(), new Display()];
const note = document.createElement("div");
note.style.cssText =
  "position:fixed;left:8px;bottom:8px;padding:4px 8px;background:#fff;font:16px sans-serif";

const looks: readonly [colour: number, matches: (tile: Tile) => boolean][] = [
  [0xe0c890, (tile) => tile.isSafe],
  [0x5d9fbf, ({ tileX, tileY }) => plan[tileX - origin.x]?.[tileY - origin.y] === "~"],
  [0xc9a26b, (tile) => tile.blockOwner !== ""],
  [0xa9c769, (tile) => tile.isOpen],
  [0x5f8f4a, () => true],
];

async function open({ at, zoom, way, houses = [] }: TownOptions): Promise<void> {
  await stage.open(document.body);
  document.body.append(note);
  stage.root.surface.rect(0, 0, stage.width, stage.height).fill(0x39593a);
  stage.root.addChild(map);
  for (const layer of [ground, buildings, marks]) map.addChild(layer);
  map.scaleX = map.scaleY = zoom;
  const middle = TileUtils.tileToPixel(at.x, at.y);
  map.setXY(stage.width / 2 - middle.x * zoom, stage.height / 2 - middle.y * zoom);

  estate.setModeData(await MapLoad.loadEditData(MapConst.editBuildUrl));
  const town = await MapLoad.loadMapData(MapConst.sceneDataUrl, "MainScene");
  for (const item of town.items) estate.updateItemData(item);
  estate.initGridData(town.tileHash);
  const things = town.items.filter(({ itemType }) => itemType !== ItemModeData.TYPE_BROAD);
  await Promise.all(things.map((thing) => put(thing)));
  await Promise.all(houses.map((house) => build(house.model, house.at, house.flip)));
  draw();
  if (way) go(...way);
  listen();
}

async function put(model: ItemModeData): Promise<House> {
  const house = new House();
  house._initBuildIcon_();
  house.setItemModeData(model);
  estate.place(house);
  await picture(house);
  return house;
}

async function picture(house: House): Promise<void> {
  const url = `resource/assets/map/${house.model.modeId}.png`;
  await resources.load(url, "image");
  house.setIcon2(url);
}

async function build(modeId: string, at: Point, flip = false): Promise<void> {
  const model = estate.getModeData(modeId);
  if (!model) return;
  const corner = TileUtils.tileToPixel(at.x, at.y);
  Object.assign(model, { px: corner.x, py: corner.y });
  const house = new House();
  house._initBuildIcon_();
  house.setItemModeData(model);
  if (flip) house.flip();
  const fits = estate.isEnabledPushDown(at.x, at.y, house);
  outline(house, fits ? 0x2fa83a : 0xd62a1e);
  if (!fits) return;
  estate.place(house);
  await picture(house);
}

function outline({ topPoint, rightPoint, bottonPoint, leftPoint }: House, colour: number): void {
  const corners = [topPoint, rightPoint, bottonPoint, leftPoint].flatMap(({ x, y }) => [x, y]);
  marks.surface
    .polygon(...corners)
    .fill(colour, 0.35)
    .polygon(...corners)
    .line(4, colour);
}

function draw(): void {
  const surface = ground.surface.clear();
  let left = estate.mapData?.tiles ?? [];
  for (const [colour, matches] of looks) {
    for (const tile of left) if (matches(tile)) tile.draw(surface);
    left = left.filter((tile) => !matches(tile));
    surface.fill(colour);
  }
  for (const house of autoDepther(estate.itemDisplayQueue)) buildings.addChild(house);
}

function go(from: Point, to: Point): void {
  if (!estate.mapData) return;
  const start = performance.now();
  const way = finder.getPath(estate.mapData, from.x, from.y, to.x, to.y);
  const ms = performance.now() - start;
  const surface: Surface = marks.surface;
  way.forEach(({ x, y }, i) => {
    if (i) surface.lineTo(x, y);
    else surface.moveTo(x, y);
  });
  surface.line(14, 0xc22f22);
  for (const end of [way[0], way.at(-1)]) if (end) surface.circle(end.x, end.y, 30).fill(0xc22f22);
  note.textContent = `${from.x}|${from.y} – ${to.x}|${to.y}: ${way.length} tiles in ${ms.toFixed(2)} ms`;
}

function listen(): void {
  let from: Point | undefined;
  let flip = false;
  const tileAt = ({ clientX, clientY }: PointerEvent): Point => {
    const scale = stage.width / innerWidth;
    const { x, y } = map.fromStage(clientX * scale, clientY * scale);
    return TileUtils.pixeToTile(x, y);
  };
  addEventListener("keydown", ({ key }) => {
    if (key === "f") flip = !flip;
  });
  addEventListener("pointermove", (event) => {
    const { x, y } = tileAt(event);
    const tile = estate.getGrid(x, y);
    note.textContent = tile
      ? `${tile} ${tile.isSafe ? "road" : tile.blockOwner || tile.walkType}`
      : `${x}|${y}`;
  });
  addEventListener("pointerup", async (event) => {
    const tile = tileAt(event);
    marks.surface.clear();
    if (event.shiftKey) {
      await build("B_205001", tile, flip);
      draw();
    } else if (from) {
      go(from, tile);
      from = undefined;
    } else {
      from = tile;
    }
  });
}

Object.assign(globalThis, { open });
