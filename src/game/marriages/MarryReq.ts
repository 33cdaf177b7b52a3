import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

/** Where a proposal or an answer belongs: to the whole server, the guild, or a single family. */
export enum MarryWay {
  server = 1,
  guild,
  family,
}

const [PROPOSE, WITHDRAW] = [1, 2];
const [MARRY, REFUSE] = [1, 2];
const NOBODY = "0";

export class MarryReq {
  static CSPuilUnmarriage(): void {
    App.NetManager.sendMsg(NetMsg.CSPuilUnmarriage, {});
  }
  static CSAllProposalList(sex: number): void {
    App.NetManager.sendMsg(NetMsg.CSAllProposalList, { sex });
  }
  static reqCSgetUnionProposalList(sex: number): void {
    App.NetManager.sendMsg(NetMsg.CSgetUnionProposalList, { sex });
  }
  static CSToProposalToMe(): void {
    App.NetManager.sendMsg(NetMsg.CSToProposalToMe, {});
  }
  static CSGetMarriagePlayerList(): void {
    App.NetManager.sendMsg(NetMsg.CSGetMarriagePlayerList, {});
  }
  static CSQueryRoleMessageByRoleId(roleId: string): void {
    App.NetManager.sendMsg(NetMsg.CSQueryRoleMessageByRoleId, { roleId });
  }

  /** `theRole` is the family that is asked, if it is a single one. */
  static propose(type: MarryWay, index: number, theRole = NOBODY): void {
    App.NetManager.sendOnce(NetMsg.CSProposalTo, { type, oparetion: PROPOSE, index, theRole });
  }
  static withdraw(type: MarryWay, index: number): void {
    App.NetManager.sendOnce(NetMsg.CSProposalTo, { type, oparetion: WITHDRAW, index, theRole: NOBODY });
  }
  static marry(index: number, theIndex: number, type: MarryWay, selectPupilName: string): void {
    const wedding = { index, theIndex, type, operation: MARRY, theRole: NOBODY, selectPupilName };
    App.NetManager.sendOnce(NetMsg.CSUnitMarriageTo, wedding);
  }
  static refuse(theIndex: number, selectPupilName: string): void {
    const answer = { index: 0, theIndex, type: MarryWay.family, operation: REFUSE, theRole: NOBODY };
    App.NetManager.sendOnce(NetMsg.CSUnitMarriageTo, { ...answer, selectPupilName });
  }
  static CSAllRefuse(): void {
    App.NetManager.sendOnce(NetMsg.CSAllRefuse, {});
  }
  static CSOpenOrCloseReuseProposalRequir(): void {
    App.NetManager.sendOnce(NetMsg.CSOpenOrCloseReuseProposalRequir, {});
  }
}
