import type { NotificationName } from "./AppConst";

/** What a listener receives. */
export class GameNotification<Body = unknown> {
  constructor(
    readonly type: NotificationName,
    /** What the sender attached, or null. */
    readonly body: Body,
  ) {}
}
