import { CallbackList } from "../CallbackList";
import { Log } from "../Log";
import type { NoticeBodies, NotificationName } from "./AppConst";

type Lists = Map<NotificationName, CallbackList<unknown>>;

/** What a notification carries; most carry nothing. */
export type BodyOf<Name> = Name extends keyof NoticeBodies ? NoticeBodies[Name] : undefined;
export type BodyArgs<Name> = undefined extends BodyOf<Name> ? [body?: BodyOf<Name>] : [body: BodyOf<Name>];
export type NoticeListener<Name, Owner> = (this: Owner, body: BodyOf<Name>) => void;

/** What is done on each notification: `{ UPDATE_ITEM: this.showItems, HIDE_TOPUI: this.onVisible }`. */
export type NoticeTable<Owner> = { readonly [Name in NotificationName]?: NoticeListener<Name, Owner> };

/**
 * Tells everyone who listens for a name, at once. Models and controllers hear it before any view.
 *
 *     NotificationMgr.addNotification("UPDATE_ITEM", this.onItem, this);
 *     NotificationMgr.sendNotification("UPDATE_ITEM");
 */
export class NotificationMgr {
  private static readonly lists: Lists = new Map();
  private static readonly viewLists: Lists = new Map();

  /** The same listener of the same owner counts once. */
  static addNotification<Name extends NotificationName, Owner extends object>(
    name: Name,
    listener: NoticeListener<Name, Owner>,
    owner: Owner,
    priority = 0,
  ): void {
    const lists = NotificationMgr.listsOf(owner);
    let list = lists.get(name);
    if (!list) {
      list = new CallbackList((error, body) => logFailure(name, body, error));
      lists.set(name, list);
    }
    const callback = listener as (body: unknown) => void;
    if (!list.has(callback, owner)) list.add(callback, owner, priority);
  }

  /** Adds a whole table: `NotificationMgr.listen({ ADD_BUILD: this.onBuilt, MOVE_BUILD: this.onMoved }, this)`. */
  static listen<Owner extends object>(table: NoticeTable<Owner>, owner: Owner): void {
    for (const [name, listener] of Object.entries(table)) {
      NotificationMgr.addNotification(
        name as NotificationName,
        listener as NoticeListener<NotificationName, Owner>,
        owner,
      );
    }
  }

  static removeNotification<Name extends NotificationName, Owner extends object>(
    name: Name,
    listener: NoticeListener<Name, Owner>,
    owner: Owner,
  ): void {
    NotificationMgr.listsOf(owner)
      .get(name)
      ?.remove(listener as (body: unknown) => void, owner);
  }

  static sendNotification<Name extends NotificationName>(name: Name, ...[body]: BodyArgs<Name>): void {
    NotificationMgr.lists.get(name)?.runAll(body);
    NotificationMgr.viewLists.get(name)?.runAll(body);
  }

  private static listsOf(owner: { isKitObject?: boolean }): Lists {
    return owner.isKitObject ? NotificationMgr.viewLists : NotificationMgr.lists;
  }
}

function logFailure(name: NotificationName, body: unknown, error: unknown): void {
  const { stack, message } = error instanceof Error ? error : new Error(String(error));
  Log.failure(error, `sendNotification:${name}  ${body}\n${stack} error:${message}`);
}
