// Where the camera goes by itself.
import { App } from "../core/App";
import { AptConst } from "../engine/avatar/AptConst";
import type { ItemModeData } from "../engine/map/ItemModeData";
import { BuildUtils } from "../game/buildings/BuildUtils";
import type { Kind } from "../game/buildings/catalogue";
import type { Point } from "../platform/display/geometry";
import { after, type Delay } from "../platform/time/Timers";
import { getTopWindow } from "../ui/guide/topWindow";
import type { Build } from "./Build";
import type { MainScene } from "./MainScene";
import { enterFeature } from "./openBuilding";

/** How long the player looks at a building before its feature opens. */
const GO_TO_MS = 900;
/** Types of tasks that need two equal buildings, and of the one that needs room for workers. */
const MERGE_TASKS = [1003, 103, 111];
const RECRUIT_TASK = 1023;
const TOP_BARS = 142;

let next: Delay | null = null;

/** Shows a building, then what it leads to, unless the player has gone elsewhere meanwhile. */
export function showThen(scene: MainScene, building: Build, ms: number, open: () => void): void {
  const look = () => getTopWindow(["BuildToolView", "BuildInfoView"]);
  const top = look();
  scene.goTo(building);
  building.loadEffect("ui048", AptConst.layer_body_top, { offsetY: 100 });
  next?.cancel();
  next = after(ms, () => {
    const now = look();
    if (scene.onStage && (!now || now === top)) open();
  });
}

/** Shows the building of a feature, then opens the feature. */
export function showFeature(scene: MainScene, kind: Kind): void {
  const building = scene.findBuildById(kind.id);
  if (building) showThen(scene, building, GO_TO_MS, () => enterFeature(kind));
  else enterFeature(kind);
}

/** Moves the view to the castle: its roof right below the upper bars, with the bank across the water. */
export function showHome(scene: MainScene, { x, y }: Point, { offY }: ItemModeData): void {
  const { scaleX: scale } = scene;
  // The height on the screen at which the camera puts its target.
  const aim = App.stage.height * (1 - scale / 2);
  scene.sceneMoveTo(x, y + offY + (aim - TOP_BARS - App.getBarHeight()) / scale);
}

/** Moves the view to the building that the task asks for, else to the castle. */
export function showWhatMatters(scene: MainScene): void {
  const { TaskUtil } = App;
  if (BuildUtils.taskBuildId === BuildUtils.NOT_FOUND_YET && TaskUtil.isTypeTask(RECRUIT_TASK)) {
    BuildUtils.taskBuildId = BuildUtils.takeCanRecruitBuild();
  }
  const wantsPair = MERGE_TASKS.some((type) => TaskUtil.isTypeTask(type));
  const { chengbao } = scene;
  if (BuildUtils.taskBuildId > 0) {
    scene.moveToBuild(BuildUtils.taskBuildId, wantsPair);
    BuildUtils.taskBuildId = -1;
  } else if (chengbao) showHome(scene, chengbao, chengbao.model);
}
