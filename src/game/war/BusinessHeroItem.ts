import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { stopTweens, tween } from "../../platform/time/Tween";

const RUN_DOWN_MS = 500;
/** What was lost blinks before it runs down. */
const [BLINK_AFTER_MS, BLINKS] = [500, 4];
const [GLOW_MS, FADE_MS] = [1200, 300];
/** Font sizes of what a blow took: the larger its share, the larger the letters. */
const [LIGHT, HEAVY] = [44, 84];

/** A piece of the duel, with the head of its hero. */
export class BusinessHeroItem extends BaseItemView.of("BusinessWar/BattleHeadItem") {
  private fighter: proto.BattleGuestData | null = null;
  private isOurs = true;

  /** Without a fighter the place is empty. */
  setFighter(fighter: proto.BattleGuestData | undefined, isOurs: boolean): void {
    this.rest();
    this.fighter = fighter ?? null;
    this.isOurs = isOurs;
    this.visible = !!fighter;
    const row = CGuest.take(fighter?.guestId ?? 0);
    const { load_head, load_frame, load_strength } = this.parts.comp_piece.parts;
    load_head.url = row ? PathConfig.getHeadIcon(row.head) : "";
    load_frame.url = `ui://BusinessWar/G_WR_yuankuang_${row?.quality ?? 1}`;
    load_strength.url = `ui://BusinessWar/strength${isOurs ? "Ours" : "Theirs"}`;
    this.parts.txt_name.text = row?.guestName ?? "";
    this.pages.side.selectedPage = isOurs ? "ours" : "theirs";
    this.pages.c1.selectedPage = "alive";
    this.isShowName(false);
    this.showStrength(fighter?.monSpeed ?? 0);
  }

  get job(): number {
    return CGuest.take(this.fighter?.guestId ?? 0)?.job ?? 1;
  }

  isShowName(isShown: boolean): void {
    this.pages.c2.selectedPage = !isShown ? "plain" : this.isOurs ? "ours" : "theirs";
  }

  setDeadUI(): void {
    this.pages.c1.selectedPage = "dead";
  }

  /** `factor` is that of the duel's `Pace`. */
  lossBlood(loss: number, left: number, factor: number): void {
    const { txt_strength, txt_lost, comp_piece } = this.parts;
    const { load_strength, img_lost } = comp_piece.parts;
    const fillAmount = this.shareOf(left);
    txt_strength.text = EuiUtils.overLength(left);
    txt_lost.text = `-${EuiUtils.overLength(loss)}`;
    // Some heroes come without any strength.
    txt_lost.fontSize = LIGHT + ((HEAVY - LIGHT) * loss) / (left + loss || 1);
    this.getTransition("lost")?.play();
    comp_piece.getTransition("t0")?.play({ times: BLINKS, delay: BLINK_AFTER_MS * factor });
    stopTweens(load_strength);
    stopTweens(img_lost);
    tween<typeof load_strength>(load_strength).to({ fillAmount }, RUN_DOWN_MS * factor);
    tween<typeof img_lost>(img_lost)
      .wait(GLOW_MS * factor)
      .to({ fillAmount }, FADE_MS * factor);
  }

  private showStrength(strength: number): void {
    const { txt_strength, comp_piece } = this.parts;
    txt_strength.text = EuiUtils.overLength(strength);
    comp_piece.parts.load_strength.fillAmount = comp_piece.parts.img_lost.fillAmount = this.shareOf(strength);
  }

  private shareOf(strength: number): number {
    const total = this.fighter?.monSpeed ?? 0;
    return total > 0 ? strength / total : 0;
  }

  private rest(): void {
    const { txt_lost, comp_piece } = this.parts;
    const { load_strength, img_lost } = comp_piece.parts;
    for (const moving of [this, load_strength, img_lost]) stopTweens(moving);
    comp_piece.getTransition("t0")?.stop();
    this.getTransition("lost")?.stop();
    txt_lost.alpha = 0;
  }
}
