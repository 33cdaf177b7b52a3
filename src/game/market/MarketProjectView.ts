import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { send } from "../../net/send";
import type { ItemClick } from "../../platform/kit/list/List";
import { showJobs } from "../../ui/choose/jobs";
import type { MarketProjectData } from "./MarketProjectData";
import { MarketUtil } from "./MarketUtil";

const ALL = 0;

/** The projects of the town; a tap leads to the seats of one. */
export class MarketProjectView extends BaseView.of("Market/MarketProject") {
  /** The type of the projects on the list; 0 for all. */
  private tab = ALL;
  private projects: readonly MarketProjectData[] = [];

  override initSkin(): void {
    const { list_type, txt_desc } = this.parts;
    txt_desc.text = App.LangMgr.format(CTextId.cId_419012);
    showJobs(list_type, this.turnTo.bind(this));
  }

  override addEvent(): void {
    this.onTaps({ list: this.open, btn_tips: () => App.ViewMgr.openPanel("MarketTips2View") });
    this.drawnOn("SYNC_PROJECT_LIST");
  }

  override initData(): void {
    this.parts.list_type.selectedIndex = this.tab = ALL;
    this.parts.list.scrollToItem(0);
  }

  override askServer(): void {
    send("CSProjectList", {});
  }

  private turnTo(type: number): void {
    this.tab = type;
    this.draw();
    if (this.projects.length) this.parts.list.scrollToItem(0);
  }

  draw(): void {
    const { projectListData } = MarketUtil.Model;
    this.projects = projectListData.filter(({ type }) => this.tab === ALL || type === this.tab);
    this.pages.c1.selectedPage = this.projects.length ? "list" : "nobody";
    this.parts.list.show(this.projects, (row, project) => row.setData(project));
  }

  private open({ index }: ItemClick): void {
    const project = this.projects[index];
    if (project) MarketUtil.Ctrl.CS_ProjectDetail(project.projectId);
  }
}
