import { pairIn, pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CItem, CShop } from "../../../src/data/tables";
import { LuckyConst } from "../../../src/game/luckyDraw/LuckyConst";
import { DAY_MS } from "../../../src/platform/time/units";
import { getOrMake } from "../../../src/platform/util/getOrMake";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { arrive, bringsSomebody, isThere } from "../arrivals";
import { setBadgesIn } from "../badges";
import { countDeed, deeds } from "../deeds";
import { type Feature, perRole } from "../Feature";
import type { GameServer } from "../GameServer";
import type { Role } from "../Role";
import { announce } from "../Talk";
import { isOpenTo } from "../unlocks";
import { luckOf, type Win, WishingPond } from "../WishingPond";

const { LuckLoot } = EsystemType;
const { Lottery_Tickets, servantCoint } = BagConsts;
/** Places with a badge. */
const [WISHES, SHOP] = [1, 2];
/** For this many days, a single ticket is enough for a new player's badge. */
const NEW_DAYS = 3;
/** `CChatNotice`, `CText` */
const [WON, TICKETS_LACK] = [8, 438001];
const TEN = 2;
const NEIGHBOURS_MS = 20_000;

const ponds = new WeakMap<GameServer, WishingPond>();

/** The town's pond. Once it has been asked for, neighbours make wishes while players are in the game. */
const pondOf = ({ server }: Role) =>
  getOrMake(ponds, server, () => {
    const pond = new WishingPond(server);
    const goOn = () => {
      if ([...server.roles.values()].some(({ session }) => session)) spread(pond.neighbourWishes());
      server.after(NEIGHBOURS_MS, goOn);
    };
    server.after(NEIGHBOURS_MS, goOn);
    return pond;
  });

/** Tells the town of a rare prize. */
function spread({ who, prize: [itemId, count], isRare }: Win): void {
  const name = CItem.take(itemId)?.itemName ?? "";
  if (isRare) announce(who, WON, [who.name, count > 1 ? `${name}x${count}` : name]);
}

/** How many wins there had been when the player last heard of some. */
const heardBy = perRole((role) => ({ wins: pondOf(role).made }));

const record = ({ who, prize: [itemId, itemCount] }: Win) => ({ roleName: who.name, itemId, itemCount });

function luckAndWinners(role: Role, since = 0) {
  const pond = pondOf(role);
  heardBy(role).wins = pond.made;
  return { luckyValue: luckOf(role).value, Recordings: pond.since(since).map(record) };
}

const seenBy = perRole(() => ({ affordable: 0 }));

/** How many people in the lucky shop would come for the coins that the player has. */
const affordable = (role: Role): number =>
  rowsOf(CShop).filter(({ price, goods }) => {
    const [coin, count] = pairIn(price);
    if (coin !== servantCoint || count > role.bag.count(coin)) return false;
    return !isThere(role, pairsIn(goods)[0]?.[0] ?? 0);
  }).length;

export function afterwards(role: Role): void {
  if (!isOpenTo(role, LuckLoot)) return;
  const isNew = role.server.now() - role.created <= NEW_DAYS * DAY_MS;
  const needed = isNew ? 1 : LuckyConst.tenLotteryCost;
  setBadgesIn(role, LuckLoot, role.bag.count(Lottery_Tickets) >= needed, [WISHES]);
  const seen = seenBy(role);
  const now = affordable(role);
  if (now > seen.affordable || !now) setBadgesIn(role, LuckLoot, now > 0, [SHOP]);
  seen.affordable = now;
}

export const answers: Feature["answers"] = {
  CSrealTimeRecordingOrLuckyValue: (role) =>
    role.send("SCrealTimeRecordingOrLuckyValue", luckAndWinners(role)),

  CSdoLottery(role, { type }) {
    const [wishes, cost] = type === TEN ? [10, LuckyConst.tenLotteryCost] : [1, 1];
    if (!isOpenTo(role, LuckLoot) || !role.bag.pay([[Lottery_Tickets, cost]]))
      return role.refuse("SCresultOfLottery", TICKETS_LACK);
    const pond = pondOf(role);
    const { wins } = heardBy(role);
    const prizes = Array.from({ length: wishes }, () => {
      const win = pond.wish(role);
      spread(win);
      arrive(role, win.prize[0]);
      return win.prize;
    });
    role.reply("SCresultOfLottery", luckAndWinners(role, wins));
    role.bag.reward(prizes);
    // The cards of people who have come don't stay in the bag.
    role.bag.pay(prizes.filter(([itemId]) => bringsSomebody(itemId)));
    countDeed(role, deeds.wish, wishes);
  },
};

export const commands: Feature["commands"] = {
  /** `luck 98`: one more wish, and the next one brings the greatest prize. */
  luck(role, [value = "98"]) {
    luckOf(role).value = Number(value);
  },
};
