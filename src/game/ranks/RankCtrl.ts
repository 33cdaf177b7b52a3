import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { RankModel } from "./RankModel";
import { showWorship } from "./worship";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Undefined when only the first places of the boards have come. */
    Rank_Update_Info: proto.SCGetRankMessage | undefined;
    Rank_Guild_Member_Info_Rank: proto.SCDonateInRank & { guildId: string };
    Rank_One_Player_Info: readonly [type: number, row: proto.RankStruct | null | undefined];
    Rank_Last_Week_First_PlayerInfo: readonly [type: number, player: proto.SimpleRoleData | null | undefined];
    Rank_Changed_Rank_Info: proto.SCLastRankUpdate;
  }
}

export class RankCtrl extends BaseController {
  override readonly model = new RankModel();

  override readonly messages: Messages = {
    SCGetRankNoOneMessage: {
      done: ({ rankNoOne }) => this.model.setFirstPlaces(rankNoOne),
      tells: "Rank_Update_Info",
    },
    SCGetRankMessage: (board) => {
      this.model.setBoard(board);
      this.sendNotification("Rank_Update_Info", board);
    },
    SCSendRedHot: { done: ({ redHot }) => this.model.setBadges(redHot), tells: "Rank_Update_RedPoint" },
    SCWorship: {
      done: (answer) => {
        this.model.clearBadges(answer.type);
        showWorship(answer);
      },
      tells: "Rank_Update_RedPoint",
    },
    SCDonateInRank: (members, { id: guildId = "" }) =>
      this.sendNotification("Rank_Guild_Member_Info_Rank", Object.assign(members, { guildId })),
    SCRankDataPrivate: ({ type, rankStruct }) =>
      this.sendNotification("Rank_One_Player_Info", [type, rankStruct]),
    SCRankLastRankOne: ({ type, simpleRole }) =>
      this.sendNotification("Rank_Last_Week_First_PlayerInfo", [type, simpleRole]),
    SCLastRankUpdate: (places) => this.sendNotification("Rank_Changed_Rank_Info", places),
  };

  constructor() {
    super();
    tellNews(EsystemType.Rank, {
      test: () => this.model.totalRedPoint(),
      changedBy: ["Rank_Update_RedPoint"],
    });
  }

  CS_GetRankNoOneMessage(): void {
    send("CSGetRankNoOneMessage", {});
  }
  /** Asks for a board. Only that of the damage done to a boss needs the boss's activity, `aId`. */
  CS_getRankMessage(type: number, aId = 0): void {
    sendOnce("CSgetRankMessage", { type, aId });
  }
  /** Pays respect on one board, or on all at once. */
  CS_Worship(type: number, all: boolean): void {
    sendOnce("CSWorship", { type, allRankWorship: all ? 1 : 0 });
  }
  /** Asks what each member of a guild has given. */
  CS_DonateInRank(rankType: number, id: string): void {
    send("CSDonateInRank", { rankType, id });
  }
  CS_RankDataPrivate(type: number, roleId: string): void {
    send("CSRankDataPrivate", { type, roleId });
  }
  CS_RankLastRankOne(type: number): void {
    send("CSRankLastRankOne", { type });
  }
  CSLastRankUpdate(): void {
    send("CSLastRankUpdate", {});
  }
}
