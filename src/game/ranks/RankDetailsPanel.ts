import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { boardSign, RankTypeNameDict } from "./boards";
import { RankTypeEnum } from "./RankTypeEnum";
import { RankUtil } from "./RankUtil";

/** Heights of the eave, the podium and the tabs below it, on a screen of the usual height. */
const [EAVE, PODIUM, TABS] = [95, 599, 26];
/** The scale of the podium, by the height of the screen. */
const podiumScale = (height: number) => Math.max(0.6, Math.min((height - 499) / 835, 1));

/** One of the main boards: the first three on plinths, and the desk with all others. */
export class RankDetailsPanel extends BaseView.of("Rank/RankDetails") {
  static override sample = () => [RankTypeEnum.rank_wealth];

  override extraParams: [type: number];

  /** The button stands on the desk, which moves with the height of the screen. */
  override get BtnBack() {
    return this.parts.comp_desk.parts.btn_back;
  }

  override initSkin(): void {
    this.parts.comp_desk.onDrawn = () => this.showBoard();
  }

  /** Only chooses the board: the desk asks the server for it. */
  override initData(): void {
    const [type] = this.extraParams;
    this.parts.comp_desk.selType = type;
    this.parts.comp_podium.visible = false;
    this.setTitleStr(RankTypeNameDict[type] ?? "");
  }

  override onResize(): void {
    super.onResize();
    const { comp_podium, comp_desk } = this.parts;
    const { width = 0, height = 0 } = this.contentPane ?? {};
    const scale = podiumScale(height);
    comp_podium.scaleX = comp_podium.scaleY = scale;
    comp_desk.y = EAVE + PODIUM * scale + TABS;
    comp_desk.setSize(width, height - comp_desk.y);
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  private showBoard(): void {
    const { comp_desk, comp_podium } = this.parts;
    const { selType } = comp_desk;
    this.setTitleStr(RankTypeNameDict[selType] ?? "");
    comp_podium.visible = true;
    const rows = RankUtil.Model.getRankAry(selType);
    const { btn_first, btn_second, btn_third } = comp_podium.parts;
    for (const [i, plinth] of [btn_first, btn_second, btn_third].entries()) {
      const { simpleRoleDate, rankData, gangStruct: guild } = rows[i] ?? {};
      const details = { sign: boardSign(selType), guild, isStill: i > 0 };
      plinth.setPlayer(simpleRoleDate, EuiUtils.overLength(rankData), details);
    }
  }
}
