import { App } from "../../core/App";
import { CGuest } from "../../data/tables";
import { proto } from "../../net/proto";
import { ServantUtil } from "../heroes/ServantUtil";
import { WorldBossConst } from "./WorldBossConst";

/** A hero who can attack, the player's own or a lent one. */
export class WorldServantData extends proto.DgStruct {
  constructor(record: Partial<proto.DgStruct>) {
    super();
    this.init(record);
  }

  init(record: Partial<proto.DgStruct>): void {
    Object.assign(this, record);
  }

  get ID(): number {
    return this.dgId;
  }
  /** Hero and owner, like "2001_77", since several players may have the same hero. */
  get key(): string {
    return `${this.dgId}_${this.roleId}`;
  }
  get isOwn(): boolean {
    return this.roleId === App.roleData.id;
  }
  get Config(): Readonly<CGuest> | null {
    return CGuest.take(this.dgId);
  }
  get HeroName(): string {
    return this.Config?.guestName ?? "";
  }
  get Type(): number {
    return this.Config?.job ?? 0;
  }
  get Quality(): number {
    return this.Config?.quality ?? 0;
  }
  get makeMoney(): number {
    return this.isOwn ? ServantUtil.getSetvantInfo(this.dgId).makeMoney : this.fight;
  }
  get remainCount(): number {
    return Math.max(0, (this.limit || WorldBossConst.MaxBattleCount) - this.count);
  }
}
