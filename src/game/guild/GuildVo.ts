import { CPartyGrade } from "../../data/tables";
import type { proto } from "../../net/proto";

const UNKNOWN = -1;

export class GuildVo {
  readonly guildId: string;

  constructor(
    readonly serviceData: proto.Gang,
    /** Counted from 1, in the list of guilds. */
    readonly rank = 0,
  ) {
    this.guildId = serviceData.gId;
  }

  getMaxPerson(): number {
    return this.grade?.member ?? UNKNOWN;
  }

  getMaxExp(): number {
    return this.grade?.exp ?? UNKNOWN;
  }

  /** "38/41" */
  get memberText(): string {
    return `${this.serviceData.gNumber}/${this.getMaxPerson()}`;
  }

  canApply(): boolean {
    return this.serviceData.gNumber < this.getMaxPerson();
  }

  private get grade(): Readonly<CPartyGrade> | null | undefined {
    return CPartyGrade.take(this.serviceData.gLv);
  }
}
