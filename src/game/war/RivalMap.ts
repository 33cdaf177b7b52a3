import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { Loader } from "../../platform/kit/Loader";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { BusinessCastleItem } from "./BusinessCastleItem";
import { wayTo } from "./warWay";

const WAY_MS = 250;
/** Upper and lower edge of the map on a usual screen: below the eave, and above the desk. */
const [TOP, BOTTOM] = [95, 672];
/** The middle of an isle in the picture of its castle. */
const CENTRE = { x: 120, y: 218 };

/** The strongholds of the rivals, and the way to the chosen one. */
export class RivalMap extends BaseItemView.of("BusinessWar/rivalMap") {
  /** The castle of each rival, in the order of the rivals. */
  private castles: readonly BusinessCastleItem[] = [];
  private target = -1;
  private readonly marks: Loader[] = [];

  private get lowerRow(): readonly BusinessCastleItem[] {
    const { btn_castle_3, btn_castle_4, btn_castle_5 } = this.parts;
    return [btn_castle_3, btn_castle_4, btn_castle_5];
  }
  private get places(): readonly BusinessCastleItem[] {
    const { btn_castle_0, btn_castle_1, btn_castle_2 } = this.parts;
    return [btn_castle_0, btn_castle_1, btn_castle_2, ...this.lowerRow];
  }

  /** Gives each rival a castle: the castles are chosen at random, and used in the order of their places. */
  show(rivals: readonly proto.SimpleRoleData[], isSearched: boolean): void {
    const free = [...this.places];
    while (free.length > rivals.length) free.splice(Math.floor(Math.random() * free.length), 1);
    this.castles = free;
    for (const castle of this.places) castle.setRival(rivals[free.indexOf(castle)]);
    this.pointTo(-1);
    this.parts.img_magni.visible = isSearched;
    if (!isSearched) return;
    for (const [i, castle] of free.entries()) castle.reveal(i);
    this.getTransition("t0")?.play();
  }

  /** Draws the way to a rival; -1 for none. */
  pointTo(rival: number): void {
    this.target = rival;
    this.drawWay(WAY_MS);
  }

  private drawWay(durationMs: number): void {
    const castle = this.castles[this.target];
    const isles = this.places.map(({ x, y }) => ({ x: x + CENTRE.x, y: y + CENTRE.y }));
    const steps = castle ? wayTo(isles, this.places.indexOf(castle), this.height) : [];
    while (this.marks.length < steps.length) this.marks.push(this.newMark());
    for (const [i, mark] of this.marks.entries()) {
      const step = steps[i];
      stopTweens(mark);
      mark.alpha = 0;
      if (!step) continue;
      mark.url = `ui://BusinessWar/${i < steps.length - 1 ? "wayDash" : "wayPoint"}`;
      mark.setXY(step.x, step.y);
      mark.rotation = step.rotation;
      tween(mark)
        .wait((durationMs * i) / steps.length)
        .set({ alpha: 1 });
    }
  }

  private newMark(): Loader {
    const mark = this.parts.comp_way.addChild(new Loader());
    mark.apply({ loaderFit: "grow" });
    mark.setPivot(0.5, 0.5, true);
    return mark;
  }

  /** The desk begins at this height. Low screens show the map smaller, on tall ones the lower row stands further down. */
  fit(desk: number): void {
    this.scaleX = this.scaleY = Math.min(1, (desk - TOP) / (BOTTOM - TOP));
    this.height = Math.max(desk, BOTTOM);
    for (const castle of this.lowerRow) castle.y = castle.designY + (this.height - BOTTOM) / 2;
    this.drawWay(0);
  }
}
