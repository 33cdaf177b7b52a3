import { BaseView } from "../../core/view/BaseView";
import { restForOthers } from "../../ui/targets/showTarget";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { EGuildApprovalType, EGuildPowerType, GuildConst } from "./guildConsts";

const { GUILD_ONEKEY_AGREE, GUILD_ONEKEY_REFUSE } = EGuildApprovalType;

/** Who would like to join the player's guild. */
export class GuildApproveListView extends BaseView.of("Guild/GuildApproveListView") {
  override addEvent(): void {
    this.onTaps({
      btn_auto: this.changeAuto,
      btn_agreeAll: () => GuildReq.reqCSApprovalJoinInApplication(GUILD_ONEKEY_AGREE),
      btn_refuseAll: () => GuildReq.reqCSApprovalJoinInApplication(GUILD_ONEKEY_REFUSE),
    });
    this.drawnOn("UPDATE_GUILD_APPROVALLIST", "UPDATE_GUILD_INFO");
  }

  override askServer(): void {
    GuildReq.reqCSApprovalList();
  }

  /** Some members may accept applicants, but not change the guild. */
  private showAuto(): void {
    const { btn_auto } = this.parts;
    btn_auto.selected = GuildUtils.Model.myGuildInfo?.serviceData.auto === 1;
    btn_auto.enabled = GuildUtils.myPower(EGuildPowerType.REVISEINFO)[0];
  }

  draw(): void {
    const { shenpiList } = GuildUtils.Model;
    const { length } = shenpiList;
    this.pages.c1.selectedPage = length ? "list" : "nobody";
    this.parts.txt_count.text = `${length}/${GuildConst.maxShenqingNum}`;
    this.parts.list.show(shenpiList, (row, applicant) => row.setData(applicant));
    // Another leader may have answered an applicant, which moves the rows.
    const ids = shenpiList.map(({ roleId }) => roleId);
    restForOthers(this.parts.list, ids);
    this.showAuto();
  }

  private changeAuto(): void {
    GuildUtils.Ctrl.change({ auto: this.parts.btn_auto.selected ? 1 : 0 });
    // The switch turns once the server has agreed.
    this.showAuto();
  }
}
