import { rowsOf } from "../../src/data/rows";
import { CBanquet, CBeauty, CGuest, CIdentityGrade, CRobot } from "../../src/data/tables";
import { BanquetConst, EBanquestType } from "../../src/game/feasts/BanquetConst";
import { popularityOf as worthOfGift } from "../../src/game/feasts/popularity";
import { ShopCoinType } from "../../src/game/shops/ShopConsts";
import { proto } from "../../src/net/proto";
import { MINUTE_MS } from "../../src/platform/time/units";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { asItems, type Pair } from "./Bag";
import { confidantsOf } from "./Confidants";
import { perRole } from "./Feature";
import { familiesOf } from "./families";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { grownOf } from "./Marriages";
import type { Fields } from "./messages";
import type { Role } from "./Role";

type Card = Fields<proto.SimpleRoleData>;
export type Occasion = Fields<proto.BanquetObj>;

interface Guest {
  readonly card: Card;
  readonly popularity: number;
}

export interface Arrival extends Guest {
  /** Which of the gifts, from 1 on. */
  readonly gift: number;
}

/** What each of the three gifts adds to a feast's popularity, before the guest's own bonus. */
const worths = [10, 30, 100];
const { SHENGWANG } = BagConsts;
/** Popularity for one coin. */
const COIN_PRICE = 4;
const OWN_SERVER = 1;
const SERVERS = 36;
/** The feasts that neighbours host at any time, by `CBanquet`. When one ends, another of its kind follows. */
const tables = [2, 7, 1, 4, 5, 6, 2, 3, 1, 4, 7];
const { TYPE_1: DESCENDANT, TYPE_2: HERO, TYPE_3: CONFIDANT, TYPE_4: HOUSE } = BanquetConst;
const { CROSS_TYPE, MY_TYPE, FRIEND_TYPE } = BanquetConst;

export const isOver = ({ start, kind }: Feast, now: number): boolean => now >= start + kind.last * MINUTE_MS;

/** What all feasts of a host have brought so far. */
export const fameOf = perRole(() => ({ popularity: 0 }));

/** A host, what is celebrated, and who has come. */
export class Feast {
  readonly guests: Guest[] = [];
  reward: Pair[] = [];

  constructor(
    readonly id: string,
    readonly kind: Readonly<CBanquet>,
    readonly host: Role,
    readonly start: number,
    readonly occasion?: Occasion,
    /** The server on which the host lives. */
    private readonly hostServer = OWN_SERVER,
  ) {}

  get popularity(): number {
    return this.guests.reduce((sum, { popularity }) => sum + popularity, 0);
  }
  get isFull(): boolean {
    return this.guests.length >= this.kind.limit;
  }
  get isForAllServers(): boolean {
    return this.kind.bagPage === EBanquestType.CROSSSERVIE;
  }

  has(id: string): boolean {
    return this.host.id === id || this.guests.some(({ card }) => card.roleId === id);
  }

  seat(card: Card, popularity: number): void {
    this.guests.push({ card, popularity });
    fameOf(this.host).popularity += popularity;
  }

  get message(): Fields<proto.BanquetMessage> {
    const { id, kind, host, start, occasion, guests, popularity, reward } = this;
    return {
      ...{ banquet_id: id, baseId: kind.id, time: start, popularity, r_obj: occasion },
      sim_role: { ...host.simple, serverNumber: this.hostServer },
      role_array: guests.map(({ card }) => card),
      // The most generous guest stands first.
      end_banquet_Guest_array: [...guests]
        .sort((a, b) => b.popularity - a.popularity)
        .map(({ card: { roleId, name }, popularity: gained }, i) => ({
          ...{ roleId, name, number: i + 1, popularity: gained },
        })),
      reward_array: asItems(reward),
    };
  }

  /** The feast's entry in a player's list. */
  listed(role: Role): Fields<proto.Banquet> {
    const { banquet_id, baseId, time, popularity, sim_role } = this.message;
    const isFriend = familiesOf(role).some(({ head }) => head === this.host);
    return {
      ...{ banquet_id, baseId, time, popularity, sim_role },
      type: this.isForAllServers ? CROSS_TYPE : isFriend ? FRIEND_TYPE : MY_TYPE,
      num: this.guests.length,
      joinIn: this.guests.some(({ card }) => card.roleId === role.id) ? 1 : 0,
    };
  }
}

