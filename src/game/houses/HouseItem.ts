import { EuiUtils } from "../../core/eui/EuiUtils";
import { Log } from "../../core/Log";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { numbersIn } from "../../data/lists";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { showPlayer } from "../../ui/players/showPlayer";
import { MainUtils } from "../main/MainUtils";
import { MoveHouseReq } from "./MoveHouseReq";
import { MoveHouseUtils } from "./MoveHouseUtils";
import type { MoveHouseVo } from "./MoveHouseVo";

const FIRST_HOUSE = 1;
const frame = (name: string | number) => `ui://MoveHouse/G_liebiao_diban_${name}`;

/** A floor of a house, with the person who lives there. */
export class HouseItem extends BaseItemView.of("MoveHouse/HouseItem") {
  private floor: MoveHouseVo;
  private isMine = false;

  override addEvent(): void {
    this.onTaps({ btn_buy: this.buy, btn_visit: this.visit });
  }

  setData(floor: MoveHouseVo, isOffer: boolean): void {
    const { cmove, simpleRole } = floor;
    const { comp_floor, list_award, group_buy, btn_visit } = this.parts;
    this.floor = floor;
    this.isMine = floor.mainsionId === MoveHouseUtils.Model.myMansionId;
    this.pages.c_needBuy.selectedPage = isOffer ? "offer" : "house";
    this.drawFloor();
    comp_floor.parts.img_occupied.visible = this.isMine && !isOffer;
    btn_visit.visible = !isOffer && !this.isMine && !!simpleRole;
    group_buy.visible = !this.isMine;
    const awards = isOffer ? MoveHouseUtils.geMoveHouseAward(cmove?.reward) : [];
    list_award.show(awards, (cell, award) => cell.setData(award, this.isMine));
    if (simpleRole) this.showHolder(simpleRole);
    else this.showDefender();
  }

  private drawFloor(): void {
    const { floor, isMine } = this;
    const { comp_floor, list_award, group_buy } = this.parts;
    const { parts } = comp_floor;
    const house = floor.cmove?.house_id ?? 0;
    const daily = floor.getDaily_profit();
    // The row may have slid away when the player moved up.
    for (const part of [comp_floor, list_award, group_buy]) {
      part.setXY(part.designX, part.designY);
      part.alpha = 1;
    }
    parts.loader_mine.url = isMine ? frame(`ziji_${house === FIRST_HOUSE ? 1 : 2}`) : "";
    parts.loader_other.url = isMine ? "" : frame(`diren_${house}`);
    parts.loader_bg.url = floor.getMainsionBgIcon();
    parts.txt_mansionName.text = floor.getMansionName();
    parts.txt_add.text = `+${EuiUtils.percentDesc(floor.cmove?.building_add ?? 0)}`;
    parts.txt_daily.text = EuiUtils.overLength(daily.count);
    parts.loader_daily.url = EuiUtils.getItemUrl(daily.id);
  }

  private showHolder(player: proto.SimpleRoleData): void {
    const { parts } = this.parts.comp_floor;
    if (!player.headId) Log.log("没有玩家头像数据");
    showPlayer({ parts }, player);
    if (this.isMine) parts.btn_head.setClickHeadInfo(null);
    parts.txt_money.text = EuiUtils.overLength(player.guestMonSpeed);
  }

  private showDefender(): void {
    const { btn_head, group_vip, txt_name, txt_money } = this.parts.comp_floor.parts;
    const { name = "", earn, guest_id } = this.floor.cmove ?? {};
    const head = CGuest.take(numbersIn(guest_id).at(-1) ?? 0)?.head;
    btn_head.setItemData(head ? PathConfig.getHeadIcon(head) : "", "");
    btn_head.isShowName(false);
    btn_head.setClickHeadInfo(null);
    group_vip.visible = false;
    txt_name.text = name;
    txt_money.text = EuiUtils.overLength(earn);
  }

  private buy(): void {
    MoveHouseReq.CSBuyMansion(this.floor.mainsionId);
  }

  private visit(): void {
    if (this.floor.simpleRole) MainUtils.openVisitView(this.floor.simpleRole.roleId);
  }
}
