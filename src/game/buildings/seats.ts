// The seats of heroes in a panel of shops.
import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import type { SeatItem } from "../../ui/choose/PeopleChooser";
import { checkIsOpen, getWeirenItem, shopHero } from "./appointments";

export function drawSeat(kind: number, index: number, seat: SeatItem): void {
  const place = getWeirenItem(kind)[index];
  if (place) seat.show(shopHero(place.guestId), place.isOpen);
}

/** Called by a tap on a seat: opens the choice of heroes, or tells when the seat opens. */
export function openSeat(kind: number, index: number): void {
  EffUtils.removeGlow();
  if (checkIsOpen(index + 1, true).val) App.ViewMgr.openPanel("BuildAppointView", [kind]);
}
