import type { proto } from "../../net/proto";
import { GuildVo } from "./GuildVo";
import { GuildWorks } from "./GuildWorks";
import { EGuildAppointment } from "./guildConsts";

type Member = proto.GangMemberStruct;

export class GuildModel extends GuildWorks {
  myGuildInfo: GuildVo | null = null;
  allGuildList: readonly GuildVo[] = [];
  /** Guilds that the player has applied to. */
  yishenqingIds: string[] = [];
  /** By guild, the president first. */
  readonly memberListData = new Map<string, readonly Member[]>();
  /** Who would like to join the player's guild. */
  shenpiList: readonly proto.SimpleRoleData[] = [];
  logList: readonly proto.GangLogStruct[] = [];

  /** Empty without a guild. */
  get myGuildId(): string {
    return this.myGuildInfo?.guildId ?? "";
  }

  /** Vice presidents of the player's guild. */
  get myGuildFHZNum(): number {
    return this.count(EGuildAppointment.FUHUIZHANG);
  }
  /** Elites of the player's guild. */
  get myGuildJYNum(): number {
    return this.count(EGuildAppointment.JINGYING);
  }
  get myMemberNum(): number {
    return this.memberListData.get(this.myGuildId)?.length ?? 0;
  }

  setGuilds({ gList, gangId }: proto.SCGangList): void {
    this.allGuildList = gList.map((guild, i) => new GuildVo(guild, i + 1));
    this.yishenqingIds = gangId;
  }

  setMembers({ gangId, gmStructList }: proto.SCGangMemberList): void {
    this.memberListData.set(
      gangId,
      gmStructList.toSorted((a, b) => a.primission - b.primission),
    );
  }

  addApplication(guildId: string): void {
    if (guildId && !this.yishenqingIds.includes(guildId)) this.yishenqingIds.push(guildId);
  }

  leave(): void {
    this.memberListData.delete(this.myGuildId);
    this.myGuildInfo = null;
    this.shenpiList = [];
    this.leaveWorks();
  }

  private count(position: EGuildAppointment): number {
    const members = this.memberListData.get(this.myGuildId) ?? [];
    return members.filter(({ primission }) => primission === position).length;
  }
}
