import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { RoleUtils } from "../../net/role/RoleUtils";
import { playerLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BagConsts } from "../../ui/items/BagConsts";
import { RankTypeNameDict } from "./boards";
import { RankTypeEnum } from "./RankTypeEnum";
import { sampleWorship } from "./sampleWorship";
import type { Worship } from "./worship";

const FIRST_SAYING = 418002;
const LAST_SAYING = 7;
/** A player shows at least this long before a tap leads to the next one. */
const LOCK_MS = 1500;
const SECOND_TIP_MS = 300;
const ON_LACQUER = 0xa8e58c;
/** The size of the screen for which the panel was drawn. */
const [WIDTH, HEIGHT] = [750, 1334];

/** Shows to whom the player has paid respect, one after the other, and what it brought. */
export class RankWorshipPanel extends BaseView.of("Rank/RankWorship") {
  static override sample = () => [sampleWorship()];

  override extraParams: [results: readonly Worship[]];
  private shown: Worship;
  private left: readonly Worship[];
  private mayLeave = false;
  private figure: PersonFigure;

  override initSkin(): void {
    const { loader_BG, loader_gold, comp_figure, titleCom } = this.parts.comp_base.parts;
    titleCom.setTitleColor(ON_LACQUER);
    this.figure = new PersonFigure(comp_figure, "fit");
    loader_BG.url = PathConfig.getBigBGUrl("terrace");
    loader_gold.url = EuiUtils.getItemUrl(BagConsts.Gold_Coin);
  }

  override initData(): void {
    [this.left] = this.extraParams;
    this.showNext();
  }

  override onResize(): void {
    super.onResize();
    const { comp_base } = this.parts;
    const { width, height } = App.stage;
    comp_base.setXY((width - WIDTH) / 2, (height - HEIGHT) / 2);
    comp_base.scaleX = comp_base.scaleY = Math.min(1, height / HEIGHT);
  }

  /** Shows the next player, or closes. Respect for a guild comes last, in a panel of its own. */
  override onClickPanel(): void {
    const [next, another] = this.left;
    if (!this.mayLeave) return;
    if (next && (another || next.type !== RankTypeEnum.rank_business)) {
      this.showNext();
      return;
    }
    if (next) App.ViewMgr.bringPanel("RankGangWorshipPanel", [next]);
    this.hide();
  }

  private showNext(): void {
    const [next, ...others] = this.left;
    if (!next) return;
    Object.assign(this, { shown: next, left: others });
    const { comp_base } = this.parts;
    const { txt_des, txt_value, txt_rankName, txt_playName, txt_area, titleCom } = comp_base.parts;
    const { simpleRoleDate: player, rank } = next.info;
    txt_des.text = App.LangMgr.format(FIRST_SAYING + Util.getRandomInt(0, LAST_SAYING));
    txt_value.text = `+${EuiUtils.overLength(next.gold + next.addGold)}`;
    txt_rankName.text = rankName(next.type, rank);
    txt_playName.text = player?.name ?? "";
    txt_area.text = player ? RoleUtils.getServerName(player.serverNumber) : "";
    if (player) titleCom.setTitle(player);
    this.figure.show(player ? playerLook(player) : null);
    comp_base.getTransition("t0")?.play({ onEnd: this.showGain, owner: this });
    this.lock();
  }

  private lock(): void {
    this.mayLeave = false;
    this.showClosingHint(false);
    this.addTimer(LOCK_MS, 1, this.unlock, this);
  }
  private unlock(): void {
    this.mayLeave = true;
    this.showClosingHint(true);
  }

  private showGain(): void {
    const { gold, addGold } = this.shown;
    const tip = (count: number) =>
      App.TipsMgr.ResGetTips(App.LayerMgr.tipUILayer, BagConsts.Gold_Coin, count, false, "", true);
    tip(gold);
    if (addGold > 0) this.addTimer(SECOND_TIP_MS, 1, () => tip(addGold), this);
  }
}

function rankName(type: number, place: number): string {
  const name = RankTypeNameDict[type];
  return `${name ? `全服${name}-` : ""}第${place}名`;
}
