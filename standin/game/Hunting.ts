import { rowsOf } from "../../src/data/rows";
import { CHunting } from "../../src/data/tables";
import { beastsOf } from "../../src/game/ruins/scenes";
import { ShopCoinType } from "../../src/game/shops/ShopConsts";
import type { proto } from "../../src/net/proto";
import type { Pair } from "./Bag";
import { passedOf } from "./days";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { isRunning, type Opening, openingOf } from "./hours";
import type { Fields } from "./messages";
import type { Role } from "./Role";
import { RewardFor, ruinReward } from "./ruinRewards";
import { Sorties } from "./Sorties";

export const HUNT = 302;
const ATTACKS_OF_LENT = 1;
/** How many members of the guild lend a hero at the beginning of a hunt, and at most. */
const [FIRST_LENDERS, MOST_LENDERS] = [3, 8];
/** A lent hero is at most this many times as strong as the player's best one, if his owner has such a hero. */
const TOO_STRONG = 4;
/** Places in a scene whose beasts guard a box. */
const guards = [3, 5];
const BOX_MS = 7 * 60_000;
const LUCKY = 3;

interface Box {
  readonly id: number;
  /** Who has won it; everybody may open it. */
  readonly by: Role;
  readonly reward: readonly Pair[];
}

interface Blow {
  readonly hero: Fields<proto.DgStruct>;
  readonly reward: readonly Pair[];
  readonly box: Box | undefined;
}

const powersOf = (role: Role) => heroesOf(role).list.map(({ makeMoney }) => makeMoney);

/** The way of one player through the ruins. It goes on where it ended, until all beasts are driven out. */
class Hunt {
  target = rowsOf(CHunting)[0] as Readonly<CHunting>;
  hitPoints = this.target.blood;
  coins = 0;
  lent: (Fields<proto.DgStruct> & { readonly dgId: number; count: number })[] = [];
  readonly opened = new Set<Box>();
  readonly sorties = new Sorties(this.role.server);

  constructor(private readonly role: Role) {}

  sleep(): void {
    this.sorties.clear();
    this.lent = [];
    this.coins = 0;
    if (this.hitPoints <= 0) this.face(1);
  }

  /** Puts the player in front of another beast; the developer console does so, too. */
  face(id: number): void {
    this.target = CHunting.take(id) ?? this.target;
    this.hitPoints = this.target.blood;
  }

  /** Lets another member of the guild lend a hero; false if nobody does. */
  lend(): boolean {
    const { guild } = this.role;
    const members = [...(guild?.members.keys() ?? [])].filter((one) => one !== this.role);
    const lender = members.find((one) => !this.lent.some(({ roleId }) => roleId === one.id));
    if (!lender || this.lent.length >= MOST_LENDERS) return false;
    const most = Math.max(...powersOf(this.role)) * TOO_STRONG;
    const heroes = [...heroesOf(lender).list].sort((a, b) => b.makeMoney - a.makeMoney);
    const { dgId, makeMoney: fight } =
      heroes.find(({ makeMoney }) => makeMoney <= most) ?? heroes.at(-1) ?? {};
    if (!dgId) return false;
    const owner = { roleId: lender.id, roleName: lender.name };
    this.lent.push({ ...owner, dgId, fight, count: 0, limit: ATTACKS_OF_LENT, coolingTime: 0 });
    return true;
  }

  begin(): void {
    while (this.lent.length < FIRST_LENDERS && this.lend());
  }

  attack(heroId: number, ownerId: string): Blow | undefined {
    const power = this.send(heroId, ownerId);
    const hero = this.lent.find(({ dgId, roleId }) => dgId === heroId && roleId === ownerId);
    if (!power || this.hitPoints <= 0) return undefined;
    if (hero) hero.count++;
    const record = hero ?? this.sorties.go(heroId);
    this.hitPoints = Math.max(0, this.hitPoints - power);
    return { hero: record, ...(this.hitPoints ? { reward: [], box: undefined } : this.win()) };
  }

  /** The strength of a hero's attack; 0 if he can't go. */
  private send(heroId: number, ownerId: string): number {
    const lent = this.lent.find(({ dgId, roleId }) => dgId === heroId && roleId === ownerId);
    if (lent) return lent.count < ATTACKS_OF_LENT ? (lent.fight ?? 0) : 0;
    const isOwn = !ownerId || ownerId === this.role.id;
    const hero = isOwn && this.sorties.left(heroId) > 0 && heroesOf(this.role).find(heroId);
    return hero ? hero.makeMoney : 0;
  }

  private win() {
    const { id, sceneType } = this.target;
    const reward = ruinReward(RewardFor.beast, id);
    const place = beastsOf(sceneType).indexOf(this.target) + 1;
    const box = guards.includes(place) ? boxesOf(this.role.server).add(this.role, sceneType) : undefined;
    if (box) this.opened.add(box);
    this.coins += coinsIn(reward);
    if (CHunting.take(id + 1)) this.face(id + 1);
    return { reward, box };
  }
}

const coinsIn = (reward: readonly Pair[]) =>
  reward.reduce((sum, [itemId, count]) => sum + (itemId === ShopCoinType.shou_lie ? count : 0), 0);

export const huntOf = perRole((role) => new Hunt(role));

/** Coins that somebody has won in the ruins today. Neighbours get as far as their heroes take them. */
export function coinsOf(role: Role): number {
  const { server } = role;
  if (!server.neighbours.includes(role)) return huntOf(role).coins;
  let left = 3 * passedOf(server) * powersOf(role).reduce((sum, power) => sum + power, 0);
  const felled = rowsOf(CHunting).filter(({ blood }) => {
    left -= blood;
    return left >= 0;
  });
  return felled.reduce((sum, { id }) => sum + coinsIn(ruinReward(RewardFor.beast, id)), 0);
}

/** The boxes of one opening of the ruins, for everybody. */
class Boxes {
  readonly list: Box[] = [];
  private found = 0;

  constructor(
    private readonly server: GameServer,
    readonly opening: Opening,
  ) {}

  add(by: Role, scene: number): Box {
    const box = { id: this.list.length + 1, by, reward: ruinReward(RewardFor.scene, scene) };
    this.list.push(box);
    return box;
  }

  /** Adds the boxes that neighbours have found by now. */
  goOn(): void {
    const { server, opening } = this;
    if (!isRunning(server, opening)) return;
    const due = 2 + Math.floor((server.now() - opening.openTime) / BOX_MS);
    for (; this.found < due; this.found++) {
      const by = server.neighbours[(this.found * 17 + server.today * 5 + 3) % server.neighbours.length];
      if (by) this.add(by, 1 + (this.found % 3));
    }
  }

  /** Notices of rare finds: the last thing in a box is the rare one. */
  get lucky(): Fields<proto.LuckyNoticeStruct>[] {
    return this.list
      .filter(({ id }) => id % LUCKY === 1)
      .map(({ by, reward }) => {
        const [itemBaseId, count] = reward.at(-1) ?? [0, 0];
        return { itemBaseId, count, simRole: by.simple };
      });
  }
}

const made = new WeakMap<GameServer, Boxes>();

export function boxesOf(server: GameServer): Boxes {
  const opening = openingOf(server, HUNT);
  let boxes = made.get(server);
  if (!boxes || (isRunning(server, opening) && boxes.opening.openTime !== opening.openTime)) {
    boxes = new Boxes(server, opening);
    made.set(server, boxes);
  }
  boxes.goOn();
  return boxes;
}
