import { App } from "../../core/App";
import type { Fields } from "../../net/NetMsg";
import { NetMsg } from "../../net/NetMsg";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { GuildUtils } from "./GuildUtils";
import { type EGuildAppointment, EGuildApprovalType } from "./guildConsts";

const [ONE, ANY] = [1, 2];
const { GUILD_AGREE, GUILD_REFUSE } = EGuildApprovalType;

export class GuildReq {
  static reqGuildList(): void {
    App.NetManager.sendMsg(NetMsg.CSGangList, {});
  }
  static reqCSGangMessage(): void {
    App.NetManager.sendMsg(NetMsg.CSGangMessage, {});
  }
  static reqCSGangMemberList(gangId: string): void {
    App.NetManager.sendMsg(NetMsg.CSGangMemberList, { gangId });
  }
  static reqCSGangLog(): void {
    App.NetManager.sendMsg(NetMsg.CSGangLog, {});
  }

  static reqCSCreateGang(guild: Fields<proto.CSCreateGang>): void {
    App.NetManager.sendOnce(NetMsg.CSCreateGang, guild);
  }
  /** Without a guild: to join any that takes new members. */
  static reqCSJoinInGang(gangId = ""): void {
    App.NetManager.sendOnce(NetMsg.CSJoinInGang, gangId ? { type: ONE, gangId } : { type: ANY });
  }
  static reqCSExitGang(): void {
    App.NetManager.sendOnce(NetMsg.CSExitGang, {});
  }
  static reqCSDissolutionGang(): void {
    App.NetManager.sendOnce(NetMsg.CSDissolutionGang, {});
  }

  static reqCSApprovalList(): void {
    App.NetManager.sendMsg(NetMsg.CSApprovalList, {});
  }
  /** Somebody is meant only where one applicant is answered. Tells whether it was sent. */
  static reqCSApprovalJoinInApplication(type: EGuildApprovalType, theRoleId = "0"): boolean {
    const isForOne = type === GUILD_AGREE || type === GUILD_REFUSE;
    const answer = isForOne ? { type, theRoleId } : { type };
    const isSent = App.NetManager.sendOnce(NetMsg.CSApprovalJoinInApplication, answer);
    // Who still waits is known together with the answer: later, rows would move under the finger.
    GuildReq.reqCSApprovalList();
    return isSent;
  }
  static reqCSAppointment(theRoleId: string, jurisdiction: EGuildAppointment): void {
    App.NetManager.sendOnce(NetMsg.CSAppointment, { theRoleId, jurisdiction });
  }
  static reqCSKickMember(roleId: string): void {
    App.NetManager.sendOnce(NetMsg.CSKickMember, { roleId });
  }
  static reqCStransferPresident(theRoleId: string): void {
    App.NetManager.sendOnce(NetMsg.CStransferPresident, { theRoleId });
  }

  // --- what members do together ---

  static reqCSGangConstructDate(): void {
    send("CSGangConstructDate", {});
  }
  static reqCSConstructGang(type: number): void {
    act("CSConstructGang", { type });
  }
  static reqCSReceivedGangConstructReward(id: number): void {
    act("CSReceivedGangConstructReward", { id });
  }

  static reqCSSideHustleData(): void {
    send("CSSideHustleData", {});
  }
  static reqCSSideHustleRoleDateStruct(): void {
    send("CSSideHustleRoleDateStruct", {});
  }
  /** Tells whether it was sent. */
  static reqCSManagement(): boolean {
    return act("CSManagement", {});
  }

  static reqCSGetAssmeblyHallDate(): void {
    send("CSGetAssmeblyHallDate", {});
  }
  static reqCSReplaceDg(dgId: number): void {
    act("CSReplaceDg", { dgId });
  }
}

/** For what may change badges. */
const act: typeof sendOnce = (name, message) => {
  GuildUtils.setNeedReqRed(true);
  return sendOnce(name, message);
};
