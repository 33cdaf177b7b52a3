import { App } from "../core/App";
import { PathConfig } from "../core/text/PathConfig";
import type { BuildData } from "../game/build/BuildData";
import { EBuildType } from "../game/build/EBuildType";
import { Display } from "../platform/display/Display";
import { Loader } from "../platform/kit/Loader";
import { TextField } from "../platform/text/TextField";
import type { Build } from "./Build";

/** How much a label tells: the name, and unless the server put the building there, its level; all; the name. */
export enum LabelMode {
  name = -2,
  plain = -1,
  level = 1,
}

const WIDTH = 180;
const ICON = 100;
const ABOVE_PICTURE = 10;

/** The name over a building, and the sign of the feature that it leads to. */
export class BuildNameTxt extends Display {
  private readonly txt_name = this.addChild(
    new TextField({
      fontSize: 24,
      color: "#fff6dc",
      outline: { color: "#282828", width: 2 },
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
    const level = kind.type === EBuildType.CASTLE ? App.roleData.lvl : data.getBuildLv();
    this.txt_name.text = isBare ? kind.build_nanme : `${kind.build_nanme}(Lv${level})`;
    this.txt_name.visible = true;
    if (kind.sys_id) this.showSign(kind.sys_id);
    this.follow();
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

  /** What the server put there keeps its name. */
  hideBuildName(): void {
    if (!this.owner.isServerBuild) this.txt_name.visible = false;
  }

  follow(): void {
    const { x, y, model } = this.owner;
    const top = y + model.offY + ABOVE_PICTURE;
    if (x !== this.x) this.x = x;
    if (top !== this.y) this.y = top;
  }
}
