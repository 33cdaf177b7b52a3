import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { stopTweens, tween } from "../../platform/time/Tween";
import { DigMineConst, MineSoilType } from "./DigMineConst";
import { beside, isHollow, isVisible, isWholeOre, type Shaft, type Tile, tileAt } from "./shaft";

const { soil, silver, rock, lava } = MineSoilType;
const { grid_width, grid_height } = DigMineConst;

/** Names of the pictures; those of soil and silver have a number for the sides on which something else begins. */
const blocks: Readonly<Record<number, string>> = {
  [soil]: "soil",
  [silver]: "silver",
  [rock]: "rock",
  [lava]: "lava",
};
const bordered: readonly number[] = [soil, silver];
/** The `hit` of ore that breaks with the next blow. */
const CRACKED = 1;
/** One in `SELDOM` blocks of soil holds something old, of `OLD_THINGS` kinds. */
const [SELDOM, OLD_THINGS] = [4, 3];

const [SET, FREE] = [0.8, 1];
const FADE_MS = 260;

/** The effects of a blow by what was struck: dust, and pieces that fly apart. */
const breaking: Readonly<Record<number, readonly string[]>> = {
  [soil]: ["KJ005", "KJ009"],
  [silver]: ["KJ005", "KJ008"],
  [lava]: ["KJ005", "KJ012"],
};
const IN_THE_DARK = ["KJ005", "KJ007"];
const CRACKING = ["KJ008"];

const picture = (name: string | number) => `ui://DigMine/${name}`;

/** One cell of the shaft. It shows its tile as it was when it was drawn last. */
export class DigMineGrid extends BaseItemView.of("DigMine/btn_grid") {
  tile: Tile;
  /** The type of the tile when it was drawn last. */
  kind: number;
  private wasSeen = false;
  private wasWhole = false;
  /** The item that the cell shows; 0 for none. */
  itemId = 0;
  private readonly effect = new Effect();

  get row(): number {
    return this.tile.posY;
  }
  get col(): number {
    return this.tile.posX;
  }
  /** True if the item lies free, so that the player can take it and it can fall. */
  get isOpen(): boolean {
    return this.itemId > 0 && this.wasSeen && isHollow(this.tile);
  }

  /** Makes the cell stand for another tile from now on. */
  take(tile: Tile, startRow: number): void {
    this.tile = tile;
    this.wasSeen = false;
    this.parts.comp_mask.visible = false;
    this.setXY(tile.posX * grid_width, Math.max(0, tile.posY - startRow) * grid_height);
  }

  draw(shaft: Shaft): void {
    const { tile } = this;
    const isSeen = isVisible(tile);
    this.kind = tile.type;
    this.wasWhole = isWholeOre(tile);
    this.pages.c1.selectedPage = isSeen ? "seen" : "hidden";
    this.drawBlock(shaft);
    this.drawReward();
    this.drawFog(shaft, isSeen);
    this.wasSeen = isSeen;
  }

  private drawBlock(shaft: Shaft): void {
    const { posX, posY, type, hit, reward } = this.tile;
    const { loader_mid, loader_old, icon_lk } = this.parts;
    const isSolid = ([rows, columns]: readonly [number, number]) => {
      const next = tileAt(shaft, posY + rows, posX + columns);
      return !!next && isVisible(next) && !isHollow(next);
    };
    if (isHollow(this.tile)) {
      const [above, left] = [isSolid([-1, 0]), isSolid([0, -1])];
      const from = above || left ? Number(above) + 2 * Number(left) : 4 * Number(isSolid([-1, -1]));
      loader_mid.url = from ? picture(`shade${from}`) : "";
    } else {
      const sides = bordered.includes(type) ? this.sides(shaft) : "";
      loader_mid.url = picture(`${blocks[type]}${sides}`);
    }
    const seed = posY * 7 + posX * 3;
    const hasOld = type === soil && !reward.length && (seed ^ (posY >> 1)) % SELDOM === 0;
    loader_old.url = hasOld ? picture(`old${seed % OLD_THINGS}`) : "";
    icon_lk.visible = type === silver && hit === CRACKED && !reward.length;
  }

  /** A number for the sides with a border: where another kind begins and, for soil, also where the fog does. */
  private sides(shaft: Shaft): number {
    const { posX, posY, type } = this.tile;
    return beside.reduce((sides, [rows, columns], i) => {
      const next = tileAt(shaft, posY + rows, posX + columns);
      const goesOn = next?.type === type && (type !== soil || isVisible(next) === isVisible(this.tile));
      return goesOn ? sides : sides + 2 ** i;
    }, 0);
  }

  drawReward(): void {
    const { loader_hole, loader_item } = this.parts;
    const [reward] = this.tile.reward;
    this.itemId = reward?.baseId ?? 0;
    const isFree = isHollow(this.tile);
    loader_hole.url = reward ? picture(isFree ? "halo" : "bed") : "";
    loader_item.url = EuiUtils.getItemUrl(this.itemId);
    loader_item.scaleX = loader_item.scaleY = isFree ? FREE : SET;
  }

  private drawFog(shaft: Shaft, isSeen: boolean): void {
    const { comp_mask } = this.parts;
    if (isSeen) {
      if (this.wasSeen || !comp_mask.visible) return;
      tween(comp_mask).to({ alpha: 0 }, FADE_MS, "quadOut").call(this.hideFog, this);
      return;
    }
    stopTweens(comp_mask);
    comp_mask.visible = true;
    comp_mask.alpha = 1;
    const { posX, posY } = this.tile;
    const { loader_fog, loader_up, loader_down, loader_left, loader_right } = comp_mask.parts;
    loader_fog.url = picture(`fog${(posX & 1) + 2 * (posY & 1)}`);
    for (const [i, rim] of [loader_up, loader_down, loader_left, loader_right].entries()) {
      const [rows, columns] = beside[i] as (typeof beside)[number];
      rim.visible = isVisible(tileAt(shaft, posY + rows, posX + columns));
    }
  }
  private hideFog(): void {
    this.parts.comp_mask.visible = false;
  }

  /** Lets what the cell still shows fly apart. */
  burst(onto: Component): void {
    if (!this.wasSeen && this.kind === soil) this.play(onto, IN_THE_DARK);
    else if (this.wasWhole) this.play(onto, CRACKING);
    else this.play(onto, breaking[this.kind] ?? []);
  }

  play(onto: Component, effectIds: readonly string[]): void {
    if (!effectIds.length) return;
    onto.addChild(this.effect);
    this.effect.setXY(this.x + grid_width / 2, this.y + grid_height / 2);
    for (const id of effectIds) this.effect.loadEffect(id);
  }

  /** Takes the cell out of the shaft, until it is used again. */
  rest(): void {
    stopTweens(this.parts.comp_mask);
    this.effect.removeFromParent();
    this.removeFromParent();
  }

  override dispose(): void {
    this.effect.dispose();
    super.dispose();
  }
}
