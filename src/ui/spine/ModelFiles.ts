import { ResMgr } from "../../core/load/ResMgr";
import { PathConfig } from "../../core/text/PathConfig";
import { resources } from "../../platform/resources/Resources";
import { Atlas } from "../../platform/skeleton/Atlas";
import type { SkeletonFile } from "../../platform/skeleton/format";

export interface Model {
  atlas: Atlas;
  skeleton: SkeletonFile;
}

/** The picture, atlas and skeleton of a model. They stay in memory from the first `load` to the last `release`. */
export class ModelFiles {
  private readonly png: string;
  private readonly atlas: string;
  private readonly json: string;

  constructor(private readonly id: string) {
    const url = PathConfig.spine + id;
    this.png = `${url}.png`;
    this.atlas = `${url}.atlas`;
    this.json = `${url}.json`;
  }

  /**
   * Loads the files one after another, since many figures may come at once. Returns nothing when the model isn't wanted
   * any more. Files that fail are asked for again as long as `canWait` is true.
   */
  async load(isWanted: () => boolean, canWait: () => boolean): Promise<Model | undefined> {
    for (const url of [this.png, this.atlas, this.json]) ResMgr.ins.RegRes(url);
    const picture = await resources.loadWhile(canWait, this.png, "image");
    if (!isWanted()) return;
    const atlas = await resources.loadWhile(canWait, this.atlas, "text");
    if (!isWanted()) return;
    const skeleton = (await resources.loadWhile(canWait, this.json, "json")) as SkeletonFile;
    return { atlas: new Atlas(atlas, { [`${this.id}.png`]: picture }), skeleton };
  }

  release(): void {
    for (const url of [this.png, this.atlas, this.json]) ResMgr.ins.UnRes(url);
  }
}
