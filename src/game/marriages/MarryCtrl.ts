import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { MarryModel } from "./MarryModel";
import type { MarryProposalView } from "./MarryProposalView";
import { MarryReq } from "./MarryReq";
import { type MarryVo, toEntry } from "./MarryVo";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    UPDATE_UNIONLIST: readonly MarryVo[];
    UPDATE_PLAYERLIST: readonly proto.MarriagePlayerStruct[];
    UPDATE_QUERYROLEINFO: proto.MarriagePlayerStruct;
  }
}

const MARRIED = 1;
/** What the player reads about a proposal, by its new state; state 4 has no text. */
const tips = ["取消成功!", "聯姻成功!", "聯姻成功!", "聯姻成功!"];

export class MarryCtrl extends BaseController {
  override readonly model = new MarryModel();

  override readonly messages: Messages = {
    SCPuilUnmarriage: { done: (lists) => this.model.setUnMarryList(lists), tells: "UPDATEMARRYLIST" },
    SCAllProposalList: {
      done: ({ pps }) => {
        this.model.allServiceList = pps.flatMap(toEntry);
      },
      tells: "UPDATE_ALLSERVICELIST",
    },
    SCunionProposalListResult: ({ pupilList }) => {
      this.model.allUnionList = pupilList.flatMap(toEntry);
      this.sendNotification("UPDATE_UNIONLIST", this.model.allUnionList);
    },
    SCToProposalToMe: {
      done: ({ pps }) => {
        this.model.myServiceList = pps.flatMap(toEntry);
      },
      tells: "UPDATE_MYSERVICELIST",
    },
    SCProposalTo: ({ index, p }) => this.onProposal(index, p),
    SCUnitMarriageTo: (answer) => this.onAnswer(answer),
    SCOpenOrCloseReuseProposalRequir: {
      done: ({ state }) => {
        this.model.openStatus = state;
      },
      tells: "UPDATE_MYSERVICELIST",
    },
    SCGetMarriagePlayerList: ({ playerObj }) => {
      this.model.playerList = playerObj;
      this.sendNotification("UPDATE_PLAYERLIST", playerObj);
    },
    SCQueryRoleMessageByRoleId: ({ queryRoleObj }) => {
      if (queryRoleObj) this.sendNotification("UPDATE_QUERYROLEINFO", queryRoleObj);
    },
  };

  protected override onLogin(): void {
    MarryReq.CSPuilUnmarriage();
  }

  /** Takes over the state of a proposal. */
  private onProposal(index: number, pupil: proto.pupil | null | undefined): void {
    if (!pupil) return;
    this.model.propose(index, pupil);
    this.sendNotification("UPDATEMARRYLIST");
    const tip = tips[pupil.state];
    if (tip) App.TipsMgr.ScaleTips(tip);
    this.endSearch(index);
  }

  /** Closes the panel that finds somebody for a child, unless it shows another child by now. */
  private endSearch(index: number): void {
    const panel = App.ViewMgr.viewClzObj("MarryProposalView") as MarryProposalView | null;
    if (panel?.isShowing && panel.extraParams[0]?.index === index) panel.hide();
  }

  private onAnswer({ oparetion, index, pupil: couple }: proto.SCUnitMarriageTo): void {
    if (oparetion !== MARRIED) {
      this.model.refuse(index);
      this.sendNotification("UPDATE_MYSERVICELIST");
    } else if (couple) {
      const hasProposed = this.model.unMarryList.some((own) => own.index === index && own.pupil.state > 0);
      this.model.marry(index, couple);
      this.sendNotification("UPDATEMARRYLIST");
      App.ViewMgr.bringPanel("MarrySussView", [couple]);
      this.endSearch(index);
      // A family has accepted this child: the player may be choosing among the suitors of the others.
      if (hasProposed) return;
    }
    for (const panel of ["MarrySelectPupilView", "MarryLocaListView"] as const) {
      App.ViewMgr.closePanel(panel);
    }
  }
}
