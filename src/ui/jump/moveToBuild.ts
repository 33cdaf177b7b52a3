import { App } from "../../core/App";
import { after, type Delay } from "../../platform/time/Timers";

/** How long to wait until the estate shows, and until it is set up for the first time. */
const SHOWN_MS = 200;
const SET_UP_MS = 550;
/** How often to look for the estate, which comes late on a slow connection. */
const LOOKS = 50;

/** `CBuildingBasic.type` of the fields. */
const FARMLAND = 11;

let next: Delay | undefined;

/** A kind of building, or a function that finds it once the estate stands. */
export type Wanted = number | (() => number);

export function moveToBuild(wanted: Wanted): void {
  const isSetUp = !!App.LayerMgr.mainScene?.isInitMainScene;
  next?.cancel();
  next = after(isSetUp ? SHOWN_MS : SET_UP_MS, () => show(wanted, LOOKS));
}

function show(wanted: Wanted, looks: number): void {
  const estate = App.LayerMgr.mainScene;
  if (estate && !(estate.visible && estate.isBuilt)) {
    if (looks) next = after(SHOWN_MS, () => show(wanted, looks - 1));
    return;
  }
  const buildId = typeof wanted === "function" ? wanted() : wanted;
  const building = estate?.findBuildById(Number(buildId));
  if (!estate || !building) {
    // The building is still to be built.
    App.ViewMgr.openPanel("BuildToolView", [buildId]);
    return;
  }
  const { data } = building;
  if (!data) return;
  estate.goTo(building);
  // The bank and the fields are worked on the map itself.
  if (building === estate.bankBuild || data.cbuildBasic?.type === FARMLAND) return;
  estate.doDownBuild(building);
  estate.doOpenBuildInfo(data);
}
