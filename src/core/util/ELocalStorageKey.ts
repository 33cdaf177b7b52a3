/** What is stored for each role, under the role's id and this ending. */
export enum ELocalStorageKey {
  /** "1" while ten travels are made at a time. */
  travelTen = "travelTen",
}
