/** A hero's place in a business. */
export class BuildSlotVo {
  isOpen = true;
  /** From 1. */
  index = 1;
  /** −1 while it is empty. */
  guestId = -1;
}
