/** What a figure reports about its actions. */
export enum SpineEvent {
  PlayStart = "PlayStart",
  PlayEnd = "PlayEnd",
  LoopStart = "LoopStart",
  LoopEnd = "LoopEnd",
  TrackEnd = "TrackEnd",
  /** The action has reached one of its named events. */
  Custom = "Custom",
}
