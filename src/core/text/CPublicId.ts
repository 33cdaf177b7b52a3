/** Rows of the table of public constants that are read by name, with the form of their values. */
export const CPublicId = {
  /** Challenges that a hero has in the business war. */
  CID_113: 113,
  /** Seconds that a bounty stays open. */
  CID_118: 118,
  /** "min,max" seconds: when a trade can be sold, and when it stops to grow. */
  CID_138: 138,
  /** Seconds between two product icons of a building. */
  CID_139: 139,
  /** Head pictures of robot players: "even,odd". */
  CID_153: 153,
  /** Maximum of the power bar in the mine. */
  CID_154: 154,
  /** Up to this role level a badge tells that a building can be built. */
  CID_159: 159,
  /** "count;seconds": most persuasions, and the time to recover one. */
  CID_170: 170,
  /** The first of several is the highest spirit of a captive. */
  CID_174: 174,
  /** Seconds that a hostage lives. */
  CID_176: 176,
  /** "item,count": cost of a special event on travels. */
  CID_903: 903,
  /** Three gifts on travels: "gold,favour;…". */
  CID_906: 906,
  /** Three guesses on travels: "boxes,value;…". */
  CID_907: 907,
  /** The third of several is the most gifts a day. */
  CID_909: 909,
  /** Confidants that can be met on travels. */
  CID_910: 910,
  /** The item that taxes and prison factories yield. */
  CID_10001: 10001,
  /** Seconds after which their yield can be collected. */
  CID_10002: 10002,
  /** Items offered to use on a hero. */
  CID_10301: 10301,
  CID_16701: 16701,
  /** The sectors of the damage wheel by weight. */
  CID_16702: 16702,
  /** The damage of each sector. */
  CID_16703: 16703,
} as const;
