import { pairsIn } from "../../../src/data/lists";
import { CBanquet, CItem } from "../../../src/data/tables";
import { EBanquestType, HostBy } from "../../../src/game/feasts/BanquetConst";
import { MINUTE_MS } from "../../../src/platform/time/units";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { asItems } from "../Bag";
import { setBadge } from "../badges";
import { countDeed, deeds } from "../deeds";
import {
  type Arrival,
  diaryOf,
  type Feast,
  feastsOf,
  forHero,
  invitationsOf,
  type Occasion,
  popularityOf,
  thanksFor,
  visitsOf,
  worthOf,
} from "../Feasts";
import type { Feature } from "../Feature";
import { grant } from "../invitations";
import { follow } from "../Races";
import type { Role } from "../Role";
import { announce, chatter } from "../Talk";
import { isOpenTo } from "../unlocks";

/** `CChatNotice` */
const INVITES = 3;
/** `CText` */
const [IS_SHORT, IS_OVER, IS_FULL] = [420005, 420007, 420008];
const [FIRST_GUEST_MS, BETWEEN_GUESTS_MS] = [6000, 25_000];
const KEPT = 20;

const toasts = [
  "[0]家的酒，我先替大夥兒嚐了，沒毒，好喝！",
  "多謝[0]款待，我坐離燒雞最近的那桌。",
  "[0]這排場，我回去得把自家宴席再添兩道菜。",
  "誰坐了我的位子？[0]說好給我留窗邊的！",
];

const welcomes = [
  "[0]來了！上座，上好酒！",
  "[0]大駕光臨，小宅蓬蓽生輝。",
  "[0]，您這份禮，夠我多請三桌人。",
];

const say = (who: Role, lines: readonly string[], to: Role) =>
  chatter(who, who.server.pick(lines).replace("[0]", to.name));

/** Neighbours come one by one, as long as there are seats. */
function expectGuest(feast: Feast, inMs: number): void {
  const { host } = feast;
  host.server.after(inMs, () => {
    if (feastsOf(host).of(host) !== feast || feast.isFull) return;
    bringGuest(feast);
    expectGuest(feast, BETWEEN_GUESTS_MS * (0.5 + host.server.random()));
  });
}

function bringGuest(feast: Feast): void {
  const { host } = feast;
  const guest = feastsOf(host).nextGuest(feast);
  if (!guest) return;
  receive(feast, guest);
  const neighbour = host.server.role(guest.card.roleId ?? "");
  if (neighbour && feast.guests.length % 3 === 1) say(neighbour, toasts, host);
}

/** Seats a guest. The host sees who comes, and with what gift; players who sit there already see it, too. */
function receive(feast: Feast, { card, gift, popularity }: Arrival): void {
  const { host, kind, id } = feast;
  const { roleId = "" } = card;
  const guests = [...host.server.roles.values()].filter((one) => one !== host && feast.has(one.id));
  feast.seat(card, popularity);
  for (const guest of guests) guest.send("SCBanquetMessage", { banquet_message: feast.message });
  host.send("SCJoinInBanquetWho", { banquet_id: id, baseId: kind.id, selectIndex: gift, sim_role: card });
  if (host.server.role(roleId)) visitsOf(host, roleId).join_in++;
  // The gift counts in the race for popularity, also while the host is away.
  follow(host);
}

function begin(role: Role, kind: Readonly<CBanquet>, occasion?: Occasion): Feast {
  const feast = feastsOf(role).host(role, kind, occasion);
  expectGuest(feast, FIRST_GUEST_MS);
  role.server.after(kind.last * MINUTE_MS, () => end(feast));
  return feast;
}

function end(feast: Feast): void {
  const { host } = feast;
  if (feastsOf(host).of(host) !== feast) return;
  feastsOf(host).end(feast);
  const diary = diaryOf(host);
  diary.settlement = feast.message;
  diary.records = [feast.message, ...diary.records].slice(0, KEPT);
  host.send("SCCalcBanquet", { calc_end_banquet: feast.message });
}

/** Pays for a feast, and returns its kind and its occasion; nothing if it can't be held. */
function prepare(role: Role, type: number, baseId: number): [Readonly<CBanquet>, Occasion?] | undefined {
  if (type === HostBy.cost) {
    const kind = CBanquet.take(baseId);
    const isMeant = kind?.bagPage === EBanquestType.WINE;
    return isMeant && role.bag.pay(pairsIn(kind.item)) ? [kind] : undefined;
  }
  const occasion = diaryOf(role).told[baseId];
  const kind = CBanquet.take(occasion?.baseId ?? 0);
  if (!kind || !occasion || !invitationsOf(role).includes(occasion)) return undefined;
  diaryOf(role).invitations = invitationsOf(role).filter((one) => one !== occasion);
  return [kind, occasion];
}

