import { CIdentity, CIdentityGrade } from "../../src/data/tables";
import type { MsgName } from "../../src/net/NetMsg";
import type { proto } from "../../src/net/proto";
import { type Attributes, attributes } from "./attributes";
import { Bag } from "./Bag";
import type { GameServer } from "./GameServer";
import type { Guild } from "./Guilds";
import type { Fields, MessageFields, Outcome } from "./messages";
import type { Session } from "./Session";

/** What a beginner owns. */
const purse: Partial<Attributes> = { silver: 500, gold: 50, knowledge: 50 };

/** Nobody has more of anything: up to here numbers are exact, so the client counts as the server does. */
const FULL_PURSE = 9e15;

/** The floor on which everybody begins, as `CMove` counts them. */
export const FIRST_FLOOR = 1;

export class Role implements Attributes {
  level = 1;
  /** Silver a second. */
  moneySpeed = 10;
  /** Silver a second from the bank, which taps itself at higher levels. */
  bankSpeed = 0;
  mansionId = FIRST_FLOOR;
  silver = 1000;
  gold = 100;
  knowledge = 200;
  reputation = 0;

  vip = 0;
  skinId: number;
  readonly identitySkins: number[];
  readonly fashionSkins: number[] = [];
  readonly adornings: Fields<proto.AdorningStrcut>[] = [];
  /** Head, head frame, title and chat bubble. */
  readonly worn = [0, 0, 0, 0];
  /** The day on which the grade's reward was claimed last. */
  rewardDay = -1;
  canMove = true;
  openingSeen = false;
  storyNode = 0;
  guild: Guild | undefined;

  readonly bag: Bag;
  session: Session | undefined;
  /** Silver is paid up to this moment. */
  paidUntil: number;

  /** How far a neighbour has come, in grades and parts of them. Players stay at 0: they rise by what they do. */
  standing = 0;

  readonly created: number;
  /** The last day on which the player was here. */
  day = 0;
  /** When the player left. */
  leftAt: number;

  constructor(
    readonly server: GameServer,
    readonly id: string,
    public name: string,
    readonly sex: number,
    readonly job = 1,
    /** Begins with next to nothing, as in the game. */
    readonly isBeginner = false,
  ) {
    const identity = CIdentity.take(sex);
    this.skinId = identity?.skin_id ?? sex;
    this.identitySkins = [this.skinId];
    this.worn[0] = Number(identity?.head_id ?? 0);
    if (isBeginner) Object.assign(this, purse);
    this.bag = new Bag(this);
    this.created = server.now();
    this.paidUntil = this.created;
    this.leftAt = this.created;
  }

  /** Players act for themselves; neighbours and all who are made up have habits. */
  get isPlayer(): boolean {
    return [...this.server.roles.values()].includes(this);
  }

  get simple(): Fields<proto.SimpleRoleData> {
    return {
      roleId: this.id,
      name: this.name,
      roleLevel: this.level,
      job: this.job,
      sex: this.sex,
      vipLevel: this.vip,
      moneySpeed: this.moneySpeed,
      reputation: this.reputation,
      curIdSkin: this.skinId,
      adorningArray: this.adornings,
      title: CIdentityGrade.take(this.level)?.title,
      headId: this.worn[0],
      headBox: this.worn[1],
      effectTitle: this.worn[2] || -1,
      chatBubble: this.worn[3],
      gangId: this.guild?.id,
      gangName: this.guild?.details.gName,
      serverNumber: 1,
    };
  }

  /** Sends a message if the player is there; otherwise the next login tells what has changed. */
  send<Name extends MsgName>(name: Name, message?: MessageFields<Name>): void {
    this.session?.send(name, message);
  }

  /**
   * Answers a request: `outcome` is what comes of it, or whether it succeeded; `always` is told in any case.
   *
   *     role.reply("SCTrade", ship && { ship });
   *     role.reply("SCOpenMail", !!mail, { id });
   */
  reply<Name extends MsgName>(name: Name, outcome: Outcome<Name>, always?: MessageFields<Name>): void {
    this.session?.reply(name, outcome, always);
  }

  /** Answers that a request has failed. With a reason, the player reads why. */
  refuse(name: MsgName, reason = 0, ...text: string[]): void {
    this.reply(name, false);
    if (reason) this.explain(reason, ...text);
  }

  /** Says why something can't be: a row of `CText` with its gaps filled. */
  explain(reason: number, ...text: string[]): void {
    this.send("SCTip", { resultCode: reason, text });
  }

  /** Adds to the attributes and tells the player: `change({ silver: -200, reputation: 5 })`. */
  change(gains: Partial<Attributes>): void {
    const pairList = Object.entries(gains).map(([name, gain]) => {
      const attribute = name as keyof Attributes;
      this[attribute] = Math.min(FULL_PURSE, this[attribute] + gain);
      return { key: attributes[attribute], value: this[attribute] };
    });
    this.send("SCUpdateRoleStatu", { pairList });
  }

  /** Pays the income up to now and tells how much it was. */
  earn(): number {
    const seconds = Math.max(0, Math.floor((this.server.now() - this.paidUntil) / 1000));
    this.paidUntil += seconds * 1000;
    const before = this.silver;
    this.silver = Math.min(FULL_PURSE, before + seconds * (this.moneySpeed + this.bankSpeed));
    return this.silver - before;
  }
}
