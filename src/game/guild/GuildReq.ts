import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { GuildUtils } from "./GuildUtils";
import { type EGuildAppointment, EGuildApprovalType } from "./guildConsts";

const [ONE, ANY] = [1, 2];
const { GUILD_AGREE, GUILD_REFUSE } = EGuildApprovalType;

export const GuildReq = {
  reqGuildList: () => send("CSGangList", {}),
  reqCSGangMessage: () => send("CSGangMessage", {}),
  reqCSGangMemberList: (gangId: string) => send("CSGangMemberList", { gangId }),
  reqCSGangLog: () => send("CSGangLog", {}),

  reqCSCreateGang: (guild: proto.CSCreateGang) => sendOnce("CSCreateGang", guild),
  /** Without an id, the player joins any guild that takes new members. */
  reqCSJoinInGang: (gangId = "") => sendOnce("CSJoinInGang", { type: gangId ? ONE : ANY, gangId }),
  reqCSExitGang: () => sendOnce("CSExitGang", {}),
  reqCSDissolutionGang: () => sendOnce("CSDissolutionGang", {}),

  reqCSApprovalList: () => send("CSApprovalList", {}),
  /** Only an answer to a single applicant names him. Returns whether it was sent. */
  reqCSApprovalJoinInApplication(type: EGuildApprovalType, theRoleId = "0"): boolean {
    const isForOne = type === GUILD_AGREE || type === GUILD_REFUSE;
    const isSent = sendOnce("CSApprovalJoinInApplication", { type, theRoleId: isForOne ? theRoleId : "" });
    // Asks at once who still waits: if that came later, rows would move under the player's finger.
    GuildReq.reqCSApprovalList();
    return isSent;
  },
  reqCSAppointment: (theRoleId: string, jurisdiction: EGuildAppointment) =>
    sendOnce("CSAppointment", { theRoleId, jurisdiction }),
  reqCSKickMember: (roleId: string) => sendOnce("CSKickMember", { roleId }),
  reqCStransferPresident: (theRoleId: string) => sendOnce("CStransferPresident", { theRoleId }),

  // --- what members do together ---

  reqCSGangConstructDate: () => send("CSGangConstructDate", {}),
  reqCSConstructGang: (type: number) => act("CSConstructGang", { type }),
  reqCSReceivedGangConstructReward: (id: number) => act("CSReceivedGangConstructReward", { id }),

  reqCSSideHustleData: () => send("CSSideHustleData", {}),
  reqCSSideHustleRoleDateStruct: () => send("CSSideHustleRoleDateStruct", {}),
  reqCSManagement: () => act("CSManagement", {}),

  reqCSGetAssmeblyHallDate: () => send("CSGetAssmeblyHallDate", {}),
  reqCSReplaceDg: (dgId: number) => act("CSReplaceDg", { dgId }),
};

/** Sends a request that may change badges, so that they are asked for after the next answer. */
const act: typeof sendOnce = (name, message) => {
  GuildUtils.setNeedReqRed(true);
  return sendOnce(name, message);
};
