import { send, sendOnce } from "../../net/send";

/** Where a proposal or an answer belongs: to the whole server, the guild, or a single family. */
export enum MarryWay {
  server = 1,
  guild,
  family,
}

const [PROPOSE, WITHDRAW] = [1, 2];
const [MARRY, REFUSE] = [1, 2];
const NOBODY = "0";

export const MarryReq = {
  CSPuilUnmarriage: () => send("CSPuilUnmarriage", {}),
  CSAllProposalList: (sex: number) => send("CSAllProposalList", { sex }),
  reqCSgetUnionProposalList: (sex: number) => send("CSgetUnionProposalList", { sex }),
  CSToProposalToMe: () => send("CSToProposalToMe", {}),
  CSGetMarriagePlayerList: () => send("CSGetMarriagePlayerList", {}),
  CSQueryRoleMessageByRoleId: (roleId: string) => send("CSQueryRoleMessageByRoleId", { roleId }),

  /** `theRole` is the family that is asked, if it is a single one. */
  propose: (type: MarryWay, index: number, theRole = NOBODY) =>
    sendOnce("CSProposalTo", { type, oparetion: PROPOSE, index, theRole }),
  withdraw: (type: MarryWay, index: number) =>
    sendOnce("CSProposalTo", { type, oparetion: WITHDRAW, index, theRole: NOBODY }),
  marry(index: number, theIndex: number, type: MarryWay, selectPupilName: string): void {
    const wedding = { index, theIndex, type, operation: MARRY, theRole: NOBODY, selectPupilName };
    sendOnce("CSUnitMarriageTo", wedding);
  },
  refuse(theIndex: number, selectPupilName: string): void {
    const answer = { index: 0, theIndex, type: MarryWay.family, operation: REFUSE, theRole: NOBODY };
    sendOnce("CSUnitMarriageTo", { ...answer, selectPupilName });
  },
  CSAllRefuse: () => sendOnce("CSAllRefuse", {}),
  CSOpenOrCloseReuseProposalRequir: () => sendOnce("CSOpenOrCloseReuseProposalRequir", {}),
};
