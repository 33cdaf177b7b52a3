import { BaseModel } from "../../core/module/BaseModel";
import type { CMerchants } from "../../data/tables";
import type { proto } from "../../net/proto";
import { MarketProjectData } from "./MarketProjectData";
import { MarketProjectDetailData } from "./MarketProjectDetailData";
import { MarketReportData } from "./MarketReportData";
import type { MarkTalk } from "./MarkTalk";

/** What the server told last about the market. */
export class MarketModel extends BaseModel {
  contractCntData: proto.SCMaxContractCount | null = null;
  /** What makes up the player's qualification a minute. */
  quaData: proto.QualificationDetailData | undefined;
  curr_select_Contract_cfg: Readonly<CMerchants> | null = null;

  projectListData: readonly MarketProjectData[] = [];
  /** The projects in which the player has a seat. */
  projectIdList: string[] = [];
  projectDetailData: MarketProjectDetailData | null = null;

  reportList: readonly MarketReportData[] = [];
  searchData: proto.SCSearch | null = null;
  famousrank: proto.SCFamousRank | null = null;

  // News from while the player was elsewhere; the market's main screen shows it.
  SCDefeatTip: proto.SCDefeatTip | null = null;
  SCProjectFinish: proto.SCProjectFinish | null = null;

  /** The lines that show in a duel of words. */
  talkComArr: MarkTalk[] = [];

  setContractCount(count: proto.SCMaxContractCount): void {
    this.contractCntData = count;
    this.quaData = count.quaData;
  }

  setProjects({ projectList, projectIdList }: proto.SCProjectList): void {
    this.projectListData = projectList.map((project) => new MarketProjectData(project));
    this.projectIdList = projectIdList;
  }

  setDetail(detail: proto.SCProjectDetail): void {
    const project = new MarketProjectDetailData(detail);
    this.projectDetailData = project;
    this.quaData = detail.quaData;
    // The player may have lost a seat again while the duel for it still shows.
    if (!project.checkIsJoin())
      this.projectIdList = this.projectIdList.filter((id) => id !== project.projectId);
  }

  setReports(reports: readonly proto.BattleReportData[]): void {
    this.reportList = reports.map((report) => new MarketReportData(report));
  }
}
