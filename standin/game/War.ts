import { settings } from "../../src/data/settings";
import { CInspire } from "../../src/data/tables";
import { ShopCoinType } from "../../src/game/shops/ShopConsts";
import { BusinessConsts, BusinessWarBattleType } from "../../src/game/war/BusinessConsts";
import type { Worth } from "../../src/game/war/challenges";
import type { proto } from "../../src/net/proto";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { asItems, type Pair } from "./Bag";
import { setBadgesIn } from "./badges";
import { countDeed, deeds } from "./deeds";
import { perRole } from "./Feature";
import { fallen, fight, type LineUp, lineUp, lineUpOf, powerOf } from "./fights";
import { giftBagsOf, Moment } from "./GiftBags";
import { heroesOf } from "./Heroes";
import type { Fields } from "./messages";
import { helped, policies } from "./policies";
import type { Role } from "./Role";
import { findRivals, type Rival, rivalFrom } from "./rivals";
import { TAX_DEED } from "./TaxOffice";

const INSPIRATION = 3;
const WHOLE = 10_000;
/** How often a day a hero can fight again after a rest. */
const RESTS = 2;
const MOST_USES = 3;
/** What the first inspiration costs, in seconds of the player's income; each further one as much more. */
export const INSPIRE_SECONDS = 60;
const { Sliver_Coin } = BagConsts;
const LETTER = 3002;
const SILVER_SECONDS = 90;
const DEEDS = 3;
/** With every third victory in a row, the heroes come home stronger, by this share. */
const [HARDENS_EVERY, HARDENS_BY] = [3, 0.01];
const { type1: PROVOKED, type2: CHALLENGED, type3: IN_RETURN, type4: CHASED } = BusinessWarBattleType;
const UNREAD = 1;

const times = (factor: number): Worth => ({ spoils: factor, factor });

/** The rivals to choose from, and the heroes who will fight them. */
interface Match {
  readonly type: number;
  readonly heroIds: readonly number[];
  /** How many fights it counts for. */
  readonly uses: number;
  readonly worth: Worth;
  readonly rivals: readonly Rival[];
  /** The item that a challenge costs. */
  readonly letter: number | undefined;
  inspired: number;
}

interface Attack extends Fields<proto.ComBattleReportData> {
  readonly reportId: string;
  readonly by: Role;
  /** The heroes with whom he came. */
  readonly lineUp: LineUp;
  /** The fight as the player sees it. */
  readonly rounds: proto.BattleRoundData;
  enemyComBattleScore: number;
  read: number;
}

export interface Outcome {
  readonly rival: Rival;
  /** What the player hears. */
  readonly result: Fields<proto.SCComFight>;
  /** Heroes of the other side who fell. */
  readonly defeatNum: number;
}

/** A player's business war: heroes who tire, rivals to choose from, and attacks of others. */
export class War {
  match: Match | undefined;
  /** Told again to a player whom it didn't reach. */
  private lastOutcome: Outcome | undefined;
  /** Victories in a row. */
  streak = 0;
  readonly attacks: Attack[] = [];
  /** Neighbours whom the player has beaten, and who may come back, by their ids. */
  readonly beaten = new Map<string, Rival>();
  /** How often the player has paid back each attacker. */
  readonly returned = new Map<string, number>();
  private readonly tired = new Map<number, { cd: number; leftTimes: number; coolingCount: number }>();

  constructor(private readonly role: Role) {}

  private get now(): number {
    return Math.floor(this.role.server.now() / 1000);
  }

  // --- heroes ---

  /** The heroes who have fought today. */
  get heroes(): Fields<proto.BattleGuestData>[] {
    const restedFrom = this.now - (settings.restSeconds[1] ?? 0);
    for (const state of this.tired.values()) {
      if (!state.cd || state.cd > restedFrom) continue;
      state.cd = 0;
      state.coolingCount--;
      state.leftTimes = settings.heroChallenges;
    }
    return [...this.tired].map(([guestId, state]) => ({ guestId, ...state }));
  }

  private usesLeft(heroId: number): number {
    return this.heroes.find(({ guestId }) => guestId === heroId)?.leftTimes ?? settings.heroChallenges;
  }

  private tire(heroId: number, uses: number): void {
    const leftTimes = Math.max(0, this.usesLeft(heroId) - uses);
    const { coolingCount = RESTS } = this.tired.get(heroId) ?? {};
    this.tired.set(heroId, { leftTimes, coolingCount, cd: !leftTimes && coolingCount ? this.now : 0 });
  }

  sleep(): void {
    this.tired.clear();
  }

  // --- rivals ---

