import type { Panels } from "../../../build/types/classes";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import type { PanelName } from "../../core/registry/PanelResCfg";
import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { stage } from "../../platform/stage/Stage";

interface Registration {
  panel: PanelName;
  params: readonly unknown[];
}

interface Size {
  readonly width: number;
  readonly height: number;
}

const GAP = 10;

/** Where the explanation of a point stands: beside the point, and wholly on the stage if possible. */
export function besidePoint({ x, y }: Point, { width, height }: Size, within: Size): Point {
  const fitsRight = x + GAP + width <= within.width;
  const fitsBelow = y + GAP + height <= within.height;
  const above = y - GAP - height;
  return {
    x: fitsRight ? x + GAP : Math.max(0, x - GAP - width),
    y: fitsBelow ? y + GAP : above >= 0 ? above : within.height - height,
  };
}

/**
 * Opens whole panels as tooltips, one at a time:
 *
 *     ToolTipsMgr.ins.PanelTips(btn_quality, "TipsViewDesPanel", "品質", entries);
 *
 * The panel of an object is remembered, so that `showTips` can show it again at any point.
 */
export class ToolTipsMgr {
  static readonly ins = new ToolTipsMgr();
  private readonly toolTipDict = new WeakMap<Display, Registration>();
  private toolClz: PanelName | null = null;
  private readonly at = { x: 0, y: 0 };

  PanelTips(anchor: Display, panel: keyof Panels, ...params: unknown[]): void {
    // `PanelName` doesn't include the panels of this folder.
    this.toolTipDict.set(anchor, { panel: panel as PanelName, params });
    const { x, y, width, height } = anchor.rectToStage();
    this.showTips(anchor, x + width / 2, y + height);
  }

  showTips(anchor: Display, x: number, y: number): void {
    const tips = this.toolTipDict.get(anchor);
    if (!tips) return;
    this.removeTips();
    this.toolClz = tips.panel;
    Object.assign(this.at, { x, y });
    // The panel may still have to load, so it is placed once it shows.
    NotificationMgr.addNotification("CHECK_GUIDE_STATUS", this.onWindow, this);
    App.ViewMgr.openPanel(tips.panel, [...tips.params]);
  }

  removeTips(): void {
    const { toolClz } = this;
    this.toolClz = null;
    NotificationMgr.removeNotification("CHECK_GUIDE_STATUS", this.onWindow, this);
    if (toolClz) App.ViewMgr.closePanel(toolClz);
  }

  /** Some window has come or gone. */
  private onWindow(name: string): void {
    const view = name === this.toolClz && App.ViewMgr.getView(name);
    if (!view) return;
    const { x, y } = besidePoint(this.at, view, stage);
    view.setXY(x, y);
  }
}
