import { EuiUtils } from "../../core/eui/EuiUtils";
import type { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { BaseView } from "../../core/view/BaseView";
import { PanelStack } from "../../core/view/PanelStack";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { BosomEscortPanel } from "./BosomEscortPanel";
import { BosomServantPanel } from "./BosomServantPanel";
import { BosomSkillPanel } from "./BosomSkillPanel";
import { BosomUtils } from "./BosomUtils";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The confidant to whom the arrows have led. */
    Bosom_changed_BosomId: number;
  }
}

const badges = () => BosomUtils.RedPointMgr;
/** The game has no escorts yet, so the last tab doesn't show. */
const tabs = [
  { title: "經營", cls: BosomSkillPanel, news: (id: number) => badges().getUnLockSkillRedPoint(id, -1) },
  {
    title: "情誼",
    cls: BosomServantPanel,
    news: (id: number) => badges().fateSkillByType(id, SkillTypeEnum.Love),
  },
  {
    title: "護送",
    cls: BosomEscortPanel,
    news: (id: number) => badges().fateSkillByType(id, SkillTypeEnum.ScortSkill),
    isHidden: true,
  },
];

/** All skills of one confidant. */
export class BosomSkillMainView extends BaseView.of("BosomFriend/BosomSkillMain") {
  static override sample(): unknown[] {
    return [BosomUtils.getActBosomAry()[0]?.ID];
  }

  override extraParams: [id: number];
  /** The confidant whose skills all pages show. */
  private readonly shown = { bosom_id: 0 };
  private pageStack: PanelStack | undefined;

  override addEvent(): void {
    this.onTaps({ btn_left: () => this.step(-1), btn_right: () => this.step(1) });
    this.onNotices({ Bosom_RedPoint_Update: this.showTabs });
  }

  override initData(): void {
    const confidant = BosomUtils.getBosomInfo(this.extraParams[0]);
    if (!confidant?.isAct) {
      this.hideImmediately();
      return;
    }
    this.shown.bosom_id = confidant.ID;
    const { list_tab, comp_page } = this.parts;
    this.showTabs();
    list_tab.selectedIndex = 0;
    const pages = tabs.map(({ cls }) => ({ cls, param: this.shown }));
    this.pageStack = new PanelStack(comp_page, list_tab, pages);
    this.showName();
  }

  override onDispose(): void {
    this.pageStack?.dispose();
    this.pageStack = undefined;
  }

  /** For the guide: the page of a tab, once it has shown. */
  getViewClz(index: number): BaseSimpleView | undefined {
    return this.pageStack?.getViewClz(index);
  }

  private showName(): void {
    const { btn_left, btn_right, txt_name } = this.parts;
    txt_name.text = BosomUtils.getBosomInfo(this.shown.bosom_id)?.Config?.beautyName ?? "";
    btn_left.visible = btn_right.visible = BosomUtils.bosomCount() > 1;
  }

  private showTabs(): void {
    this.parts.list_tab.show(tabs, (tab, { title, isHidden, news }) => {
      tab.title = title;
      tab.visible = !isHidden;
      EuiUtils.showRedPoint(tab, news(this.shown.bosom_id));
    });
  }

  private step(by: 1 | -1): void {
    const ids = BosomUtils.getActBosomAry().map(({ ID }) => ID);
    const at = Math.max(0, ids.indexOf(this.shown.bosom_id));
    this.shown.bosom_id = ids[(at + by + ids.length) % ids.length] ?? this.shown.bosom_id;
    this.sendNotification("Bosom_changed_BosomId", this.shown.bosom_id);
    this.showName();
    this.showTabs();
  }
}
