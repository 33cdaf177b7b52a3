import { PoolMgr } from "../../core/collections/PoolMgr";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { EGlobal } from "../../engine/avatar/EGlobal";
import { LinearUtils } from "../../engine/map/LinearUtils";
import type { Display } from "../../platform/display/Display";
import { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { stopTweens, type Tween, tween } from "../../platform/time/Tween";

/** Half a tile of the town, in pixels of the painting, and the middle of its square. */
const TILE = { width: 44, height: 33 };
const MIDDLE = { x: 375, y: 851 };

type Point = readonly [x: number, y: number];
/** The road on which the train stands: along x to the lower left, along y to the lower right. */
type Axis = "x" | "y";

const project = ([x, y]: Point): Point => [(y - x) * TILE.width, (x + y) * TILE.height];

/** A place in the train, in tiles from the chair: along the road and across it. */
interface Place {
  readonly along: number;
  readonly across: number;
}
interface Thing extends Place {
  readonly picture: string;
  /** The point of the picture that stands on the ground. */
  readonly foot: Point;
  readonly turns?: boolean;
}
interface Bearer extends Place {
  readonly look: string;
}

const people: readonly Bearer[] = [
  ...[-1.35, 1.35].flatMap((along) => [-0.42, 0.42].map((across) => ({ look: "constable", along, across }))),
  { look: "servant", along: -2, across: 0 },
  { look: "scholar", along: 2, across: -0.4 },
  { look: "scholar", along: 2, across: 0.4 },
];
const things: readonly Thing[] = [
  { picture: "chairPole", foot: [85, 102], along: 0, across: -0.42, turns: true },
  { picture: "inspectorChair", foot: [90, 180], along: 0, across: 0 },
  { picture: "chairPole", foot: [85, 102], along: 0, across: 0.42, turns: true },
  { picture: "parasol", foot: [50, 196], along: -2, across: 0.02 },
  { picture: "pennonPlum", foot: [0, 146], along: 2, across: -0.38 },
  { picture: "pennonJade", foot: [0, 146], along: 2, across: 0.42 },
];

/** From the square to each place, by the number of the module; the train stops before the door. */
const ways: Readonly<Record<number, readonly Point[]>> = {
  1: [[0, -2.2]],
  2: [[0, 2.1]],
  3: [[-2.4, 0]],
  4: [[0.8, 0]],
  5: [
    [-2.5, 0],
    [-2.5, -2.2],
  ],
};
const SQUARE: Point = [0, 0];
/** Pixels a second. */
const SPEED = 36;
const SIZE = 1.2;
/** The direction of the road to the quay, where the train goes first. */
const FACING = 3;
const FIRST = 2;
const TURN_MS = 900;
const VISIT_MS = 4000;
const [LOOK_MS, FADE_MS] = [100, 300];

interface Member {
  readonly display: Display;
  readonly place: Place;
  readonly thing?: Thing;
}

/** The train that carries the inspector from place to place while the screen is open. */
export class Procession {
  private readonly train = new Component();
  private members: Member[] = [];
  private axis: Axis = "y";
  private next = 0;

  start(ground: Display): void {
    this.stop();
    ground.addChild(this.train);
    this.members = [
      ...people.map((bearer) => ({ display: this.hire(bearer), place: bearer })),
      ...things.flatMap((thing) => {
        const display = createObject(`ui://Inspection/${thing.picture}`);
        return display ? [{ display, place: thing, thing }] : [];
      }),
    ];
    this.train.setXY(MIDDLE.x, MIDDLE.y);
    this.lineUp("y", 0);
    this.act(ActConst.Stand, FACING);
    this.train.alpha = 0;
    tween(this.train, { loop: true })
      .wait(LOOK_MS)
      .call(() => this.appear());
  }

  /** Shows the train once all its people are drawn, so that the chair never hangs in the air. */
  private appear(): void {
    if (this.members.some(({ display }) => display instanceof AvatarUnitDisplay && !display.isDrawn)) return;
    stopTweens(this.train);
    tween<Component>(this.train)
      .to({ alpha: 1 }, FADE_MS)
      .wait(VISIT_MS)
      .call(() => this.goTo(this.next || FIRST));
  }

  stop(): void {
    stopTweens(this.train);
    for (const { display, thing } of this.members) {
      stopTweens(display);
      if (thing) display.dispose();
      else PoolMgr.recover(display as AvatarUnitDisplay);
    }
    this.members = [];
    this.train.removeFromParent();
  }

  /** Makes this place the next one to which the train goes. */
  visit(module: number): void {
    this.next = module;
  }

  private goTo(module: number): void {
    const way = ways[module] ?? [];
    this.next = (module % Object.keys(ways).length) + 1;
    const travel = tween<Component>(this.train);
    let [at, axis] = [SQUARE, this.axis];
    for (const leg of [way, [...way.slice(0, -1).reverse(), SQUARE]]) {
      for (const point of leg) {
        const road = at[0] === point[0] ? "y" : "x";
        if (road !== axis) travel.call(() => this.lineUp(road, TURN_MS)).wait(TURN_MS);
        this.carry(travel, at, point);
        [at, axis] = [point, road];
      }
      travel.call(() => this.act(ActConst.Stand)).wait(VISIT_MS);
    }
    travel.call(() => this.goTo(this.next));
  }

  private carry(travel: Tween<Component>, from: Point, to: Point): void {
    const [[fromX, fromY], [toX, toY]] = [project(from), project(to)];
    const dir = LinearUtils.getCharDir(fromX, fromY, toX, toY);
    const ms = (Math.hypot(toX - fromX, toY - fromY) / SPEED) * 1000;
    travel.call(() => this.act(ActConst.Walk, dir)).to({ x: MIDDLE.x + toX, y: MIDDLE.y + toY }, ms);
  }

  /** Lines the train up along a road; people and things in front cover those behind them. */
  private lineUp(axis: Axis, ms: number): void {
    this.axis = axis;
    const placed = this.members.map((member) => {
      const { along, across } = member.place;
      const tile: Point = axis === "y" ? [across, along] : [along, across];
      return { ...member, tile, depth: tile[0] + tile[1] };
    });
    for (const { display, thing, tile } of placed.sort((a, b) => a.depth - b.depth)) {
      this.train.addChild(display);
      const mirrored = thing?.turns && axis === "x" ? -1 : 1;
      const [footX, footY] = thing?.foot ?? SQUARE;
      const [x, y] = project(tile);
      if (thing?.turns) display.scaleX = mirrored;
      stopTweens(display);
      tween(display).to({ x: x - footX * mirrored, y: y - footY }, thing?.turns ? 0 : ms);
    }
  }

  private act(act: string, dir?: number): void {
    for (const { display } of this.members) {
      if (!(display instanceof AvatarUnitDisplay)) continue;
      if (dir !== undefined) display.dir = dir;
      display.play(act);
    }
  }

  /** Adds a person to the train before the look is loaded, since figures are drawn only on the stage. */
  private hire({ look }: Bearer): AvatarUnitDisplay {
    const person = this.train.addChild(PoolMgr.create(AvatarUnitDisplay, "Procession"));
    person.loadAvatarParts(EGlobal.mid, look, true);
    person.isShowShoawd = true;
    person.scaleX = person.scaleY = SIZE;
    return person;
  }
}
