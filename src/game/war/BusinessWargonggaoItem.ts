import { App } from "../../core/App";
import { ColorUtil } from "../../core/text/ColorUtil";
import { splitDate } from "../../core/text/dates";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { escapeMarkup } from "../../platform/text/markup";
import { showPlayer } from "../../ui/players/showPlayer";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";
import { gradeTitle } from "./gradeTitle";

const attacks: Readonly<Record<number, string>> = { 1: "攻击", 2: "征伐" };
const red = (text: string) => HtmlUtil.createColor2(`${text} `, ColorUtil.C_EA3F3F_STR);
const green = (text: string | number) => HtmlUtil.createColor2(text, ColorUtil.C_40AD66_STR);

/** An attack that the whole town talks about. Players who read it can challenge the attacker. */
export class BusinessWargonggaoItem extends BaseItemView.of("BusinessWar/gonggaoItem") {
  private attackerId = "";

  override addEvent(): void {
    this.onTaps({ btn_battle: this.challenge });
  }

  setData({ simpleRole, type, defRoleName, killAll, defeatNum, time }: proto.ChallengeSimpleRoleData): void {
    const { txt_title, txt_des, txt_count, txt_time, btn_battle } = this.parts;
    this.attackerId = simpleRole?.roleId ?? "";
    showPlayer(this, simpleRole ?? null);
    txt_title.text = gradeTitle(simpleRole?.roleLevel ?? 0);
    txt_des.text = red(attacks[type] ?? "") + green(escapeMarkup(defRoleName));
    txt_count.text = `${red(killAll === 1 ? "全殲" : "擊敗")}${green(defeatNum)}名英雄!`;
    txt_time.text = splitDate(time * 1000)
      .slice(3, 5)
      .join(":");
    btn_battle.visible = this.attackerId !== App.roleData.id;
  }

  private challenge(): void {
    BusinessWarData.currBattlePlayerId = this.attackerId;
    BusinessUtil.Ctrl.CS_ComBattle(BusinessWarBattleType.type2);
  }
}
