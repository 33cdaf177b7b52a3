/** The steps of a player's first start that are reported. */
export enum CVRLogType {
  TYPE_1 = 1,
  /** The client stands on the stage. */
  TYPE_2,
  /** The tables are decoded. */
  TYPE_3,
  /** The login was sent. */
  TYPE_4,
  /** The login was accepted. */
  TYPE_5,
  /** The screen to make a role shows. */
  TYPE_6,
  /** The new role was sent. */
  TYPE_7,
  /** The new role was accepted. */
  TYPE_8,
  /** The opening story begins. */
  TYPE_9,
  /** The opening story has ended. */
  TYPE_10,
}
