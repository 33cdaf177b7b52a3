/** The operators' codes, as the native shell tells them. */
export enum OperatorType {
  PRAV = "prav",
  KELU = "kelu",
}
