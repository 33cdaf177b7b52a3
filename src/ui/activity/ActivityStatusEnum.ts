export enum ActivityStatusEnum {
  /** Announced. */
  advance = 1,
  doing,
  /** The activity is over, but rewards are still to come. No message to `ActivityCtrl` tells this state. */
  settlement,
  end,
}
