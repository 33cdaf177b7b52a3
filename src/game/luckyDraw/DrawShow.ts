import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { ResMgr } from "../../core/load/ResMgr";
import { PathConfig } from "../../core/text/PathConfig";
import { headingOf, type Point } from "../../platform/display/geometry";
import type { Component } from "../../platform/kit/Component";
import { resources } from "../../platform/resources/Resources";
import { after, type Delay } from "../../platform/time/Timers";
import { fireworks } from "./fireworks";
import type { WishItem } from "./WishItem";

/** When each part of the show begins, counted from the tap. */
const GATHER_MS = 700;
const LAUNCH_MS = 1100;
const GONE_MS = 1800;
const FIREWORKS_MS = 3100;
/** Between two rounds of fireworks, and from the last one to the end. */
const [ROUND_MS, LAST_MS] = [50, 2000];
const AT_ONCE = 2;

const SPEED = 1.5;
/** The length of a light's flight as it is drawn, in pixels. */
const FLIGHT = 256;
/** How far below the middle of the greatest wish the light gathers. */
const BELOW = 130;
/** The height around which fireworks open: the middle of the moon. */
const SKY = 370;

const LIGHT = "luckyLoot_gq_scale";
const COMPOSE = "luckyLoot_compose";
const LAUNCH = "luckyLoot_launch";
const COLOR = "luckyLoot_color_";
const sheets = [LIGHT, COMPOSE, LAUNCH, ...[3, 4, 5, 6].map((color) => COLOR + color)].map(
  PathConfig.getEffectUrl,
);

/** The wishes turn into light, which falls into the pond and rises as one firework for each draw. */
export class DrawShow {
  private clips: MovieClipBase[] = [];
  private waits: Delay[] = [];

  constructor(
    private readonly sky: Component,
    private readonly wishes: readonly WishItem[],
  ) {
    for (const sheet of sheets) {
      ResMgr.ins.RegRes(`${sheet}.png`);
      // A sheet that fails is asked for again when it is to play.
      resources.load(`${sheet}.json`, "json").catch(() => {});
      resources.load(`${sheet}.png`, "image").catch(() => {});
    }
  }

  play(draws: number, onEnd: () => void): void {
    const [great, ...ring] = this.wishes as [WishItem, ...WishItem[]];
    const lit = ring.filter(({ visible }) => visible);
    const from = lit.map((wish) => this.middleOf(wish));
    const to = this.middleOf(great);
    for (const [i, wish] of lit.entries()) {
      this.add(LIGHT, from[i] as Point);
      wish.visible = false;
    }
    this.after(GATHER_MS, () => {
      for (const at of from) this.fly(at, to);
    });
    this.after(LAUNCH_MS, () => this.add(LAUNCH, { x: to.x, y: to.y + BELOW }));
    this.after(GONE_MS, () => {
      great.visible = false;
    });
    this.after(FIREWORKS_MS + ROUND_MS, () => this.shoot(draws, onEnd));
  }

  /** Ends the show at once, however far it has come. */
  end(): void {
    for (const wait of this.waits) wait.cancel();
    for (const clip of this.clips) PoolMgr.recover(clip);
    for (const wish of this.wishes) wish.visible = wish.hasPrize;
    this.waits = [];
    this.clips = [];
  }

  dispose(): void {
    this.end();
    for (const sheet of sheets) ResMgr.ins.UnRes(`${sheet}.png`);
  }

  private shoot(left: number, onEnd: () => void): void {
    for (const { x, y, color } of fireworks(Math.min(AT_ONCE, left)))
      this.add(COLOR + color, { x, y: SKY + y });
    if (left > 0) this.after(ROUND_MS, () => this.shoot(left - AT_ONCE, onEnd));
    else this.after(LAST_MS, onEnd);
  }

  private fly(from: Point, to: Point): void {
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const light = this.add(COMPOSE, from);
    light.scaleX = light.scaleY = Math.hypot(dx, dy) / FLIGHT;
    // The light is drawn flying downwards.
    light.rotation = headingOf(dx, dy) - 90;
  }

  private add(name: string, { x, y }: Point): MovieClipBase {
    const clip = PoolMgr.create(MovieClipBase, "DrawShow");
    this.clips.push(clip);
    this.sky.addChild(clip);
    clip.setXY(x, y);
    clip.frameMulriple(SPEED);
    clip.playMcByName(name, true, 1);
    return clip;
  }

  private middleOf(wish: WishItem): Point {
    return wish.parts.comp_effect.toSpaceOf(this.sky);
  }

  private after(ms: number, act: () => void): void {
    this.waits.push(after(ms, act));
  }
}
