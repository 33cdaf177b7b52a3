import { send, sendOnce } from "../../net/send";
import { SenateConts } from "./SenateConts";

type Petition = typeof SenateConts.OPERATETYPE_1 | typeof SenateConts.OPERATETYPE_2;
type Option = typeof SenateConts.OPERATETYPE1 | typeof SenateConts.OPERATETYPE2;

export const SenateReq = {
  reqCSsenatePetition(operateValue: Petition): void {
    const ask = operateValue === SenateConts.OPERATETYPE_1 ? sendOnce : send;
    ask("CSsenatePetition", { operateValue });
  },
  /** `time` tells which of a player's elections is meant. */
  reqCSsenateWorship: (roleId: string, seatId: number, time: number) =>
    sendOnce("CSsenateWorship", { moduleId: seatId, roleId, time }),
  reqCSgetAllSenateInfo: (seatId: number) => send("CSgetAllSenateInfo", { moduleId: seatId }),
  reqCSgetBuffInfo: () => send("CSgetBuffInfo", {}),
  reqCSredDotForSenate: () => send("CSredDotForSenate", {}),
  reqCSsenateAchievementOp: (operateValue: number, senateAchievementId = 0) =>
    sendOnce("CSsenateAchievementOp", { operateValue, senateAchievementId }),
  reqCSgetDistributeInformation: () => send("CSgetDistributeInformation", {}),
  reqCSdistribute: (declaration: string) => sendOnce("CSdistribute", { declaration }),
  reqCSdistributeReward: (option: Option, id: number, textId: number) =>
    sendOnce("CSdistributeReward", { option, id, textId }),
};
