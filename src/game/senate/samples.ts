// Samples of what the server pushes, to look at panels that nothing else opens.
import { App } from "../../core/App";
import { proto } from "../../net/proto";
import { ownFace } from "../../ui/players/showPlayer";
import { SenateUtils } from "./SenateUtils";

const seatId = () => SenateUtils.getYuanlaoList()[0]?.id ?? 0;
const rewardInfo = Object.assign(new proto.RewardDataPB(), { baseId: 1002, count: 20 });

export const sampleSenator = () =>
  Object.assign(new proto.SenateRankRoleInfoStruct(), {
    simpleRoleDate: { ...ownFace(), effectTitle: seatId() },
    time: App.TimerMgr.serverUnixtime / 1000,
    canWorship: 1,
  });

export const sampleWorship = () =>
  Object.assign(new proto.SCworshipResult(), {
    moduleId: seatId(),
    simpleRoleDate: sampleSenator().simpleRoleDate,
    rewardInfo,
  });

export const sampleShow = () =>
  Object.assign(new proto.SCdistribute(), {
    id: 1,
    roleIdInfo: sampleSenator(),
    declaration: "減免賦稅，與民同樂！",
    titleId: SenateUtils.getYuanlaoList().map(({ id }) => id),
  });
