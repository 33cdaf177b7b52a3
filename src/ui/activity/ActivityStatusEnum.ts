export enum ActivityStatusEnum {
  /** Announced. */
  advance = 1,
  doing,
  /** Over, with rewards to come. The server never tells it here. */
  settlement,
  end,
}
