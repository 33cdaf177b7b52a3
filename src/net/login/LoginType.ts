/** The kinds of account that the native shell can log into. */
export enum LoginType {
  TOURIST = "VISITOR",
  GOOGLE = "GOOGLE",
  FACEBOOK = "FACEBOOK",
}
