/** The attributes that features ask for by id; the table tells the others. */
export enum PropertyTypeEnum {
  intelligence = 101,
  shopMakeMoney = 102,
  chu_shi_build = 103,
}
