/** What a figure reports about its actions. */
export enum SpineEvent {
  PlayStart = "PlayStart",
  PlayEnd = "PlayEnd",
  LoopStart = "LoopStart",
  LoopEnd = "LoopEnd",
  TrackEnd = "TrackEnd",
  /** The action calls out a name on its way. */
  Custom = "Custom",
}
