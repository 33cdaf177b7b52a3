import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { AppConst } from "../../core/notice/AppConst";
import type { GameNotification } from "../../core/notice/GameNotification";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CIdentityGrade } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import type { proto } from "../../net/proto";
import { wornLook } from "../../net/role/wornLook";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { hasNews } from "./news";

const LEVEL_COLOR = "#fbb263";

/** Each of them changes something that the bar shows. */
const redrawnBy = [
  AppConst.ROLE_INIT_FINISH,
  AppConst.UPDATE_ROLE_SILVER,
  AppConst.UPDATE_ROLE_GOLD,
  AppConst.UPDATE_ROLE_MONEYSPEED,
  AppConst.UPDATE_ROLE_LVL,
  AppConst.UPDATE_CITY_POS,
  AppConst.UPDATE_ROLE_VIP,
  AppConst.SYNC_RENAME_SUCCEED,
  AppConst.SYNC_ROLE_ADORN_USE,
  AppConst.Mail_Update_Info,
  AppConst.RedPoint_Update,
];

interface Person {
  name: string;
  vip: number;
  moneySpeed: number;
  level: number;
  grade: string;
  title: string;
  head: string;
  frame: string;
}

/** Who the player is, what comes in and what is in the purse; on a visit, whose estate it is. */
export class MainTopUI extends BaseSimpleView.of("Main/MainTop") {
  isVisiting: boolean;

  override addEvent(): void {
    const { btn_head, btn_add, btn_tip, btn_mail } = this.parts;
    EventMgr.addClick(btn_head, this.openProfile, this);
    EventMgr.addClick(btn_add, () => App.ViewMgr.openPanel("RechargeMainView"), this);
    EventMgr.addClick(btn_tip, this.openSpeedTip, this);
    EventMgr.addClick(btn_mail, () => App.ViewMgr.openPanel("MailMain"), this);
    for (const name of redrawnBy) this.addNotification(name, this.showOwnRole);
    this.addNotification(AppConst.HIDE_TOPUI, this.onVisible);
  }

  override initData(): void {
    this.showOwnRole();
  }

  /** Shows the player who is visited, until `isVisiting` is cleared. */
  setOtherRoleInfo({ name, moneySpeed, roleLevel, vipLevel, headId, headBox }: proto.SimpleRoleData): void {
    this.isVisiting = true;
    const { currHeadRes, headKuangRes } = wornLook([headId, headBox]);
    this.showPerson({
      name,
      vip: vipLevel,
      moneySpeed,
      level: roleLevel,
      grade: (CIdentityGrade.take(roleLevel) ?? CIdentityGrade.take(CIdentityGrade.count))?.title ?? "",
      title: EuiUtils.getTitleByLv(roleLevel),
      head: currHeadRes,
      frame: headKuangRes,
    });
    EuiUtils.showRedPoint(this.parts.btn_head, false, true);
    this.changeGoldVisibe(false);
  }

  changeGoldVisibe(visible: boolean): void {
    this.parts.groupGold.visible = this.parts.groupSilver.visible = visible;
  }

  private showOwnRole(): void {
    if (this.isVisiting) return;
    const { roleData } = App;
    const [titleIcon, , titleName] = roleData.getTitleUrlAndName();
    this.showPerson({
      name: roleData.name,
      vip: roleData.vip,
      moneySpeed: roleData.moneySpeed,
      level: roleData.lvl,
      grade: roleData.chengHao,
      title: titleIcon ? titleName : roleData.chengHao,
      head: roleData.currHeadRes,
      frame: roleData.headKuangRes,
    });
    const { txt_silver, txt_gold, btn_mail, btn_head } = this.parts;
    txt_silver.text = EuiUtils.overLength(roleData.silver);
    txt_gold.text = EuiUtils.overLength(roleData.gold);
    EuiUtils.showRedPoint(btn_mail, hasNews(EsystemType.Mail), true);
    const identity = RedPointUtil.Model.getRedInfoBySysId(EsystemType.IdentyUpLv);
    EuiUtils.showRedPoint(btn_head, !!identity?.subModule.length, true);
  }

  private showPerson(person: Person): void {
    const { roleName, txt_vip, txt_moneySpeed, txt_lvl, txt_roleTitle, btn_head } = this.parts;
    roleName.text = person.name;
    txt_vip.text = `vip${person.vip}`;
    txt_moneySpeed.text = `${EuiUtils.overLength(person.moneySpeed)}/秒`;
    txt_lvl.text = `${HtmlUtil.createColor2(`Lv.${person.level}`, LEVEL_COLOR)} ${person.grade}`;
    txt_roleTitle.text = person.title;
    btn_head.parts.roleLoad.url = person.head;
    btn_head.parts.loader_kuang.url = person.frame;
  }

  private openProfile(): void {
    if (!this.isVisiting) App.ViewMgr.openPanel("RoleMainView");
  }

  private openSpeedTip(): void {
    this.sendNetMsg(NetMsg.CSMonSpeedDetail, {});
    App.ViewMgr.openPanel("MainSpeedTip");
  }

  private onVisible({ body }: GameNotification<boolean>): void {
    this.visible = body;
  }
}
