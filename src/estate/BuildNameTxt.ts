import { App } from "../core/App";
import { PathConfig } from "../core/text/PathConfig";
import type { BuildData } from "../game/buildings/BuildData";
import { EBuildType } from "../game/buildings/EBuildType";
import { Display } from "../platform/display/Display";
import { Loader } from "../platform/kit/Loader";
import { TextField } from "../platform/text/TextField";
import type { Build } from "./Build";

/** How much a label tells: only the name; the level, too, unless the server has put the building there; always both. */
export enum LabelMode {
  name = -2,
  plain = -1,
  level = 1,
}

const WIDTH = 180;
const ICON = 100;
const LINE = 34;
const ABOVE_PICTURE = 10;
/** How far names stay from the top and the bottom of the screen, where the main view has its bars. */
const TOP_BAR = 130;
const BOTTOM_BAR = 214;
const FADE = 20;
/** The corner at the upper right in which visitors and profits have their places. */
const CORNER = { width: 126, height: 424 };

/** How much room a label has beside the column of features, or below it. */
function roomAtRail(left: number, top: number): number {
  const rail = App.mainView.parts.MainLeftInManor;
  if (!rail.isSeen) return Number.POSITIVE_INFINITY;
  const { listCom } = rail.parts;
  return Math.max(left - rail.width, top - App.getBarHeight() - rail.y - listCom.y - listCom.height);
}

/** How much room a label has beside the round buttons, below or above them. */
function roomAtActs(right: number, top: number, bottom: number): number {
  const { MainBuildIcon: acts } = App.mainView.parts;
  if (!acts.isSeen) return Number.POSITIVE_INFINITY;
  return Math.max(acts.x - right, top - acts.y - acts.height, acts.y - bottom);
}

/** The name over a building, and the sign of the feature that it leads to. */
export class BuildNameTxt extends Display {
  private readonly txt_name = this.addChild(
    new TextField({
      fontSize: 26,
      bold: true,
      color: "#fff6dc",
      outline: { color: "#3a1c12", width: 3 },
      align: "center",
    }),
  );
  private buildIcon: Loader | null = null;

  constructor(private readonly owner: Build) {
    super();
    this.touchSelf = this.touchChildren = false;
    this.txt_name.width = WIDTH;
    this.txt_name.x = -WIDTH / 2;
  }

  setBuildName(data: BuildData, mode: LabelMode): void {
    const { cbuildBasic: kind } = data;
    if (!kind) return;
    const isBare = mode === LabelMode.name || (mode === LabelMode.plain && this.owner.isServerBuild);
    const isOwnCastle = kind.type === EBuildType.CASTLE && this.owner.owner === App.LayerMgr.mainScene;
    const level = isOwnCastle ? App.roleData.lvl : data.getBuildLv();
    this.txt_name.text = isBare ? kind.build_nanme : `${kind.build_nanme}(Lv${level})`;
    this.txt_name.visible = true;
    if (kind.sys_id) this.showSign(kind.sys_id);
  }

  private showSign(systemId: number): void {
    if (!this.buildIcon) {
      this.buildIcon = this.addChildAt(new Loader(), 0);
      this.buildIcon.setSize(ICON, ICON);
      this.buildIcon.fit = "contain";
      this.buildIcon.setXY(-ICON / 2, -ICON + 8);
    }
    this.buildIcon.url = PathConfig.getFuncIcon(systemId);
  }

  /** Hides the name, unless the server has put the building there. */
  hideBuildName(): void {
    if (!this.owner.isServerBuild) this.txt_name.visible = false;
  }

  /** The label keeps its size at any zoom, and fades near the bars of the main view. */
  follow({ x: mapX, y: mapY, scaleX: zoom }: Display): void {
    const { x, y, model } = this.owner;
    const top = y + model.offY + ABOVE_PICTURE;
    if (x !== this.x) this.x = x;
    if (top !== this.y) this.y = top;
    if (this.scaleX * zoom !== 1) this.scaleX = this.scaleY = 1 / zoom;
    const { width, height } = App.stage;
    const onStage = top * zoom + mapY;
    const belowNotch = onStage - App.getBarHeight();
    const signTop = onStage - (this.buildIcon ? ICON : 0);
    const half = this.txt_name.textWidth / 2;
    const middle = x * zoom + mapX;
    const room = Math.min(
      belowNotch - TOP_BAR,
      height - BOTTOM_BAR - onStage,
      Math.max(width - CORNER.width - half - middle, belowNotch - CORNER.height),
      roomAtRail(middle - half, signTop),
      roomAtActs(middle + half, signTop, onStage + LINE),
    );
    this.alpha = Math.max(0, Math.min(room / FADE, 1));
  }
}