  /** Looks for rivals of all strengths; the same heroes find the same ones again until they have fought. */
  seek(heroIds: readonly number[], uses: number): boolean {
    if (!this.canSend(heroIds, uses)) return false;
    const { match } = this;
    const isKnown = match?.type === 1 && match.uses === uses && String(match.heroIds) === String(heroIds);
    if (!isKnown) this.meet(1, heroIds, findRivals(this.role, this.powerOf(heroIds)), uses);
    this.tellMatch(isKnown);
    return true;
  }

  /** Whether these heroes can go: each of them once, and none who has to rest. */
  canSend(heroIds: readonly number[], uses = 1): boolean {
    const isOwn = (id: number) => !!heroesOf(this.role).find(id);
    const isFresh = new Set(heroIds).size === heroIds.length;
    return (
      heroIds.length > 0 &&
      isFresh &&
      uses >= 1 &&
      uses <= MOST_USES &&
      heroIds.every((id) => isOwn(id) && this.usesLeft(id) >= uses)
    );
  }

  /** Sets the rivals for the next fight. Inspiration that was paid for holds until then, whoever it is with. */
  meet(
    type: number,
    heroIds: readonly number[],
    rivals: readonly Rival[],
    uses = 1,
    worth = times(uses),
    letter?: number,
  ): void {
    this.match = { type, heroIds, rivals, uses, worth, letter, inspired: this.match?.inspired ?? 0 };
  }

  /** A rival who has attacked the player brings the same heroes again, all others bring their best ones. */
  rivalOf(roleId: string): Rival | undefined {
    const attack = this.attacks.findLast(({ by }) => by.id === roleId);
    if (attack) return { role: attack.by, lineUp: attack.lineUp };
    const other = this.role.server.role(roleId);
    return other && rivalFrom(other);
  }

  tellHeroes(type: number): void {
    this.role.send("SCComBattleGuestState", { type, batleGuestData: this.heroes });
  }

  tellMatch(isKnown = false): void {
    const { match } = this;
    if (!match) return;
    this.role.send("SCComMatch", {
      ...{ type: match.type, seach: isKnown ? 1 : 0, ...this.inspiration(1) },
      comMatch: match.rivals.map(({ role, lineUp }) => ({
        ...{ simRole: role.simple, otherGuestMonSpeed: powerOf(lineUp), batleGuestData: [...lineUp] },
      })),
    });
  }

  private lineUp(heroIds: readonly number[]): proto.BattleGuestData[] {
    return lineUp(heroIds.flatMap((id) => heroesOf(this.role).find(id) ?? []));
  }

  /** The power of heroes without inspiration. */
  powerOf(heroIds: readonly number[]): number {
    return powerOf(this.lineUp(heroIds));
  }

  /** The heroes who go now, with their inspiration. */
  private get inspiredLineUp(): proto.BattleGuestData[] {
    const factor = 1 + this.addition / WHOLE;
    return this.lineUp(this.match?.heroIds ?? []).map((hero) => ({
      ...hero,
      monSpeed: Math.floor(hero.monSpeed * factor),
    }));
  }

  // --- inspiration ---

  private get addition(): number {
    return (this.match?.inspired ?? 0) * (CInspire.take(INSPIRATION)?.inspire_effect ?? 0);
  }

  /** How many of `count` inspirations can still be had, and their price. */
  private offer(count: number): { count: number; price: number } {
    const done = this.match?.inspired ?? 0;
    const possible = Math.min(count, (CInspire.take(INSPIRATION)?.inspire_times ?? 0) - done);
    const steps = Array.from({ length: Math.max(0, possible) }, (_, i) => done + i + 1);
    const price = steps.reduce((sum, step) => sum + step * INSPIRE_SECONDS * this.role.moneySpeed, 0);
    return { count: steps.length, price };
  }

  priceOf(count: number): number {
    return this.offer(count).price;
  }

  inspire(asked: number): void {
    const { count, price } = this.offer(asked);
    if (this.match && count && this.role.bag.pay([[Sliver_Coin, price]])) this.match.inspired += count;
  }

  /** What the inspiration has come to, and the price of `count` more. */
  inspiration(count: number) {
    const { addition } = this;
    return {
      ...{ addition, myGuestMonSpeed: powerOf(this.inspiredLineUp) },
      perCost: this.priceOf(count),
    };
  }

  // --- fights ---

  /** Fights one of the rivals. Without a match, the last fight is told again. */
  attack(index: number): Outcome | undefined {
    if (this.match) this.lastOutcome = this.decide(this.match, index);
    return this.lastOutcome;
  }

