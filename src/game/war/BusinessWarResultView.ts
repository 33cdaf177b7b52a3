import { App } from "../../core/App";
import { Effect } from "../../engine/avatar/Effect";
import type { proto } from "../../net/proto";
import { ownLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { growWithRows } from "../../ui/reward/awardCells";
import { ETriggerType } from "../../ui/tips/ETriggerType";
import { BattleResultView } from "../battle/BattleResultView";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";
import { showSpoils } from "./spoils";

const HERO_SCALE = 0.72;
const CAPTIVES_ICON = "ui://UILibNew/JY_AN_piaozi";

/** Tells of a won fight in the business war. Closing it leads back to the war. */
export class BusinessWarResultView extends BattleResultView.of("BusinessWar/BusinessWarWinView") {
  private figure: PersonFigure;
  private effect: Effect | null;

  override initSkin(): void {
    this.clickClose = true;
    this.figure = new PersonFigure(this.parts.comp_sun.parts.comp_hero, HERO_SCALE);
    this.figure.onCome = () => this.figure.act("joy");
  }

  override initData(): void {
    const fight = BusinessUtil.Model.battleResultData;
    if (!fight) return;
    const { conWin, scoreMul, myScore, otherScore } = fight;
    const { txt_conWin, group_multiple, txt_multiple, txt_myScore, txt_otherScore, btn_effect } = this.parts;
    txt_conWin.text = `連勝 [size=56][color=#c2361f]${conWin}[/color][/size] 場`;
    group_multiple.visible = scoreMul > 1;
    // Without a factor the text has the whole line.
    txt_conWin.width =
      scoreMul > 1 ? txt_conWin.designWidth : group_multiple.x + group_multiple.width - txt_conWin.x;
    txt_multiple.text = `${scoreMul}倍積分`;
    txt_myScore.text = `+${myScore}`;
    txt_otherScore.text = `-${otherScore}`;
    this.showSpoils(fight);
    this.figure.show(ownLook());
    this.effect = btn_effect.addChild(new Effect());
    this.effect.loadEffect("ui043");
    App.SoundMgr.playEffect("zhengzhan2");
  }

  override onShown(): void {
    this.contentPane?.getTransition("t0")?.play();
  }

  override onDispose(): void {
    this.effect?.dispose();
    this.effect = null;
  }

  override hide(): void {
    if (!this.isShowing || this.isClosing) return;
    super.hide();
    if (BusinessUtil.Model.battleResultData?.guestRewardData.length)
      App.ViewMgr.bringPanel("BusinessWarWinTotal");
    else this.sendNotification("Business_WarResultView_Clsoe");
    BusinessWarData.reqEnter();
  }

  /** Captives come only with other spoils. */
  private showSpoils({ rewardData, powList }: proto.SCComFight): void {
    const { list_reward } = this.parts;
    const captives = rewardData.length ? powList : [];
    list_reward.visible = rewardData.length > 0;
    growWithRows(this, list_reward, rewardData.length + captives.length);
    showSpoils(list_reward, rewardData, captives);
    if (!captives.length) return;
    App.TipsMgr.showTravelBuff("", ETriggerType.pow_type);
    App.TipsMgr.ShowIconAndDes(this, CAPTIVES_ICON, `+${captives.length}`);
  }
}
