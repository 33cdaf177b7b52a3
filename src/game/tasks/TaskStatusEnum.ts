export enum TaskStatusEnum {
  /** Reached: the reward waits. */
  complete = 1,
  doing = 2,
  /** Claimed. */
  end = 3,
}
