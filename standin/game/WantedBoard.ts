import { settings } from "../../src/data/settings";
import { BusinessConsts, BusinessWarBattleType } from "../../src/game/war/BusinessConsts";
import { bountyOf, wantedItems } from "../../src/game/war/bounties";
import type { proto } from "../../src/net/proto";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { setBadgesIn } from "./badges";
import { fallen, fight, lineUpOf } from "./fights";
import type { GameServer } from "./GameServer";
import type { Fields } from "./messages";
import type { Role } from "./Role";
import type { Rival } from "./rivals";
import type { Outcome } from "./War";

const [ORDINARY = 0] = wantedItems;
const { Gold_Coin } = BagConsts;
const { type1, type4: CHASE, type5: BEAT_BACK } = BusinessWarBattleType;
const BEAT_BACKS = 3;
/** After each series of this many victories, somebody posts a notice against the winner. */
const PROVOKING = 5;
/** Time between two events in town, and between two neighbours who follow the same notice. */
const [EVENT_MS, CHASER_MS] = [240_000, 600_000];
/** Notices and fights that are there when the town opens. */
const [NOTICES, FIGHTS] = [6, 24];
const [MOST_NOTICES, MOST_FIGHTS] = [40, 30];
/** Where the ids of notices begin, so that none is taken for a player's. */
const FIRST_ID = 7_000_001;
const [ATTACK, CONQUEST] = [1, 2];
/** `CText` */
export const OUT_OF_REACH = 416045;

interface Chaser {
  readonly by: Role;
  /** How many heroes of the wanted person he has beaten. */
  defeatNum: number;
}

export interface Notice {
  readonly id: string;
  readonly wanted: Role;
  readonly publisher: Role;
  /** When it was published, in seconds. */
  readonly time: number;
  readonly itemId: number;
  readonly chasers: Chaser[];
  beatBacks: number;
}

type Fight = Fields<proto.ChallengeSimpleRoleData> & { readonly by: Role };

/** The notice as a line of a player's list. */
export const lineOf = (role: Role, { id, wanted, publisher, time, chasers, beatBacks }: Notice) => ({
  ...{ wantedId: id, simpleRole: wanted.simple, publisherName: publisher.name, publishTime: time },
  ...{ pursuit: Number(chasers.some(({ by }) => by === role)), beatBackTimes: beatBacks },
});

/** What the town talks about: who is wanted, and who has attacked whom. Neighbours do all of it, too. */
export class WantedBoard {
  readonly notices: Notice[] = [];
  readonly fights: Fight[] = [];
  private lastId = FIRST_ID;

  constructor(private readonly server: GameServer) {
    for (let i = FIGHTS; i > 0; i--) this.brawl(this.now - i * 600);
    // The oldest notice is over already, and the older ones have more chasers.
    for (let i = NOTICES; i > 0; i--) {
      const notice = this.post(this.anybody(), this.anybody(), ORDINARY, this.now - i * 4000);
      for (let n = i; n > 1 && notice; n--) this.chase(notice);
    }
    this.goOn();
  }

  private get now(): number {
    return Math.floor(this.server.now() / 1000);
  }

  private anybody(): Role {
    return this.server.pick(this.server.neighbours);
  }

  private goOn(): void {
    this.server.after(EVENT_MS, () => {
      this.brawl();
      const open = this.notices.filter((notice) => this.isOpenTo(undefined, notice));
      if (open.length < NOTICES) this.post(this.anybody(), this.anybody(), ORDINARY);
      this.goOn();
    });
  }

  // --- fights ---

  private brawl(time?: number): void {
    const [by, other] = [this.anybody(), this.anybody()];
    if (by !== other) this.tell(by, other, this.beatenBy(by, other), false, time);
  }

  private beatenBy(by: Role, other: Role): number {
    const { roundData } = fight(lineUpOf(by), lineUpOf(other), () => this.server.random());
    return fallen(roundData);
  }

  /** Adds a fight to what the town talks about, if the attacker has beaten anybody. */
  tell(by: Role, other: Role, defeatNum: number, isConquest: boolean, time = this.now): void {
    if (!defeatNum) return;
    this.fights.push({
      ...{ by, defRoleName: other.name, defeatNum, time },
      type: isConquest ? CONQUEST : ATTACK,
      killAll: Number(defeatNum >= lineUpOf(other).length),
    });
    this.fights.splice(0, this.fights.length - MOST_FIGHTS);
  }

