import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CIdentityGrade } from "../../data/tables";
import type { proto } from "../../net/proto";
import { wornLook } from "../../net/role/wornLook";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { playerHead } from "../../ui/figures/looks";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";

/** Between level and title. */
const GAP = 10;
const LEVEL_COLOR = "#fbb263";

/** Notifications of changes that the bar shows. */
const redrawnBy = [
  "ROLE_INIT_FINISH",
  "UPDATE_ROLE_SILVER",
  "UPDATE_ROLE_GOLD",
  "UPDATE_ROLE_MONEYSPEED",
  "UPDATE_ROLE_LVL",
  "UPDATE_CITY_POS",
  "UPDATE_ROLE_VIP",
  "SYNC_RENAME_SUCCEED",
  "SYNC_ROLE_ADORN_USE",
] as const;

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

const canImproveRole = () => !!RedPointUtil.Model.getRedInfoBySysId(EsystemType.IdentyUpLv)?.subModule.length;

/** Who the player is, what comes in and what is in the purse; on a visit, whose estate it is. */
export class MainTopUI extends BaseSimpleView.of("Main/MainTop") {
  isVisiting: boolean;

  override initSkin(): void {
    hangBadge(this.parts.btn_mail, EsystemType.Mail, true);
    hangBadge(this.parts.btn_head, () => !this.isVisiting && canImproveRole(), true);
  }

  override addEvent(): void {
    this.onTaps({
      btn_head: this.openProfile,
      btn_add: () => EuiUtils.leadToMore(BagConsts.Gold_Coin),
      btn_tip: this.openSpeedTip,
      btn_mail: () => App.ViewMgr.openPanel("MailMain"),
    });
    this.onNotices({ HIDE_TOPUI: this.onVisible });
    for (const name of redrawnBy) this.addNotification(name, this.showOwnRole);
  }

  override initData(): void {
    this.showOwnRole();
  }

  /** Empties the bar, until the server tells whose estate it is. */
  expectOtherRole(): void {
    const { roleName, txt_vip, txt_moneySpeed, txt_lvl, txt_roleTitle, btn_head } = this.parts;
    this.isVisiting = true;
    this.changeGoldVisibe(false);
    for (const text of [roleName, txt_vip, txt_moneySpeed, txt_lvl, txt_roleTitle]) text.text = "";
    btn_head.parts.roleLoad.url = btn_head.parts.loader_kuang.url = "";
  }

  /** Shows the player who is visited, until `isVisiting` is cleared. */
  setOtherRoleInfo(player: proto.SimpleRoleData): void {
    const { name, moneySpeed, roleLevel, vipLevel, headId, headBox } = player;
    this.isVisiting = true;
    const grade = (CIdentityGrade.take(roleLevel) ?? CIdentityGrade.take(CIdentityGrade.count))?.title ?? "";
    this.showPerson({
      name,
      vip: vipLevel,
      moneySpeed,
      level: roleLevel,
      grade,
      title: grade,
      head: playerHead(player),
      frame: wornLook([headId, headBox]).headKuangRes,
    });
    drawBadges();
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
    const { txt_silver, txt_gold } = this.parts;
    txt_silver.text = EuiUtils.overLength(roleData.silver);
    txt_gold.text = EuiUtils.overLength(roleData.gold);
  }

  private showPerson(person: Person): void {
    const { roleName, txt_vip, txt_moneySpeed, txt_lvl, txt_roleTitle, btn_head } = this.parts;
    roleName.text = person.name;
    txt_vip.text = `vip${person.vip}`;
    txt_moneySpeed.text = `${EuiUtils.overLength(person.moneySpeed)}/秒`;
    txt_lvl.text = `${HtmlUtil.createColor2(`Lv.${person.level}`, LEVEL_COLOR)} ${person.grade}`;
    txt_roleTitle.text = person.title;
    // A player without a title shows the grade's, which already stands beside the level.
    txt_roleTitle.visible = person.title !== person.grade;
    txt_roleTitle.x = txt_lvl.x + txt_lvl.width + GAP;
    btn_head.parts.roleLoad.url = person.head;
    btn_head.parts.loader_kuang.url = person.frame;
  }

  private openProfile(): void {
    if (!this.isVisiting) App.ViewMgr.openPanel("RoleMainView");
  }

  private openSpeedTip(): void {
    App.ViewMgr.openPanel("MainSpeedTip");
  }

  private onVisible(isVisible: boolean): void {
    this.visible = isVisible;
  }
}
