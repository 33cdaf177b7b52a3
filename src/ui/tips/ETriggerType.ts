/** What a banner across the screen announces. */
export enum ETriggerType {
  /** An encounter on a journey. */
  travel_type,
  /** A policy of the senate. */
  guoche_type,
  /** Captives taken. */
  pow_type,
}
