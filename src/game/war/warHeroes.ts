// Heroes for a fight of the war, who tire and rest.
import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { settings } from "../../data/settings";
import type { proto } from "../../net/proto";
import type { Candidate } from "../../ui/choose/PeopleChooser";
import type { ServantData } from "../heroes/ServantData";
import { ServantUtil } from "../heroes/ServantUtil";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";

/** Fights after which a hero has to rest. */
export const MOST_FIGHTS = 3;

/** Milliseconds of server time; 0 for those who don't rest. */
export const restEnd = ({ cd }: proto.BattleGuestData) =>
  cd ? (cd + (settings.restSeconds[1] ?? 0)) * 1000 : 0;

/** A rest that is over gives new fights. */
export function settle(state: proto.BattleGuestData): proto.BattleGuestData {
  if (state.cd && restEnd(state) <= App.TimerMgr.serverUnixtime) {
    state.cd = 0;
    if (state.coolingCount > 0) state.leftTimes = MOST_FIGHTS;
  }
  return state;
}

/** What the server has told of a hero who has fought. */
function stateOf(heroId: number): proto.BattleGuestData | undefined {
  const state = BusinessWarData.menKeData?.get(heroId);
  return state && settle(state);
}

export const fightsLeft = (heroId: number): number => stateOf(heroId)?.leftTimes ?? MOST_FIGHTS;

const challengesLeft = (heroId: number) => stateOf(heroId)?.leftTimes ?? settings.heroChallenges;

/** A hero on the card of an appointment. Whatever changes is read anew each time. */
export class WarHero implements Candidate {
  readonly id: number;
  readonly name: string;
  readonly half: string;
  readonly head: string;
  readonly quality: number;
  readonly job: number;
  readonly value: string;

  constructor({ ID, Config, Quality, Type, makeMoney }: ServantData) {
    this.id = ID;
    this.name = Config?.guestName ?? "";
    this.half = Config?.half ?? "";
    this.head = Config?.head ?? "";
    this.quality = Quality;
    this.job = Type;
    this.value = `${makeMoney}`;
  }

  get restsUntil(): number {
    const state = stateOf(this.id);
    return state ? restEnd(state) : 0;
  }
  get times(): number {
    return this.restsUntil ? 0 : fightsLeft(this.id);
  }
  get note(): string {
    return this.restsUntil || this.times ? "" : "無次數";
  }
  get refusal(): string | undefined {
    if (this.restsUntil) return App.LangMgr.format(CTextId.cId_416032);
    return this.times ? undefined : App.LangMgr.format(CTextId.cId_416033);
  }
}

/** A hero who doesn't say why he can't come along. Only those who are away are dark. */
class QuietHero extends WarHero {
  get isAway(): boolean {
    return this.restsUntil > 0;
  }
  override get refusal(): string | undefined {
    return this.isAway || !this.times ? "" : undefined;
  }
}

/** A challenge doesn't wait: even a hero who rests comes along, as long as he has fights left. */
class Challenger extends QuietHero {
  override get restsUntil(): number {
    return 0;
  }
  override get times(): number {
    return challengesLeft(this.id);
  }
}

class Pursuer extends QuietHero {
  override get times(): number {
    return this.isAway ? 0 : challengesLeft(this.id);
  }
}

class TeamHero extends QuietHero {
  override get note(): string {
    if (this.isElsewhere) return "已編隊";
    return super.note && "無";
  }
  override get isAway(): boolean {
    return this.isElsewhere || super.isAway;
  }
  private get isElsewhere(): boolean {
    return BusinessUtil.Model.quickBattleData.otherTeamHeroIdArr.includes(this.id);
  }
}

enum Fitness {
  spent,
  resting,
  ready,
}
function fitnessOf(heroId: number): Fitness {
  const state = BusinessWarData.menKeData?.get(heroId);
  if (!state) return Fitness.ready;
  if (state.cd) return Fitness.resting;
  return state.leftTimes > 0 ? Fitness.ready : Fitness.spent;
}

/** Heroes who can fight come first; among equals, the best. */
function inOrder(job: number): ServantData[] {
  const fitness = new Map(ServantUtil.ActServantList(job).map((hero) => [hero, fitnessOf(hero.ID)]));
  return [...fitness]
    .sort(
      ([a, fitA], [b, fitB]) =>
        fitB - fitA || b.Quality - a.Quality || b.makeMoney - a.makeMoney || a.ID - b.ID,
    )
    .map(([hero]) => hero);
}

/** Heroes of one job, or of all for `SerVantType.All`. */
export const warHeroes = (job: number): WarHero[] => inOrder(job).map((hero) => new WarHero(hero));
export const challengers = (job: number): WarHero[] => inOrder(job).map((hero) => new Challenger(hero));
export const pursuers = (job: number): WarHero[] => inOrder(job).map((hero) => new Pursuer(hero));

/** Heroes for a team that is kept: nobody serves in two teams. */
export const teamHeroes = (job: number): TeamHero[] =>
  ServantUtil.ActServantList(job).map((hero) => new TeamHero(hero));
