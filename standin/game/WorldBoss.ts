import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { settings } from "../../src/data/settings";
import { CActivity, CWorldBoss } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { MINUTE_MS } from "../../src/platform/time/units";
import { getOrMake } from "../../src/platform/util/getOrMake";
import type { Pair } from "./Bag";
import type { GameServer } from "./GameServer";
import { heroesOf } from "./Heroes";
import { isRunning, type Opening, openingOf } from "./hours";
import type { Fields } from "./messages";
import { strengthOfTown } from "./neighbours";
import type { Role } from "./Role";
import { RewardFor, ruinReward } from "./ruinRewards";
import { Sorties } from "./Sorties";

export const BOSS = 301;
const WHOLE = 10_000;
/** The boss's life in the table is meant for this long, and for a young town. The console can let it come for less. */
const USUAL_MINUTES = 100;
/** Neighbours act in steps of this. */
const STEP_MS = 10_000;
/** Neighbours change heroes and factors by this stride, so that strong and weak blows alternate. */
const STRIDE = 17;

interface Part {
  damage: number;
  lastBlow: number;
  readonly sorties: Sorties;
}

/** When a neighbour comes, how many steps he takes from blow to blow, and where on the gauge he begins. */
function temper(index: number) {
  return {
    comes: (index * 13) % 90,
    pause: 5 + ((index * 7) % 11),
    aim: (index * 37) % 100,
  };
}

/** The factor of the gauge at a share of its width. */
function factorAt(share: number): number {
  const { wheelWeights, wheelFactors } = settings;
  let left = share * wheelWeights.reduce((sum, weight) => sum + weight, 0);
  const sector = wheelWeights.findIndex((weight) => {
    left -= weight;
    return left < 0;
  });
  return wheelFactors[sector] ?? 1;
}

/** The boss of one opening, whom the whole town attacks. */
export class BossFight {
  readonly monster: number;
  readonly life: number;
  hitPoints: number;
  victor: Role | undefined;
  /** Its rewards have been given. */
  isSettled = false;
  /** Players are watching: neighbours then strike at fixed moments, never together with a player. */
  isWatched = false;
  private readonly parts = new Map<Role, Part>();
  /** Steps of the neighbours that have been taken. */
  private steps = 0;

  constructor(
    private readonly server: GameServer,
    readonly opening: Opening,
  ) {
    const [monster = 0, life = 0] = numbersIn(CActivity.take(BOSS)?.parameter);
    this.monster = monster;
    const minutes = (opening.closeTime - opening.openTime) / MINUTE_MS;
    const town = strengthOfTown(server, opening.openTime);
    this.life = this.hitPoints = Math.round((life * town * minutes) / USUAL_MINUTES);
  }

  get isRunning(): boolean {
    return (
      isRunning(this.server, this.opening) && openingOf(this.server, BOSS).openTime === this.opening.openTime
    );
  }

  partOf(role: Role): Part {
    return getOrMake(this.parts, role, () => ({
      ...{ damage: 0, lastBlow: 0 },
      sorties: new Sorties(this.server, settings.bossRestSeconds),
    }));
  }

  damageOf = (role: Role): number => this.parts.get(role)?.damage ?? 0;

  /** The neighbours do what they would have done by now. */
  goOn(): void {
    const { openTime, closeTime } = this.opening;
    const due = Math.floor((Math.min(this.server.now(), closeTime) - openTime) / STEP_MS);
    for (; this.steps < due && this.hitPoints > 0; this.steps++) {
      for (const [i, one] of this.server.neighbours.entries()) {
        const { comes, pause, aim } = temper(i);
        if (this.steps < comes || (this.steps - comes) % pause) continue;
        const { list } = heroesOf(one);
        const hero = list[(((this.steps - comes) / pause) * STRIDE) % list.length];
        const factor = factorAt(((aim + this.steps * STRIDE) % 100) / 100);
        this.strike(one, hero?.makeMoney ?? 0, factor, openTime + this.steps * STEP_MS);
      }
    }
  }

  private strike(role: Role, power: number, factor: number, at: number): void {
    if (this.hitPoints <= 0) return;
    const damage = Math.min(this.hitPoints, Math.floor(power * factor));
    const part = this.partOf(role);
    part.damage += damage;
    part.lastBlow = at;
    this.hitPoints -= damage;
    if (this.hitPoints <= 0) this.victor = role;
  }

  /** An attack of a player; nothing if the hero can't go. */
  attack(role: Role, heroId: number, magnification: number): Fields<proto.DgStruct> | undefined {
    const hero = heroesOf(role).find(heroId);
    const factor = magnification / WHOLE;
    const { sorties } = this.partOf(role);
    const isPossible = this.isRunning && this.hitPoints > 0 && settings.wheelFactors.includes(factor);
    if (!hero || !isPossible || sorties.left(heroId) <= 0) return undefined;
    this.strike(role, hero.makeMoney, factor, this.server.now());
    return sorties.go(heroId);
  }

  /** Everybody who has hurt the boss, the strongest first. */
  get ranking(): readonly Role[] {
    return [...this.parts]
      .filter(([, { damage }]) => damage > 0)
      .sort(([, a], [, b]) => b.damage - a.damage)
      .map(([role]) => role);
  }

  /** Everybody who has struck the boss, the latest first. */
  get attackers(): readonly Role[] {
    return [...this.parts]
      .filter(([, { lastBlow }]) => lastBlow)
      .sort(([, a], [, b]) => b.lastBlow - a.lastBlow)
      .map(([role]) => role);
  }

  /** What the box of a player holds, by the share of the boss's life that he has taken. */
  boxOf(role: Role): readonly Pair[] {
    return ruinReward(RewardFor.share, (this.damageOf(role) / this.life) * WHOLE);
  }
}

/** What a place on the board of damage brings. */
export function rewardOfPlace(place: number): readonly Pair[] {
  return pairsIn(rowsOf(CWorldBoss).findLast(({ rankMin }) => rankMin <= place)?.reward);
}

const fights = new WeakMap<GameServer, BossFight>();

/** Whether the boss of an opening is known to have fallen, without working out what neighbours have done since. */
export const hasFallen = (server: GameServer, { openTime }: Opening): boolean => {
  const fight = fights.get(server);
  return fight?.opening.openTime === openTime && fight.hitPoints <= 0;
};

/** The fight that is on, or the last one until another begins. */
export function bossOf(server: GameServer): BossFight {
  const opening = openingOf(server, BOSS);
  let fight = fights.get(server);
  const isNew = opening.openTime <= server.now() && fight?.opening.openTime !== opening.openTime;
  if (!fight || isNew) {
    fight = new BossFight(server, opening);
    fights.set(server, fight);
  }
  if (!fight.isWatched) fight.goOn();
  return fight;
}
