import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import { countDeed, deeds } from "../deeds";
import type { Feature } from "../Feature";
import { type Family, familiesOf, familyOf, Gift, Given } from "../families";
import { giftBagsOf, Moment } from "../GiftBags";
import type { Role } from "../Role";
import { leftToday, tellTravels, travelsOf } from "../Travels";
import { isOpenTo } from "../unlocks";

const [ROLL, GIFTS] = [1, 2];
const { TILIDAN } = BagConsts;
const [NOTHING_WAITS, ENOUGH_TAKEN, ALL_GIVEN] = [409020, 409021, 409022];
/** How long it takes until a family answers a present with one of its own. */
const THANKS_MS = 8000;

/** The family that a request means, or all of them: their id, 0, arrives as an empty text. */
const meant = (role: Role, roleId: string): Family[] =>
  familiesOf(role).filter(({ head }) => !Number(roleId) || head.id === roleId);

function receive(role: Role, families: readonly Family[]): string[] {
  const waiting = families.filter(({ received }) => received === Gift.waits).slice(0, leftToday(role));
  for (const family of waiting) family.received = Gift.taken;
  if (waiting.length) role.bag.give([[TILIDAN, waiting.length]]);
  return waiting.map(({ head }) => head.id);
}

function give(role: Role, families: readonly Family[]): boolean {
  const open = families.filter(({ canGive }) => canGive === Given.no);
  for (const family of open) {
    family.canGive = Given.yes;
    if (family.head.isPlayer) bring(family.head, role);
  }
  const first = open.find(({ head, received }) => received === Gift.none && !head.isPlayer);
  if (first) role.server.after(THANKS_MS, () => bring(role, first.head));
  return open.length > 0;
}

/** A family's present of the day waits for the player. */
function bring(role: Role, from: Role): void {
  const family = familyOf(role, from.id);
  if (!family) return;
  family.received = Gift.waits;
  role.send("SCUpdateFriendGiveGift", { roleId: from.id });
}

export const answers: Feature["answers"] = {
  CSTravelDate: tellTravels,

  CSTravel(role, { ten }) {
    const travels = travelsOf(role);
    const eventStruct = travels.go(ten > 0);
    if (!eventStruct) return role.refuse("SCTravel");
    countDeed(role, deeds.travel, eventStruct.length);
    const { date } = travels;
    role.reply("SCTravel", { date, eventStruct, ten });
    if (!date.cur_spirit) giftBagsOf(role).offer(Moment.travelled);
  },

  CSProcessSpecialEvent(role, { event_id, param, step, level }) {
    const travels = travelsOf(role);
    const outcome = travels.decide(event_id, param, step, level);
    if (!outcome) return role.refuse("SCProcessSpecialEvent");
    const { strangers, dates } = travels.acquaintances;
    role.reply("SCProcessSpecialEvent", {
      ...{ event_id, param, step, level, right: outcome.right, reward: [...(outcome.reward ?? [])] },
      progress_confidant: strangers,
      confidant_date: dates,
    });
    // The answer doesn't tell the spirit, which a drink may have raised.
    tellTravels(role);
  },

  CSFriendReceivedGift(role, { roleId }) {
    const from = receive(role, meant(role, roleId));
    role.reply("SCFriendReceivedGift", !!from.length, { roleId });
    if (!from.length) role.explain(leftToday(role) > 0 ? NOTHING_WAITS : ENOUGH_TAKEN);
  },

  CSFriendGiveGift(role, { roleId }) {
    const isGiven = give(role, meant(role, roleId));
    role.reply("SCFriendGiveGift", isGiven, { roleId });
    if (!isGiven) role.explain(ALL_GIVEN);
  },

  CSAllGiveAndReveived(role) {
    const everybody = familiesOf(role);
    const received_array = receive(role, everybody);
    const isGiven = give(role, everybody);
    if (isGiven || received_array.length) role.reply("SCAllGiveAndReveived", { received_array });
    else role.refuse("SCAllGiveAndReveived", ALL_GIVEN);
  },
};

export function afterwards(role: Role): void {
  if (!isOpenTo(role, EsystemType.TRAVEL)) return;
  const hasGifts = leftToday(role) > 0 && familiesOf(role).some(({ received }) => received === Gift.waits);
  const places = [...(travelsOf(role).isFresh ? [ROLL] : []), ...(hasGifts ? [GIFTS] : [])];
  setBadge(role, EsystemType.TRAVEL, places.length > 0, places);
}

export const commands: Feature["commands"] = {
  /** `selectTravel 4003`: that adventure waits on the next visit of the map. */
  selectTravel: (role, [id]) => travelsOf(role).await(Number(id)),
  /** `travel 20` gives the spirit of 20 pills. */
  travel: (role, [spirit]) => travelsOf(role).refresh(Number(spirit) || 1),
};
