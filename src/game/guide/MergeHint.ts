import { App } from "../../core/App";
import type { Build } from "../../estate/Build";
import { DirLineDisplay } from "../../estate/DirLineDisplay";
import type { Point } from "../../platform/display/geometry";
import { BuildUtils } from "../buildings/BuildUtils";

const middleOf = (building: Build): Point => {
  const { x, y, width, height } = building.tilesGroup.getBounds();
  return building.toStage(x + width / 2, y + height / 2);
};

/** Shows that one building is to be dropped on another one like it. */
export class MergeHint {
  private goes: Build | null = null;
  private stays: Build | null = null;

  /** Touches are for lifting buildings now, not for going on. */
  get isOn(): boolean {
    return !!this.stays;
  }

  /** On the stage, from the one to the other; none while there is no such pair. */
  get way(): [from: Point, to: Point] | null {
    const { goes, stays } = this;
    return goes && stays ? [middleOf(goes), middleOf(stays)] : null;
  }

  begin(stays: Build): void {
    const scene = App.LayerMgr.mainScene;
    const goes = BuildUtils.getSameLvBuildExcludeCurrBuild(stays);
    this.stays = stays;
    this.goes = goes;
    if (!goes || !scene) return;
    // It has to be free for the finger: with the other one in the middle, buttons of a low screen would cover it.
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
