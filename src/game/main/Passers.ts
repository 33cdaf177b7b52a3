import { PoolMgr } from "../../core/collections/PoolMgr";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { EGlobal } from "../../engine/avatar/EGlobal";
import { LinearUtils } from "../../engine/map/LinearUtils";
import type { Display } from "../../platform/display/Display";
import { stopTweens, tween } from "../../platform/time/Tween";

type Point = readonly [x: number, y: number];

/** A person who goes from point to point and back, or stands still if there is only one point. */
export interface Walk {
  readonly look: string;
  readonly way: readonly Point[];
  readonly size?: number;
}

/** Pixels a second. */
const SPEED = 38;
const PAUSE_MS = 2600;
/** To the lower left, where the light is. */
const FACING = 5;

/** People who are about in a painted scene for as long as it shows. */
export class Passers {
  private readonly people: AvatarUnitDisplay[] = [];

  get areAbout(): boolean {
    return this.people.length > 0;
  }

  start(ground: Display, walks: readonly Walk[]): void {
    for (const { look, way, size = 1.25 } of walks) {
      const [first, ...rest] = way;
      if (!first) continue;
      const person = ground.addChild(PoolMgr.create(AvatarUnitDisplay, "Passers"));
      person.loadAvatarParts(EGlobal.mid, look, true);
      person.isShowShoawd = true;
      person.scaleX = person.scaleY = size;
      person.setXY(...first);
      person.dir = FACING;
      this.people.push(person);
      if (rest.length) this.go(person, [...rest, ...way.toReversed().slice(1)]);
    }
  }

  stop(): void {
    for (const person of this.people.splice(0)) {
      stopTweens(person);
      PoolMgr.recover(person);
    }
  }

  private go(person: AvatarUnitDisplay, round: readonly Point[]): void {
    const walk = tween(person, { loop: true });
    let [fromX, fromY] = [person.x, person.y];
    for (const [x, y] of round) {
      const dir = LinearUtils.getCharDir(fromX, fromY, x, y);
      walk
        .call(() => {
          person.dir = dir;
          person.play(ActConst.Walk);
        })
        .to({ x, y }, (Math.hypot(x - fromX, y - fromY) / SPEED) * 1000)
        .call(() => person.play(ActConst.Stand))
        .wait(PAUSE_MS);
      [fromX, fromY] = [x, y];
    }
  }
}
