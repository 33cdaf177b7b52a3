import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { numbersIn } from "../../data/lists";
import { CBeauty, CGuest } from "../../data/tables";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { BosomUtils } from "../confidants/BosomUtils";
import { LoveSlot, type ServantLoveItem } from "./ServantLoveItem";

/** What a confidant adds to the hero's earnings; undefined for one whom the player doesn't know. */
type Bonus = (confidantId: number) => number | undefined;

/** The confidants who are close to a hero, and what those whom the player knows add to the hero's earnings. */
export class ServantLovePanel extends BaseSimpleView.of("Servant/ServantLove") {
  private heroId = 0;
  private chosen = 0;
  private bonus: Bonus;
  private slots: ServantLoveItem[];

  override initSkin(): void {
    const { slot0, slot1, slot2, slot3 } = this.parts;
    this.slots = [slot0, slot1, slot2, slot3];
    for (const [index, slot] of this.slots.entries()) slot.index = index;
  }

  override addEvent(): void {
    const choose = (index: number) => () => this.choose(index);
    this.onTaps({
      slot0: choose(0),
      slot1: choose(1),
      slot2: choose(2),
      slot3: choose(3),
      btn_go: this.onGo,
    });
    this.onNotices({ Bosom_Activity_Update: this.draw });
  }

  /** Shows one of the player's heroes, with the first confidant chosen. */
  set servantId(heroId: number) {
    this.begin(heroId, (id) => {
      const confidant = BosomUtils.getBosomInfo(id);
      return confidant?.isAct ? confidant.loveSkillMoneyValue(heroId) : undefined;
    });
  }

  /** Shows another player's hero, without the button that leads to the confidant. */
  showVisited(heroId: number, bonus: Bonus): void {
    this.parts.btn_go.visible = false;
    this.begin(heroId, bonus);
  }

  private begin(heroId: number, bonus: Bonus): void {
    this.heroId = heroId;
    this.bonus = bonus;
    this.chosen = 0;
    this.draw();
  }

  private confidantAt(index: number): Readonly<CBeauty> | null {
    const ids = numbersIn(CGuest.take(this.heroId)?.confidant);
    return CBeauty.take(ids[index] ?? 0);
  }

  /** "+0" for a confidant whom the player doesn't know. */
  private bonusOf(confidantId: number): string {
    return `+${EuiUtils.overLength(Math.floor(this.bonus(confidantId) ?? 0))}`;
  }

  private draw(): void {
    for (const slot of this.slots) {
      const confidant = this.confidantAt(slot.index);
      slot.touchable = !!confidant;
      slot.selected = !!confidant && slot.index === this.chosen;
      if (!confidant) {
        slot.setControState(LoveSlot.empty);
        continue;
      }
      slot.setControState(this.bonus(confidant.id) === undefined ? LoveSlot.missing : LoveSlot.owned);
      slot.setIcon(PathConfig.getHeadIcon(confidant.head));
      slot.setTxt(this.bonusOf(confidant.id));
    }
    this.showChosen();
  }

  private showChosen(): void {
    const confidant = this.confidantAt(this.chosen);
    if (!confidant) return;
    const { txt_name, txt_value, comp_who } = this.parts;
    txt_name.text = confidant.beautyName;
    txt_value.text = this.bonusOf(confidant.id);
    comp_who.parts.loader_half.url = PathConfig.getHaltIcon(confidant.half);
    this.pages.ctr_state.selectedPage = this.bonus(confidant.id) === undefined ? "missing" : "owned";
  }

  private choose(index: number): void {
    this.chosen = index;
    this.draw();
  }

  private onGo(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    const confidant = this.confidantAt(this.chosen);
    if (!confidant) return;
    if (!BosomUtils.getBosomInfo(confidant.id)?.isAct) {
      App.ViewMgr.openPanel("BosomIntroducePanel", [confidant.id]);
    } else if (JumpUtils.jumpToView(EsystemType.BosomFriend)) App.ViewMgr.closePanel("ServantLoveMainPanel");
  }
}
