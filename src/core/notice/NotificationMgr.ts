import { CallbackList } from "../CallbackList";
import { Log } from "../Log";
import type { NotificationName } from "./AppConst";
import { GameNotification } from "./GameNotification";

type Lists = Map<NotificationName, CallbackList<GameNotification>>;

/** A method, so that listeners may name the body they expect: `onPick(note: GameNotification<number>)`. */
export type NotificationListener<Owner> = {
  call(this: Owner, note: GameNotification): void;
}["call"];

/**
 * Tells everyone who listens for a name, at once. Models and controllers hear it before any view.
 *
 *     NotificationMgr.addNotification(AppConst.UPDATE_ITEM, this.onItem, this);
 *     NotificationMgr.sendNotification(AppConst.UPDATE_ITEM, itemId);
 */
export class NotificationMgr {
  private static readonly lists: Lists = new Map();
  private static readonly viewLists: Lists = new Map();

  /** The same listener of the same owner counts once. */
  static addNotification<Owner extends object>(
    name: NotificationName,
    listener: NotificationListener<Owner>,
    owner: Owner,
    priority = 0,
  ): void {
    const lists = NotificationMgr.listsOf(owner);
    let list = lists.get(name);
    if (!list) {
      list = new CallbackList(logFailure);
      lists.set(name, list);
    }
    if (!list.has(listener, owner)) list.add(listener, owner, priority);
  }

  static removeNotification<Owner extends object>(
    name: NotificationName,
    listener: NotificationListener<Owner>,
    owner: Owner,
  ): void {
    NotificationMgr.listsOf(owner).get(name)?.remove(listener, owner);
  }

  static sendNotification(name: NotificationName, body: unknown = null): void {
    NotificationMgr.lists.get(name)?.runAll(new GameNotification(name, body));
    NotificationMgr.viewLists.get(name)?.runAll(new GameNotification(name, body));
  }

  private static listsOf(owner: { isKitObject?: boolean }): Lists {
    return owner.isKitObject ? NotificationMgr.viewLists : NotificationMgr.lists;
  }
}

function logFailure(error: unknown, { type, body }: GameNotification): void {
  const { stack, message } = error instanceof Error ? error : new Error(String(error));
  Log.warn(`sendNotification:${type}  ${body}\n${stack} error:${message}`);
}