  /** A player has fought somebody; `type` tells what it was about. */
  hear(role: Role, type: number, { rival, result, defeatNum }: Outcome): void {
    const { conWin = 0 } = result;
    this.tell(role, rival.role, defeatNum, type !== type1);
    if (conWin && conWin % PROVOKING === 0)
      this.post(rival.role.isPlayer ? this.anybody() : rival.role, role, ORDINARY);
    const notice = this.noticeOn(type === BEAT_BACK ? role : rival.role);
    if (notice && type === CHASE) {
      this.enter(notice, role, defeatNum);
      const { gold } = bountyOf(notice.itemId);
      if (!conWin) return;
      role.bag.give([[Gold_Coin, gold]]);
      result.rewardData = [...(result.rewardData ?? []), { baseId: Gold_Coin, count: gold }];
    }
    if (notice && type === BEAT_BACK) {
      notice.beatBacks--;
      const chaser = notice.chasers.find(({ by }) => by === rival.role);
      if (chaser && conWin) chaser.defeatNum = 0;
    }
  }

  // --- notices ---

  private isOver({ time }: Notice): boolean {
    return time + settings.bountySeconds < this.now;
  }

  /** The notice that hangs for somebody now; nobody has two at a time. */
  noticeOn(wanted: Role): Notice | undefined {
    return this.notices.find((notice) => notice.wanted === wanted && !this.isOver(notice));
  }

  isOpenTo(role: Role | undefined, notice: Notice): boolean {
    const { wanted, chasers, itemId } = notice;
    const isInvolved = wanted === role || chasers.some(({ by }) => by === role);
    return !isInvolved && !this.isOver(notice) && chasers.length < bountyOf(itemId).chasers;
  }

  /** Whether others have taken the last places while the player got ready. */
  isTooLate(role: Role, [rival]: readonly Rival[]): boolean {
    const notice = rival && this.noticeOn(rival.role);
    return !notice || !this.isOpenTo(role, notice);
  }

  post(publisher: Role, wanted: Role, itemId: number, time = this.now): Notice | undefined {
    if (publisher === wanted || this.noticeOn(wanted)) return undefined;
    const id = `${this.lastId++}`;
    const notice = { id, wanted, publisher, time, itemId, chasers: [], beatBacks: BEAT_BACKS };
    this.notices.push(notice);
    for (const old of this.notices.splice(0, this.notices.length - MOST_NOTICES)) this.calm(old.wanted);
    this.warn(wanted);
    this.server.after((time + settings.bountySeconds + 1 - this.now) * 1000, () => this.calm(wanted));
    this.expectChasers(notice);
    return notice;
  }

  private expectChasers(notice: Notice): void {
    this.server.after(CHASER_MS, () => {
      if (!this.isOpenTo(undefined, notice)) return;
      this.chase(notice);
      this.expectChasers(notice);
    });
  }

  /** A neighbour follows the notice for its reward. */
  chase(notice: Notice): void {
    const by = this.anybody();
    if (by !== notice.publisher && this.isOpenTo(by, notice))
      this.enter(notice, by, this.beatenBy(by, notice.wanted));
  }

  enter(notice: Notice, by: Role, defeatNum: number): void {
    notice.chasers.push({ by, defeatNum });
    this.warn(notice.wanted);
  }

  show(role: Role): void {
    role.send("SCGetWantedList", { wantedRoleList: this.notices.map((notice) => lineOf(role, notice)) });
  }

  private warn(role: Role): void {
    setBadgesIn(role, EsystemType.BusinessWar, true, [BusinessConsts.REDMODUEL_3]);
    if (role.session) this.show(role);
  }

  /** Takes the badge off when no notice hangs for somebody any more. */
  private calm(role: Role): void {
    if (!this.noticeOn(role)) setBadgesIn(role, EsystemType.BusinessWar, false, [BusinessConsts.REDMODUEL_3]);
  }
}

const boards = new WeakMap<GameServer, WantedBoard>();
export const boardOf = ({ server }: Role): WantedBoard =>
  getOrMake(boards, server, () => new WantedBoard(server));
