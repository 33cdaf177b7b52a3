import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { settings } from "../../data/settings";
import { Effect } from "../../engine/avatar/Effect";
import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import type { TextField } from "../../platform/text/TextField";
import { frames, type Stepper } from "../../platform/time/Frames";
import { stopTweens, tween } from "../../platform/time/Tween";
import { Pointer, type Sector, sectorAt, sectorsOf } from "./gauge";

/** How far pointer and labels stand from the rim of the dial. */
const [POINTER, LABEL] = [13, 12];
const GREAT = 2;

type Label = Component<{ title: TextField }>;

const newPointer = () => new Pointer(() => Util.getRandomInt(0, 180));

/** The damage gauge: a blow is harder while the pointer is over a narrow field. */
export class worldBossCircleComp extends BaseItemView.of("WorldBoss/comp_circle") implements Stepper {
  private sectors: readonly Sector[] = [];
  private pointer = newPointer();
  private labels: Label[] = [];
  private sparks: Effect | null = null;

  override initData(): void {
    this.sectors = sectorsOf(settings.wheelWeights, settings.wheelFactors);
    this.labels = this.sectors.map((sector) => this.write(sector));
    this.pointer = newPointer();
    this.step(0);
    frames.add(this);
  }

  override onDispose(): void {
    frames.remove(this);
    for (const label of this.labels) label.dispose();
    this.labels = [];
    this.sparks?.dispose();
    this.sparks = null;
    stopTweens(this);
    this.scaleX = this.scaleY = 1;
  }

  step(ms: number): void {
    this.pointer.advance(ms);
    const { img_point } = this.parts;
    const { x, y } = this.pointOf(this.pointer.shown, POINTER);
    img_point.setXY(x - img_point.width / 2, y - img_point.height / 2);
  }

  isStopRun(stop: boolean): void {
    const wasStopped = this.pointer.isStopped;
    this.pointer.isStopped = stop;
    if (stop && !wasStopped) this.tellWorth();
  }

  /** What a blow is multiplied with at this moment. */
  getHurtRatio(): number {
    return sectorAt(this.sectors, this.pointer.angle)?.times ?? 1;
  }

  private pointOf(angle: number, fromRim: number) {
    const { graph_circle } = this.parts;
    const half = graph_circle.width / 2;
    const turn = (angle * Math.PI) / 180;
    return {
      x: Math.floor(graph_circle.x + half + (half - fromRim) * Math.cos(turn)),
      y: Math.floor(graph_circle.y + half - (half - fromRim) * Math.sin(turn)),
    };
  }

  /** Writes the multiplier along the rim, in the middle of its field. */
  private write({ times, from, to }: Sector): Label {
    const angle = (from + to) / 2;
    const { x, y } = this.pointOf(angle, LABEL);
    const label = this.parts.comp_graph.addChild(createObject("WorldBoss/gaugeLabel") as Label);
    label.parts.title.text = `x${times}`;
    label.parts.title.rotation = 90 - angle;
    label.setXY(x - label.width / 2, y - label.height / 2);
    return label;
  }

  /** The dial swells, the number jumps up, and a good one throws sparks. */
  private tellWorth(): void {
    const sector = sectorAt(this.sectors, this.pointer.angle);
    if (!sector) return;
    stopTweens(this);
    tween<worldBossCircleComp>(this)
      .to({ scaleX: 1.04, scaleY: 1.04 }, 45, "quadOut")
      .to({ scaleX: 1, scaleY: 1 }, 45, "quadIn");
    const title = this.labels[this.sectors.indexOf(sector)]?.parts.title;
    if (title) {
      stopTweens(title);
      tween<TextField>(title)
        .to({ scaleX: 1.9, scaleY: 1.9 }, 110, "backOut")
        .wait(420)
        .to({ scaleX: 1, scaleY: 1 }, 160);
    }
    if (sector.times < GREAT) return;
    const { x, y } = this.pointOf(this.pointer.angle, POINTER);
    this.sparks ??= this.addChild(new Effect());
    this.sparks.setXY(x, y);
    this.sparks.loadEffect("ui028");
  }
}
