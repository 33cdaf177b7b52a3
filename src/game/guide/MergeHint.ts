import { App } from "../../core/App";
import type { Build } from "../../estate/Build";
import { DirLineDisplay } from "../../estate/DirLineDisplay";
import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { BuildUtils } from "../buildings/BuildUtils";

/** The middle of a building on the stage, even if it is out of sight. */
const middleOf = ({ x, y, tilesGroup }: Build, map: Display): Point => {
  const tiles = tilesGroup.getBounds();
  return map.toStage(x + tiles.x + tiles.width / 2, y + tiles.y + tiles.height / 2);
};

/** Shows that one building is to be dropped on another one like it. */
export class MergeHint {
  private goes: Build | null = null;
  private stays: Build | null = null;

  /** While this is on, touches lift buildings, and don't complete the step. */
  get isOn(): boolean {
    return !!this.goes;
  }

  /** From the building that is dragged to the other one, on the stage; null while there is no such pair. */
  get way(): [from: Point, to: Point] | null {
    const { goes, stays } = this;
    const map = App.LayerMgr.mainScene;
    return goes && stays && map ? [middleOf(goes, map), middleOf(stays, map)] : null;
  }

  /** The guide points at `goes`, which is to be dragged: a finger has to reach it, however far the other one is. */
  begin(goes: Build): void {
    const scene = App.LayerMgr.mainScene;
    const stays = BuildUtils.getSameLvBuildExcludeCurrBuild(goes);
    this.goes = goes;
    this.stays = stays;
    if (!stays || !scene) return;
    scene.wanted = goes;
    DirLineDisplay.lineToTarget(goes, stays, scene);
    const isFirst = !scene.touch.guideMode;
    scene.touch.guideMode = true;
    if (isFirst && !App.ViewMgr.isShow("BuildToolView")) App.ViewMgr.bringPanel("BuildToolView");
  }

  end(): void {
    if (!this.isOn) return;
    this.goes = this.stays = null;
    DirLineDisplay.dispose();
    const scene = App.LayerMgr.mainScene;
    if (scene) scene.touch.guideMode = false;
  }
}
