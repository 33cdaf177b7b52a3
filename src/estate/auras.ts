import { ItemModeData } from "../engine/map/ItemModeData";
import type { MainSceneData } from "../engine/map/MainSceneData";
import type { Tile } from "../engine/map/Tile";
import { BuildConts } from "../game/buildings/BuildConts";
import { Build } from "./Build";

/** The tiles on which the buildings of an estate help others. */
export function helpedTiles(estate: MainSceneData, except: Build | null = null): Set<Tile> {
  const tiles = new Set<Tile>();
  for (const display of estate.itemDisplayQueue) {
    if (display === except || display.model.interType === ItemModeData.INTER_UNABLED) continue;
    for (const tile of estate.getRealBuffTiles(display)) tiles.add(tile);
  }
  return tiles;
}

/** Lets the player's own buildings sparkle that stand where a building helps, even if that is themselves. */
export function showAuras(estate: MainSceneData): void {
  const helped = helpedTiles(estate);
  for (const display of estate.itemDisplayQueue) {
    if (!(display instanceof Build)) continue;
    const isOwn = display.isOwn && display.data?.cbuildBasic?.built === BuildConts.CANBUILD;
    display.isShowBuffEff = isOwn && !display.isLifted && standsOn(estate, display, helped);
  }
}

function standsOn(estate: MainSceneData, display: Build, tiles: ReadonlySet<Tile>): boolean {
  const { x, y } = display.placedAt;
  return display.tilesGroup.tiles.some(({ tileX, tileY }) => {
    const tile = estate.getGrid(x + tileX, y + tileY);
    return !!tile && tiles.has(tile);
  });
}
