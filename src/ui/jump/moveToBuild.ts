import { App } from "../../core/App";
import { Log } from "../../core/Log";
import type { EstateScene } from "../../core/view/LayerMgr";
import type { CBuildingBasic } from "../../data/tables";
import type { Display } from "../../platform/display/Display";
import { after } from "../../platform/time/Timers";

/** Until the estate shows, and until it is set up for the first time. */
const SHOWN_MS = 200;
const SET_UP_MS = 550;

/** Kind of buildings. */
const FARMLAND = 11;

interface BuildingDisplay extends Display {
  readonly data: { readonly cbuildBasic: Readonly<CBuildingBasic> } | null;
}

/** What a jump asks of the estate. */
interface Estate extends EstateScene {
  readonly bankBuild: BuildingDisplay | null;
  findBuildById(buildId: number): BuildingDisplay | null;
  sceneMoveTo(x: number, y: number, animate: boolean): void;
  doDownBuild(building: BuildingDisplay): void;
  doOpenBuildInfo(record: object): void;
}

export function moveToBuild(buildId: number): void {
  const isSetUp = !!App.LayerMgr.mainScene?.isInitMainScene;
  after(isSetUp ? SHOWN_MS : SET_UP_MS, () => show(buildId));
}

function show(buildId: number): void {
  const estate = App.LayerMgr.mainScene as Estate | null;
  const building = estate?.findBuildById(Number(buildId));
  if (!estate || !building) {
    Log.log(`未找到id:${buildId} 建筑`);
    return;
  }
  const { x, y, data } = building;
  if (!data) return;
  estate.sceneMoveTo(x, y, true);
  // The bank and the fields are worked on the map itself.
  if (building === estate.bankBuild || data.cbuildBasic.type === FARMLAND) return;
  estate.doDownBuild(building);
  estate.doOpenBuildInfo(data);
}