export function afterwards(role: Role): void {
  if (!role.session || !isOpenTo(role, EsystemType.Feast)) return;
  const isIdle = !feastsOf(role).of(role);
  setBadge(role, EsystemType.Feast, !!diaryOf(role).settlement || (isIdle && invitationsOf(role).length > 0));
}

export const answers: Feature["answers"] = {
  CSBanquetModuleData(role) {
    const { settlement, quick } = diaryOf(role);
    role.send("SCBanquetModuleData", {
      can_open_banquet_list: invitationsOf(role).map(({ baseId }) => ({ baseId })),
      calc_end_my_banquet: settlement,
      myCreateBanquet: feastsOf(role).of(role)?.message,
      ...quick,
    });
  },

  CSAllBanquet(role) {
    role.send("SCAllBanquet", { banquet_array: feastsOf(role).all.map((feast) => feast.listed(role)) });
  },

  CSBanquetMessage(role, { banquet_id }) {
    const feast = feastsOf(role).find(banquet_id);
    role.send("SCBanquetMessage", { banquet_message: feast?.message });
    if (!feast) role.explain(IS_OVER);
  },

  CSBanquetPopularity: (role) => role.send("SCBanquetPopularity", popularityOf(role)),

  CSSaveQuickJoinInBanquet(role, choice) {
    diaryOf(role).quick = choice;
    role.send("SCSaveQuickJoinInBanquet", choice);
  },

  CSJoinBanquet(role, { banquet_id, selectIndex }) {
    const feast = feastsOf(role).find(banquet_id);
    const gift = pairsIn(feast?.kind.cost)[selectIndex - 1];
    if (!feast) return role.refuse("SCJoinBanquet", IS_OVER);
    if (feast.has(role.id) || !gift) return role.refuse("SCJoinBanquet");
    if (feast.isFull) {
      role.send("SCBanquetMessage", { banquet_message: feast.message });
      return role.refuse("SCJoinBanquet", IS_FULL);
    }
    // The client's quick join chooses a gift without looking into the bag.
    if (!role.bag.pay([gift]))
      return role.refuse("SCJoinBanquet", IS_SHORT, CItem.take(gift[0])?.itemName ?? "");
    const popularity = worthOf(role, selectIndex);
    const thanks = thanksFor(popularity);
    receive(feast, { card: role.simple, gift: selectIndex, popularity });
    role.bag.give(thanks);
    visitsOf(role, feast.host.id).join_out++;
    countDeed(role, deeds.attendFeast);
    role.reply("SCJoinBanquet", {
      banquet_message: feast.message,
      popularity,
      reward_array: asItems(thanks),
    });
    role.server.after(FIRST_GUEST_MS, () => say(feast.host, welcomes, role));
  },

  CSCreateBanquetInConsumeItem(role, { type, baseId }) {
    const plan = feastsOf(role).of(role) ? undefined : prepare(role, type, baseId);
    if (!plan) return role.refuse("SCCreateBanquetInConsumeItem");
    const feast = begin(role, ...plan);
    countDeed(role, deeds.hostFeast);
    role.reply("SCCreateBanquetInConsumeItem", { banquet_message: feast.message });
    announce(role, INVITES, [role.name, feast.kind.keyId]);
  },

  CSClearUpCalcBanquetRecord(role) {
    diaryOf(role).settlement = undefined;
  },

  CSBanquetRecoil: (role) => role.send("SCBanquetRecoil", { recoil_banquet: diaryOf(role).records }),

  CSBanquetRoleJoinInData(role) {
    const data_array = [...diaryOf(role).visits].map(([id, counts]) => ({
      ...{ role_data: role.server.role(id)?.simple, ...counts },
    }));
    role.send("SCBanquetRoleJoinInData", { data_array });
  },

  CSBanquetObjList(role) {
    diaryOf(role).told = invitationsOf(role);
    role.send("SCBanquetObjList", { banquet_obj_list: diaryOf(role).told });
  },
};

export const commands: Feature["commands"] = {
  /** `feast 2`: the player hosts one of that kind. */
  feast(role, [kindId = "2"]) {
    const kind = CBanquet.take(Number(kindId));
    if (kind) begin(role, kind);
  },
  /** `guests 5`: that many guests come to the player's feast at once. */
  guests(role, [count = "1"]) {
    const feast = feastsOf(role).of(role);
    for (let i = 0; feast && i < Number(count) && !feast.isFull; i++) bringGuest(feast);
  },
  /** The player's feast is over. */
  feastend(role) {
    const feast = feastsOf(role).of(role);
    if (feast) end(feast);
  },
  /** `occasion 2001`: that hero is worth a feast. */
  occasion(role, [hero = "2001"]) {
    grant(role, forHero(role, Number(hero)));
  },
};
