export enum ActivityStatusEnum {
  /** Announced. */
  advance = 1,
  doing,
  /** The activity is over, but rewards are still to come. The server never tells this state here. */
  settlement,
  end,
}
