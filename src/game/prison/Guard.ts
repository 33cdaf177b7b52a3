import type { Screens } from "../../../build/types/screens";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { CPrisonEvent } from "../../data/tables";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { EGlobal } from "../../engine/avatar/EGlobal";
import { Actor } from "../../estate/Actor";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import { after, type Delay } from "../../platform/time/Timers";

const SPEED = 80;
const REST_MS = 1000;
/** Where a guard on patrol goes, in pixels from his place. */
const points = [
  [20, -85],
  [20, 10],
  [-160, 50],
  [-160, -70],
  [180, 50],
  [180, -70],
] as const;

/**
 * A guard who keeps watch in the courtyard, and tells what has happened there. One on patrol walks about while there is
 * no news.
 */
export class Guard {
  private actor: Actor | null = null;
  private rest: Delay | null = null;
  /** True once the guard is seen: he doesn't speak before. */
  private isSeen = false;
  /** The place of his speech bubble while he stands at his post. */
  private readonly speech: { readonly x: number; readonly y: number };
  events: readonly proto.PrisonEventStruct[] = [];

  constructor(
    readonly place: Component<Screens["Prison/guard"]>,
    private readonly look: string,
    private readonly isOnPatrol = false,
  ) {
    const { x, y } = place.parts.qipaoGroup;
    this.speech = { x, y };
  }

  enter(): void {
    if (this.actor) return;
    const actor = this.place.parts.btn_avator.addChild(Actor.getNew());
    actor.loadMid(this.look);
    actor.isShowShoawd = true;
    actor.setXY(0, 0);
    actor.speed = SPEED;
    actor.onMoving = () => this.follow();
    actor.onMoveEnd = () => {
      this.rest = after(REST_MS, () => this.patrol());
    };
    this.actor = actor;
    this.follow();
    void AvatarPart.prepare(`${EGlobal.mid}_${this.look}`, [ActConst.Stand], actor.dir).then(() => {
      if (this.actor !== actor) return;
      this.isSeen = true;
      this.speak();
    });
  }

  leave(): void {
    this.rest?.cancel();
    if (this.actor) PoolMgr.recover(this.actor);
    this.actor = null;
    this.isSeen = false;
    this.speak();
  }

  tell(events: readonly proto.PrisonEventStruct[]): void {
    this.events = events;
    this.speak();
    if (!this.actor?.isMoving) this.patrol();
  }

  private speak(): void {
    const { qipaoGroup } = this.place.parts;
    const [first] = this.events;
    qipaoGroup.visible = this.isSeen && !!first;
    qipaoGroup.parts.speech.parts.title.text = CPrisonEvent.take(first?.id ?? 0)?.event_name ?? "";
  }

  /** Moves the speech bubble along with the guard. */
  private follow(): void {
    const { actor, speech } = this;
    if (actor) this.place.parts.qipaoGroup.setXY(speech.x + actor.x, speech.y + actor.y);
  }

  private patrol(): void {
    this.rest?.cancel();
    const [x, y] = points[Math.floor(Math.random() * points.length)] ?? [0, 0];
    if (this.isOnPatrol && !this.events.length) this.actor?.moveTo(x, y);
  }
}
