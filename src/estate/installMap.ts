import { CBuildingBasic } from "../data/tables";
import { ItemModeData } from "../engine/map/ItemModeData";
import { STREET } from "../engine/map/MapConst";
import type { SceneData } from "../engine/map/SceneData";
import type { Tile } from "../engine/map/Tile";
import { BuildData } from "../game/buildings/BuildData";
import { EBuildType } from "../game/buildings/EBuildType";
import { Build } from "./Build";
import type { MapView } from "./MapView";

/** Lays out what the map file contains: ground, roads, and what stands there for good. Returns the roads' tiles. */
export function installMap(view: MapView, map: SceneData): Tile[] {
  const { estate } = view;
  const { items, tileHash } = map;
  for (const item of items) estate.updateItemData(item);
  estate.initGridData(tileHash);
  view.initMap(map);
  const roads = items.filter(({ itemType }) => itemType === ItemModeData.TYPE_BROAD);
  for (const road of roads) road.setTileBuildType(tileHash);
  const tilesOf = (them: readonly ItemModeData[]) =>
    them.map(({ tileX, tileY }) => estate.getGrid(tileX, tileY)).filter((tile) => tile !== null);
  const roadTiles = tilesOf(roads);
  for (const tile of roadTiles) tile.isDeafultRoad = true;
  view.roadLayer.setRoads(map, tilesOf(roads.filter(({ modeId }) => modeId !== STREET)));
  const things = items.filter(
    ({ ownerType, itemType }) =>
      ownerType !== ItemModeData.TYPE_SERVER && itemType !== ItemModeData.TYPE_BROAD,
  );
  const takesRoom = ({ layerType }: ItemModeData) => layerType !== ItemModeData.LAYER_TERRAIN;
  for (const thing of things.filter(takesRoom)) placeStatic(view, thing);
  view.adorn(things.filter((thing) => !takesRoom(thing)));
  return roadTiles;
}

function placeStatic(view: MapView, item: ItemModeData): void {
  if (item.itemType === ItemModeData.TYPE_OTHER) item.interType = ItemModeData.INTER_UNABLED;
  const data = new BuildData();
  data.buildId = Number(item.buildId);
  data.cbuildBasic = CBuildingBasic.take(data.buildId);
  data.build_model = item.modeId;
  data.itemMode = item;
  const display = new Build();
  display.itemId = item.staticID;
  display.isStaticBuild = true;
  display.isDoDepth = data.cbuildBasic?.type !== EBuildType.FARMLAND;
  display.setData(data);
  display.setXY(item.px, item.py);
  view.place(display);
  if (item.sideX > 1) display.showGrass();
}
