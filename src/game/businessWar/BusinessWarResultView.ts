import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { CPrisonerType } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { proto } from "../../net/proto";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import type { BagGridItem } from "../../ui/items/BagGridItem";
import { putGridItem } from "../../ui/items/cells";
import { growWithRows } from "../../ui/reward/awardCells";
import { ETriggerType } from "../../ui/tips/ETriggerType";
import type { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { BattleResultView } from "../battle/BattleResultView";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";

const HERO_SCALE = 0.72;
const CAPTIVES_ICON = "ui://UILibNew/JY_AN_piaozi";
const MAN = 1;

/** A won fight of the business war. Whoever closes it is back in the war. */
export class BusinessWarResultView extends BattleResultView.of("BusinessWar/BusinessWarWinView") {
  private figure: PersonFigure;
  private effect: Effect | null;

  override initSkin(): void {
    super.initSkin();
    this.clickClose = this.default_show_hide_animation = true;
    this.figure = new PersonFigure(this.parts.comp_sun.parts.comp_hero, HERO_SCALE);
    this.figure.onCome = () => this.figure.act("joy");
  }

  override initData(): void {
    const fight = BusinessUtil.Model.battleResultData;
    if (!fight) return;
    const { conWin, scoreMul, myScore, otherScore } = fight;
    const { txt_conWin, group_multiple, txt_multiple, txt_myScore, txt_otherScore, btn_effect } = this.parts;
    txt_conWin.text = `${conWin}`;
    group_multiple.visible = scoreMul > 1;
    txt_multiple.text = `${scoreMul}倍積分`;
    txt_myScore.text = `+${myScore}`;
    txt_otherScore.text = `-${otherScore}`;
    this.showSpoils(fight);
    this.figure.show(playerLook(App.roleData.curSkinId));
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
      App.ViewMgr.openPanel("BusinessWarWinTotal", null, true);
    else this.sendNotification("Business_WarResultView_Clsoe");
    BusinessWarData.reqEnter();
  }

  /** Captives come only with other spoils. */
  private showSpoils({ rewardData, powList }: proto.SCComFight): void {
    const { list_reward } = this.parts;
    const captives = rewardData.length ? powList : [];
    list_reward.visible = rewardData.length > 0;
    list_reward.setItemPicker(
      (index) => `ui://UILibNew/${index < rewardData.length ? "GridItem" : "HeadItem"}`,
    );
    list_reward.setRenderer((index, cell: BagGridItem | PersonHeadItem) => {
      const reward = rewardData[index];
      if (reward) putGridItem(cell as BagGridItem, [reward.baseId, reward.count]);
      else drawCaptive(cell as PersonHeadItem, captives[index - rewardData.length]);
    });
    const count = rewardData.length + captives.length;
    growWithRows(this, list_reward, count);
    list_reward.count = count;
    if (!captives.length) return;
    App.TipsMgr.showTravelBuff("", ETriggerType.pow_type);
    App.TipsMgr.ShowIconAndDes(this, CAPTIVES_ICON, `+${captives.length}`);
  }
}

function drawCaptive(cell: PersonHeadItem, captive: proto.PowStruct | undefined): void {
  const row = CPrisonerType.take(captive?.configId ?? 0);
  const head = captive?.sex === MAN ? row?.head1 : row?.head2;
  cell.setItemData(head ? PathConfig.getHeadIcon(head) : "", captive?.name ?? "");
  cell.isShowName(true);
}
