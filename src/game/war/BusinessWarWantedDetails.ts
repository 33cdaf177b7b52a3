import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { fullDateText } from "../../core/text/dates";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { BagConsts } from "../../ui/items/BagConsts";
import { showPlayer } from "../../ui/players/showPlayer";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";
import { gradeTitle } from "./gradeTitle";
import { takenDownAt } from "./wanted";

const OWN = 416043;

/** A wanted player, and those who have chased him. */
export class BusinessWarWantedDetails extends BaseView.of("BusinessWar/WantedDetails") {
  override extraParams: [wantedId: string];

  /** Null until the server has told of this notice. */
  private get detail(): proto.SCGetWantedDetail | null {
    const { wantedDetailData } = BusinessUtil.Model;
    return wantedDetailData?.wantedRoleData?.wantedId === this.extraParams[0] ? wantedDetailData : null;
  }

  override addEvent(): void {
    this.onTaps({ btn_chase: this.chase });
    this.drawnOn("UPDATE_BUSINESS_WAR_WANTED_DETAIL");
  }

  draw(): void {
    const { detail } = this;
    const wanted = detail?.wantedRoleData;
    const { simpleRole, publisherName } = wanted ?? {};
    this.pages.state.selectedPage = detail && simpleRole ? "known" : "asked";
    if (!detail || !wanted || !simpleRole) return;
    const { txt_title, txt_publisher, loader_gold, txt_reward, txt_count, txt_date, txt_des } = this.parts;
    const { btn_chase, list, txt_nobody } = this.parts;
    const { goldReward, curNum, maxNum, publishTime, chaserRoleList } = detail;
    showPlayer({ parts: this.parts }, simpleRole);
    txt_title.text = gradeTitle(simpleRole.roleLevel);
    txt_publisher.text = publisherName ?? "";
    loader_gold.url = EuiUtils.getItemUrl(BagConsts.Gold_Coin);
    txt_reward.text = `+${goldReward}`;
    txt_count.text = `追擊人數：${curNum}/${maxNum}`;
    txt_date.text = fullDateText(publishTime, "/");
    const { id } = App.roleData;
    const isOwn = simpleRole.roleId === id;
    const hasChased = chaserRoleList.some((chaser) => chaser.simpleRole?.roleId === id);
    const isOver = App.TimerMgr.serverUnixtime > takenDownAt(publishTime);
    txt_des.text = isOwn ? App.LangMgr.format(OWN) : "";
    btn_chase.visible = !isOwn && !hasChased && !isOver && curNum < maxNum;
    list.show(chaserRoleList, (row, chaser) => row.setData(chaser, wanted));
    txt_nobody.visible = !list.count;
  }

  override askServer(): void {
    send("CSGetWantedDetail", { wantedId: this.extraParams[0] });
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  private chase(): void {
    const [wantedId] = this.extraParams;
    BusinessWarData.wantedId = wantedId;
    sendOnce("CSChase", { wantedId, type: BusinessWarBattleType.type4 });
  }
}
