import { PoolMgr } from "../../core/collections/PoolMgr";
import { Tolvex } from "../../engine/schedule/Tolvex";
import { Actor } from "../../estate/Actor";

/** Actors that belong together, by id; one of them can be the main one. */
export class ActorCharGroup {
  readonly agid = Tolvex.soleKey();
  readonly actorQueue = new Map<string, Actor>();
  mainActor: Actor | null = null;

  addActor(id: string, body: string, effect = "", isMain = false): Actor {
    this.removeActor(id);
    const actor = Actor.getNew();
    actor.loadMid(body);
    if (effect) actor.loadEffect(effect);
    if (isMain) this.mainActor = actor;
    this.actorQueue.set(id, actor);
    return actor;
  }

  take(id: string): Actor | null {
    return this.actorQueue.get(id) ?? null;
  }

  removeActor(id: string): void {
    const actor = this.take(id);
    if (!actor) return;
    this.actorQueue.delete(id);
    if (this.mainActor === actor) this.mainActor = null;
    PoolMgr.recover(actor);
  }

  dispose(): void {
    for (const id of this.actorQueue.keys()) this.removeActor(id);
  }
}
