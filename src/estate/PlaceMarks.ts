import { BuildConts } from "../game/buildings/BuildConts";
import { EBuildType } from "../game/buildings/EBuildType";
import { Bitmap } from "../platform/display/Bitmap";
import { helpedTiles } from "./auras";
import type { Build } from "./Build";
import { BuildArrow } from "./BuildArrow";
import type { MapView } from "./MapView";
import { showPicture } from "./mapPicture";

/** The size of the grid on the map. Its picture is half as large. */
const GRID_WIDTH = 1120;
const GRID_HEIGHT = 840;

const grounds = {
  free: BuildConts.canDown_txture,
  taken: BuildConts.canNotdown_txture,
  /** The building is over its twin, with which it would merge. */
  twin: BuildConts.XUANZE_TXTURE,
} as const;

/** The marks around a building that looks for its place: the grid, the tiles on which others help it, the arrows. */
export class PlaceMarks {
  private arrows: BuildArrow | null = null;
  private grid: Bitmap | null = null;

  constructor(private readonly map: MapView) {}

  show(building: Build): void {
    const { backGroundLayer, estate } = this.map;
    this.clearTiles();
    building.isDropState(true);
    this.grid ??= newGrid();
    backGroundLayer.addChild(this.grid);
    const isHelped = building.data?.cbuildBasic?.type !== EBuildType.DECORATE;
    for (const tile of isHelped ? helpedTiles(estate, building) : []) {
      if (!tile.isOpen || tile.isFogged) continue;
      const mark = backGroundLayer.addChild(new Bitmap());
      const { x, y } = tile.getBounds();
      mark.setXY(x, y);
      showPicture(mark, BuildConts.BUFF_IN);
    }
    this.arrows ??= new BuildArrow();
    this.arrows.setArrowPos(building);
    building.addChildAt(this.arrows, 1);
  }

  /** Moves the grid to where the building is now, and colours the ground under it. */
  follow(building: Build, ground: keyof typeof grounds): void {
    this.grid?.setXY(building.x - GRID_WIDTH / 2, building.y - GRID_HEIGHT / 2);
    building.markGround(grounds[ground]);
  }

  clear(building: Build): void {
    building.isDropState(false);
    building.markGround();
    this.arrows?.removeFromParent();
    this.clearTiles();
  }

  private clearTiles(): void {
    this.grid?.removeFromParent();
    for (const mark of [...this.map.backGroundLayer.children]) mark.dispose();
  }
}

function newGrid(): Bitmap {
  const grid = new Bitmap();
  grid.width = GRID_WIDTH;
  grid.height = GRID_HEIGHT;
  showPicture(grid, "placeGrid");
  return grid;
}