/** What a gift of this guest does for a feast, as `SCBanquetPopularity` tells it. */
export function popularityOf(role: Role): Fields<proto.SCBanquetPopularity> {
  const [level_one, level_two, level_three] = worths;
  return {
    ...{ level_one, level_two, level_three },
    hero_plus: heroesOf(role).list.length * 100,
    noble_plus: confidantsOf(role).list.length * 150,
    identity_plus: CIdentityGrade.take(role.level)?.Banquet_plus ?? 0,
  };
}

/** The popularity that a gift brings, as the guest was told before choosing. */
export const worthOf = (role: Role, gift: number): number =>
  worthOfGift(Object.assign(new proto.SCBanquetPopularity(), popularityOf(role)), gift) ?? 0;

export const thanksFor = (popularity: number): Pair[] => [
  [ShopCoinType.yan_hui, Math.max(1, Math.round(popularity / COIN_PRICE))],
];

/** The gift that a neighbour brings: the higher his VIP level and grade, the better. */
const giftOf = ({ vip, level }: Role): number => (vip > 3 ? 3 : vip || level > 9 ? 2 : 1);

/** All feasts of a server. */
export class Feasts {
  /** The neighbours' feasts, by table. */
  private readonly laid = new Map<number, Feast>();
  private readonly own = new Map<Role, Feast>();
  private count = 0;

  constructor(private readonly server: GameServer) {}

  get all(): Feast[] {
    return [...this.ofNeighbours, ...this.own.values()];
  }
  get ofNeighbours(): Feast[] {
    for (const [table, kindId] of tables.entries()) this.lay(table, kindId);
    return [...this.laid.values()];
  }

  find(id: string): Feast | undefined {
    return this.all.find((feast) => feast.id === id);
  }
  of(role: Role): Feast | undefined {
    return this.own.get(role);
  }

  host(role: Role, kind: Readonly<CBanquet>, occasion?: Occasion): Feast {
    const feast = new Feast(this.newId(), kind, role, this.server.now(), occasion);
    this.own.set(role, feast);
    return feast;
  }

  /** Ends a feast, and rewards its host by what the guests have brought. */
  end(feast: Feast): void {
    const { host, popularity } = feast;
    this.own.delete(host);
    feast.reward = [
      [ShopCoinType.yan_hui, 20 + Math.round(popularity / 2)],
      [SHENGWANG, feast.guests.length * 5],
    ];
    host.bag.give(feast.reward);
  }

  /** Who comes next: by turns a friend of the host's family, any neighbour, or a stranger. */
  nextGuest(feast: Feast): Arrival | undefined {
    const { server } = this;
    const free = (role: Role) => !feast.has(role.id);
    const family = familiesOf(feast.host).find(({ head }) => !head.isPlayer && free(head))?.head;
    const strangers = rowsOf(CRobot).filter(({ id }) => !feast.has(`-${id}`));
    if (feast.guests.length % 4 === 3 && strangers.length) {
      const { id, robot_name: name, head, vip_lv: vipLevel } = server.pick(strangers);
      const card = { roleId: `-${id}`, name, headId: Number(head), vipLevel, serverNumber: 0 };
      return { card, gift: 1, popularity: worths[0] ?? 0 };
    }
    const guest =
      (feast.guests.length % 2 ? undefined : family) ?? server.pick(server.neighbours.filter(free));
    if (!guest) return undefined;
    return { card: guest.simple, gift: giftOf(guest), popularity: worthOf(guest, giftOf(guest)) };
  }

  private newId(): string {
    return `feast-${this.server.opened % 1_000_000}-${++this.count}`;
  }

  /** Begins another feast at a table when the last one is over. The very first ones are already under way. */
  private lay(table: number, kindId: number): void {
    const { server } = this;
    const now = server.now();
    const before = this.laid.get(table);
    const kind = CBanquet.take(kindId);
    if (!kind) return;
    if (!before || isOver(before, now)) {
      const seed = table * 9 + this.count * 4 + 2;
      const host = server.neighbours[seed % server.neighbours.length] as Role;
      const gone = before ? 0 : kind.last * MINUTE_MS * (((table * 3) % 7) / 10);
      const home = kind.bagPage === EBanquestType.CROSSSERVIE ? 2 + (seed % SERVERS) : OWN_SERVER;
      this.laid.set(
        table,
        new Feast(this.newId(), kind, host, now - gone, celebrate(host, kind.id, seed), home),
      );
    }
    this.fill(this.laid.get(table) as Feast, table);
  }

