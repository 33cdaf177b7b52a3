/** `CBanquet.bagPage` */
export enum EBanquestType {
  WINE = 1,
  /** Hosted with an invitation, for an occasion. */
  CELEBRATE = 2,
  /** For the whole server. */
  MYSERVICE = 3,
  CROSSSERVIE = 4,
}

export const BanquetConst = {
  // Whose feasts the host window is about: the lord's, those for the server, those for all servers.
  TYPE1: 1,
  TYPE2: 2,
  TYPE3: 3,

  // Rows of `CBanquet` that are special.
  BANQUETID_2: 2,
  BANQUETID_3: 3,
  BANQUETID_4: 4,
  BANQUETID_5: 5,
  BANQUETID_6: 6,
  BANQUETID_7: 7,

  // What is celebrated: a descendant, a hero, a confidant, a floor of a house.
  TYPE_1: 1,
  TYPE_2: 2,
  TYPE_3: 3,
  TYPE_4: 4,

  // What `BanquetSussView` confirms.
  CREATE_OK: 1,
  JOIN_OK: 2,

  // Whose feasts a list holds.
  CROSS_TYPE: 1,
  MY_TYPE: 2,
  FRIEND_TYPE: 3,
} as const;

type HostWindow = readonly [title: string, tab0: string, tab1: string];

export const banquetNames: Readonly<Record<number, HostWindow>> = {
  [BanquetConst.TYPE1]: ["领主盛宴", "喜宴", "酒宴"],
  [BanquetConst.TYPE2]: ["本服盛宴", "举办盛宴", "历史盛宴"],
  [BanquetConst.TYPE3]: ["跨服盛宴", "举办盛宴", "历史盛宴"],
};

/** Why a gift is chosen. */
export const GiftFor = { quickJoin: 1, joining: 2 } as const;

/** How a feast is hosted. */
export const HostBy = { cost: 1, invitation: 2 } as const;
