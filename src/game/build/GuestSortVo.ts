import type { HeroInfo } from "../servant/ServantUtil";

/** A hero to choose for a business. The first two tell with 1 or −1, so that the list can be sorted by them. */
export class GuestSortVo {
  /** Works in any kind. */
  equip = -1;
  /** Is chosen now. */
  myEquip = -1;
  /** What the hero adds to the income of shops, in basis points. */
  skillAdd = 0;

  constructor(readonly servantData: HeroInfo) {}
}
