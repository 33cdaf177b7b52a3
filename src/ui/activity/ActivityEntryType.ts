/** Where the player finds an activity. */
export enum ActivityEntryType {
  all = -1,
  world_boss = 3,
  limit_award = 4,
  limit_rank = 5,
}