  private decide(match: Match, index: number): Outcome | undefined {
    const { role } = this;
    const rival = match.rivals[index];
    if (!rival || !this.canSend(match.heroIds, match.uses)) return undefined;
    if (match.letter && !role.bag.pay([[match.letter, 1]])) return undefined;
    const lineUp = this.inspiredLineUp;
    const result = fight(lineUp, rival.lineUp, () => role.server.random());
    const { roundData, isWon } = result;
    for (const id of match.heroIds) this.tire(id, match.uses);
    this.match = undefined;
    this.streak = isWon ? this.streak + 1 : 0;
    countDeed(role, deeds.fight);
    if (match.type === IN_RETURN)
      this.returned.set(rival.role.id, (this.returned.get(rival.role.id) ?? 0) + 1);
    const gains = isWon ? this.collect(rival, match) : {};
    if (!isWon) giftBagsOf(role).offer(Moment.beaten);
    const type = match.type === CHASED ? CHALLENGED : match.type;
    if (rival.role.isPlayer) warOf(rival.role).record({ role, lineUp }, type, result, gains.otherScore);
    else if (isWon) this.beaten.set(rival.role.id, rival);
    const told = { conWin: this.streak, scoreMul: match.worth.factor, roundData, selectIndex: index };
    return { rival, result: { ...told, ...gains }, defeatNum: fallen(roundData) };
  }

  /**
   * What a victory brings. It grows faster than the rival's strength, so that inspiration pays, which itself takes
   * nothing away. Heroes who go without the best ones bring as much less as they are weaker.
   */
  private collect(rival: Rival, { heroIds, worth }: Match): Fields<proto.SCComFight> {
    const { role } = this;
    const theirs = powerOf(rival.lineUp);
    const gain = ((theirs / this.powerOf(heroIds)) * theirs) / powerOf(lineUpOf(role));
    const points = Math.ceil((20 + Math.min(this.streak, 10)) * gain) * worth.factor;
    const lost = Math.min(rival.role.reputation, Math.ceil(points / 2));
    role.change({ reputation: points });
    rival.role.change({ reputation: -lost });
    helped(role, policies.war, "reputation", points);
    const rewards: Pair[] = [
      [ShopCoinType.shang_zhan, Math.ceil(10 * gain) * worth.spoils],
      [TAX_DEED, DEEDS * worth.spoils],
      [Sliver_Coin, Math.ceil(SILVER_SECONDS * gain * role.moneySpeed) * worth.spoils],
    ];
    if (gain > 1) rewards.push([LETTER, 1]);
    role.bag.give(rewards);
    return {
      ...{ myScore: points, otherScore: lost },
      rewardData: asItems(rewards),
      guestRewardData: this.streak % HARDENS_EVERY ? [] : this.harden(heroIds),
    };
  }

  private harden(heroIds: readonly number[]): Fields<proto.GuestRewardStruct>[] {
    const heroes = heroesOf(this.role);
    return heroIds.flatMap((guestId) => {
      const hero = heroes.find(guestId);
      return hero ? { guestId, addMonSpeed: heroes.hone(hero, HARDENS_BY) } : [];
    });
  }

  /** A neighbour attacks the player, whose best heroes defend the house. */
  defend(rival: Rival): Attack {
    const { role } = this;
    const result = fight(rival.lineUp, lineUpOf(role), () => role.server.random());
    const lost = result.isWon ? Math.min(role.reputation, 5 + role.level) : 0;
    if (lost) role.change({ reputation: -lost });
    return this.record(rival, this.beaten.delete(rival.role.id) ? IN_RETURN : PROVOKED, result, lost);
  }

  /** Reports an attack to the player, who can see the fight from his own side. */
  private record(
    { role: by, lineUp }: Rival,
    type: number,
    { roundData, isWon }: ReturnType<typeof fight>,
    lost = 0,
  ): Attack {
    const rounds = { myGuest: roundData.otherGuest, otherGuest: roundData.myGuest };
    const attack: Attack = {
      reportId: `${this.role.id}${this.attacks.length + 1}`,
      ...{ by, lineUp, rounds, time: this.now, read: UNREAD },
      ...{ type, enemyComBattleScore: lost, killNum: isWon ? rounds.myGuest.length : 0 },
    };
    this.attacks.push(attack);
    this.tellNews();
    return attack;
  }

  tellNews(): void {
    const hasNews = this.attacks.some(({ read }) => read === UNREAD);
    const { REDMODUEL_2, REDMODUEL_5 } = BusinessConsts;
    setBadgesIn(this.role, EsystemType.BusinessWar, hasNews, [REDMODUEL_2, REDMODUEL_5]);
  }
}

export const warOf = perRole((role) => new War(role));
