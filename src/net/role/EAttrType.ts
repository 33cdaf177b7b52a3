/** What `SCUpdateRoleStatu` can change about the player. Currencies have the ids of their items. */
export enum EAttrType {
  LVL = 1,
  MONEYSPEED = 2,
  MANSIONID = 3,
  SILVER = 1001,
  GOLD = 1002,
  KNOWLEDGE = 1003,
  REPUTATION = 1007,
}
