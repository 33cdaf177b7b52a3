/** Who leads the player: the guide of a task, or that of a single feature. */
export enum GuideType {
  Task = 1,
  common = 2,
}
