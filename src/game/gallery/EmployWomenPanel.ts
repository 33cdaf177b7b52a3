import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CGuest } from "../../data/tables";
import { stopTweens, tween } from "../../platform/time/Tween";
import { haloOf } from "./EmployManPanel";
import { EmployTypeEnum } from "./EmployTypeEnum";
import { EmployUtil } from "./EmployUtil";
import { type Entry, entriesOf } from "./entries";

const DOWN_MS = 200;
const UP_MS = 300;
const RISE = 400;
const BLINKS_AFTER_MS = 800;
const BLINK_MS = 200;
const BLINKS = 3;

const introduce = ({ id }: Entry) => App.ViewMgr.openPanel("EmployHeroIntroPanel", [id]);

/** Guests as shadows on the leaves of a folding screen. Once the player chooses one, the other leaves go. */
export class EmployWomenPanel extends BaseView.of("Employ/EmployWomen") {
  static override sample = () => [EmployTypeEnum.employ_3, App.LangMgr.format(426003)];

  override extraParams: [type: EmployTypeEnum, title: string];
  dataAry: readonly Entry[] = [];
  isPlaying = false;
  private places: readonly number[] = [];

  override addEvent(): void {
    const choose = (index: number) => () => this.choose(index);
    this.onTaps({
      btn_guest_0: choose(0),
      btn_guest_1: choose(1),
      btn_guest_2: choose(2),
      btn_guest_3: choose(3),
      btn_guest_4: choose(4),
    });
    this.onNotices({ Employ_RedPoint_Update: this.showSlots, Employ_Woman_Show_Btn: this.reset });
  }

  override initData(): void {
    const [type, title] = this.extraParams;
    this.setTitleStr(title);
    this.parts.txt_halo.text = haloOf(title);
    this.dataAry = entriesOf(type);
    this.reset();
    this.showSlots();
  }

  override onDispose(): void {
    this.reset();
  }

  override onResize(): void {
    this.reset();
    super.onResize();
  }

  private get slots() {
    const { btn_guest_0, btn_guest_1, btn_guest_2, btn_guest_3, btn_guest_4 } = this.parts;
    return [btn_guest_0, btn_guest_1, btn_guest_2, btn_guest_3, btn_guest_4] as const;
  }

  private showSlots(): void {
    const [first] = this.slots;
    for (const [i, slot] of this.slots.entries()) {
      const { img_silk } = slot.parts;
      img_silk.x = img_silk.designX + first.x - slot.x;
      const entry = this.dataAry[i];
      const hero = CGuest.take(entry?.content);
      slot.touchable = !!hero;
      slot.pages.state.selectedPage = hero ? "guest" : "empty";
      slot.title = hero?.guestName ?? "";
      slot.parts.loader_shadow.url = hero ? PathConfig.getFullIcon(hero.usePng) : "";
      EuiUtils.showRedPoint(slot, !!entry && !!EmployUtil.Model.getOneRedPoint(entry.id));
    }
  }

  private choose(index: number): void {
    const entry = this.dataAry[index];
    if (this.isPlaying || !entry) return;
    // The other leaves have gone already, and the introduction is still loading.
    if (this.places.length) {
      introduce(entry);
      return;
    }
    this.isPlaying = this.parts.btn_stopClick.visible = true;
    this.places = this.slots.map(({ y }) => y);
    for (const [i, slot] of this.slots.entries()) {
      const y = slot.y;
      if (i === index) continue;
      tween(slot)
        .to({ y: y + 80 + 50 * i }, DOWN_MS, "circIn")
        .to({ y: y - RISE, alpha: 0 }, UP_MS, "backInOut")
        .call(() => {
          slot.visible = false;
        });
    }
    const chosen = tween(this.slots[index] as object as { alpha: number }).wait(BLINKS_AFTER_MS);
    for (let i = 0; i < BLINKS; i++) chosen.to({ alpha: 0.5 }, BLINK_MS).to({ alpha: 1 }, BLINK_MS);
    chosen.call(() => {
      this.isPlaying = this.parts.btn_stopClick.visible = false;
      introduce(entry);
    });
  }

  /** Puts all leaves back in their places. */
  private reset(): void {
    this.isPlaying = this.parts.btn_stopClick.visible = false;
    for (const [i, slot] of this.slots.entries()) {
      stopTweens(slot);
      slot.y = this.places[i] ?? slot.y;
      slot.alpha = 1;
      slot.visible = true;
    }
    this.places = [];
  }
}