  /** Seats the neighbours who have come by now. Some feasts are full early, others never. */
  private fill(feast: Feast, table: number): void {
    const { neighbours } = this.server;
    const passed = (this.server.now() - feast.start) / (feast.kind.last * MINUTE_MS);
    const due = feast.kind.limit * Math.min(1, 0.25 + passed * (0.5 + (table % 4) * 0.2));
    for (
      let i = table * 11;
      feast.guests.length < Math.floor(due) && i < table * 11 + 2 * neighbours.length;
      i++
    ) {
      const guest = neighbours[(i * 7) % neighbours.length] as Role;
      if (feast.has(guest.id)) continue;
      const serverNumber = feast.isForAllServers ? 1 + ((i * 5) % SERVERS) : OWN_SERVER;
      feast.seat({ ...guest.simple, serverNumber }, worthOf(guest, giftOf(guest)));
    }
  }
}

const feasts = new WeakMap<GameServer, Feasts>();
export const feastsOf = ({ server }: Pick<Role, "server">): Feasts =>
  getOrMake(feasts, server, () => new Feasts(server));

/** What a neighbour's feast of this kind celebrates. */
function celebrate(host: Role, kindId: number, seed: number): Occasion | undefined {
  const { BANQUETID_5, BANQUETID_6, BANQUETID_7 } = BanquetConst;
  if (kindId === BANQUETID_5) {
    const confidants = rowsOf(CBeauty);
    return forConfidant(confidants[seed % confidants.length]?.id ?? 0, 60 * host.level);
  }
  if (kindId === BANQUETID_6) return forFloor(host.mansionId);
  const child = grownOf(host)[seed % 2]?.child;
  return kindId === BANQUETID_7 && child ? forChild(child) : undefined;
}

export const forConfidant = (id: number, value: number): Occasion => ({
  ...{ baseId: BanquetConst.BANQUETID_5, objType: CONFIDANT, id, value },
});
export const forHero = (role: Role, id: number): Occasion => ({
  ...{ baseId: BanquetConst.BANQUETID_7, objType: HERO, id, name: CGuest.take(id)?.guestName },
  value: heroesOf(role).find(id)?.intell,
});
export const forFloor = (id: number): Occasion => ({
  ...{ baseId: BanquetConst.BANQUETID_6, objType: HOUSE, id },
});
export const forChild = ({
  pupilName,
  showId,
  sex,
  graduate_joy,
  moneySpeed,
}: Fields<proto.pupil>): Occasion => ({
  ...{ baseId: BanquetConst.BANQUETID_7, objType: DESCENDANT, name: pupilName },
  ...{ sId: showId, sex, job: graduate_joy, value: moneySpeed },
});

/** What a player knows of feasts. */
export const diaryOf = perRole((role) => ({
  /** The player's own house may be celebrated at any time. */
  invitations: [{ ...forFloor(role.mansionId), pass: 1 }] as Occasion[],
  /** The invitations as last sent to the player: requests name a place in this list. */
  told: [] as readonly Occasion[],
  records: [] as Fields<proto.BanquetMessage>[],
  settlement: undefined as Fields<proto.BanquetMessage> | undefined,
  quick: { selectQuick: 0, selectIndex: 0 },
  /** By neighbour: how often they came, and how often the player went to them. */
  visits: new Map<string, { join_in: number; join_out: number }>(),
}));

export const visitsOf = (role: Role, id: string) =>
  getOrMake(diaryOf(role).visits, id, () => ({ join_in: 0, join_out: 0 }));

export function invitationsOf(role: Role): readonly Occasion[] {
  const diary = diaryOf(role);
  const now = role.server.now();
  diary.invitations = diary.invitations.filter(({ pass, time = 0 }) => pass || time > now);
  return diary.invitations;
}
