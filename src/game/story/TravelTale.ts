import { App } from "../../core/App";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { settings } from "../../data/settings";
import { CTravelEvent } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import { UNANSWERED } from "../../net/NetMsg";
import type { proto } from "../../net/proto";
import { root } from "../../platform/kit/Root";
import { tween } from "../../platform/time/Tween";
import { LOOK_MS, TravelConts, TravelEventType } from "../travels/TravelConts";
import { TravelReq } from "../travels/TravelReq";
import { TravelUtils } from "../travels/TravelUtils";
import { GuessItem } from "./GuessItem";
import type { StoryMainView } from "./StoryMainView";
import { StoryUtils } from "./StoryUtils";

const { EVENT_4001, EVENT_4002, EVENT_4003, EVENT_4004, EVENT_5001, EVENT_5002 } = TravelConts;
/** Events that open a panel of their own once the player has read the last line and taps. */
const waitsForTap: readonly number[] = [EVENT_4002, EVENT_4003, EVENT_5001];

const SUCCESS = 1;
const RIGHT = 1;
const STRANGER = -1;
/** How long after the answer a gain shows beside the words: of spirit, of power. */
const HINT_MS = { [TravelConts.AWARDTYPE_5]: 1000, [TravelConts.AWARDTYPE_4]: 2000 };
const BOX_MS = 1000;
const FAVOUR_MS = 500;
/** The effects of each chest when it opens: with nothing in it, or with a prize. */
const openings = [
  ["ui008", "ui009"],
  ["ui017", "ui011"],
  ["ui006", "ui007"],
] as const;
const BOX_ROOM = 700;

/** What a journey's dialogue asks at its end, and how it goes on from the answer. */
export class TravelTale {
  /** Whether a choice is on the screen. */
  isAsking = false;
  /** The hero or confidant of this event speaks where a line names nobody. */
  companion = 0;
  private isOn = false;
  private isDecided = false;
  /** The step that was decided last; some events have two. */
  private step = 0;
  private chest = 1;
  private favour = 0;
  private box: GuessItem | undefined;

  constructor(private readonly view: StoryMainView) {}

  begin(isOn: boolean): void {
    Object.assign(this, { isOn, isAsking: false, isDecided: false, companion: 0, step: 0 });
    this.view.pages.asks.selectedPage = "nothing";
    this.view.pages.tells.selectedPage = "nothing";
    this.clearBoxes();
  }

  private get eventId(): number {
    return TravelUtils.Model.currentEventId;
  }
  private get row(): Readonly<CTravelEvent> | null {
    return CTravelEvent.take(this.eventId);
  }

  private get isPending(): boolean {
    return this.isOn && !this.isDecided && !StoryUtils.Model.setClose;
  }
  private get asksAfterTap(): boolean {
    return this.row?.type === TravelEventType.gift || waitsForTap.includes(this.eventId);
  }

  /** Called when the last line is complete. Returns whether the dialogue is over with it. */
  onLastLine(): boolean {
    if (!this.isPending) return true;
    const isEnd = this.eventId === EVENT_4003 && this.step > 1;
    if (isEnd || !this.asksAfterTap) this.ask();
    return !isEnd && !this.asksAfterTap;
  }

  /** Called for a tap on the last line. Returns whether a choice, or the answer to one, comes before the end. */
  onLastTap(): boolean {
    if (this.isAsking || (this.isOn && TravelReq.isDeciding)) return true;
    if (!this.isPending || !this.asksAfterTap) return false;
    this.ask();
    return true;
  }

  /** The event asks nothing more: the next tap ends the dialogue, unless an answer is still on its way. */
  giveUp(): void {
    this.isAsking = false;
    this.isDecided = true;
    this.view.pages.asks.selectedPage = "nothing";
    this.clearBoxes();
  }

  /** Called when the banquet is over, or when there was nobody to come along. */
  onReturn(): void {
    this.view.visible = true;
    this.giveUp();
  }

  // --- questions ---

  private ask(): void {
    const { eventId, row } = this;
    const open = this.questions[eventId];
    if (open) open.call(this);
    else if (row?.type === TravelEventType.gift)
      this.askElsewhere(() => App.ViewMgr.bringPanel("TravelGiftSelectView", [row]));
    else if (row?.type === TravelEventType.favour) this.showFavour(row.confidant, 1);
  }

  private readonly questions: Partial<Record<number, (this: TravelTale) => void>> = {
    [EVENT_4001]() {
      const [item = 0, count = 0] = settings.travelEventCost;
      const { selectCost } = this.view.parts;
      selectCost.setBagResInfo(item, count, undefined, false);
      selectCost.color = selectCost.isEnough ? ColorUtil.C_40ad66 : ColorUtil.C_ea3f3f;
      this.show("drink");
    },
    [EVENT_4002]() {
      this.askElsewhere(() => App.ViewMgr.bringPanel("TraveHeroSelectView", [TravelConts.SELECT_TYPE_1]));
    },
    [EVENT_5001]() {
      this.askElsewhere(() => App.ViewMgr.bringPanel("TraveHeroSelectView", [TravelConts.SELECT_TYPE_2]));
    },
    [EVENT_5002]() {
      this.send(0);
    },
    [EVENT_4003]() {
      if (this.step > 1) {
        this.isDecided = true;
        this.showFavour(this.companion, this.favour);
      } else if (this.step === 1) {
        const { compA, compB, compC } = this.view.parts;
        for (const [i, button] of [compA, compB, compC].entries()) {
          const [price = 0, favour = 0] = settings.courtesies[i] ?? [];
          button.setData(price, favour, TravelConts.itemLoadUrls[i] ?? "");
        }
        this.show("greet");
      } else {
        this.view.visible = false;
        this.askElsewhere(() => App.ViewMgr.bringPanel("TravelGuizuSelectView"));
      }
    },
    [EVENT_4004]() {
      if (this.step) {
        this.layOutBoxes();
        return;
      }
      const { guessItem1, guessItem2, guessItem3 } = this.view.parts;
      for (const [i, item] of [guessItem1, guessItem2, guessItem3].entries())
        item.setData(TravelConts.guessNames[i] ?? "", settings.guesses[i]?.[1]);
      this.show("bet");
    },
  };

  private show(question: "drink" | "greet" | "bet" | "guess"): void {
    this.isAsking = true;
    this.view.pages.asks.selectedPage = question;
    if (question === "drink" || question === "greet") root.deafen(this.view, LOOK_MS);
  }

  private askElsewhere(open: () => void): void {
    this.isAsking = true;
    open();
  }

  private layOutBoxes(): void {
    const [count = 0] = settings.guesses[this.chest - 1] ?? [];
    const { emptyCom } = this.view.parts;
    const pitch = BOX_ROOM / count;
    for (let i = 0; i < count; i++) {
      const box = GuessItem.make();
      box.setData(TravelConts.guessNames[this.chest - 1] ?? "");
      box.setXY(i * pitch + (pitch - box.width) / 2, 0);
      box.on("tap", () => this.openBox(box), this);
      emptyCom.addChild(box);
    }
    this.show("guess");
  }

  private clearBoxes(): void {
    for (const box of [...this.view.parts.emptyCom.children]) box.dispose();
    this.box = undefined;
  }

  // --- answers of the player ---

  /** Sends what the player has chosen, here or in a panel. */
  send(param: number, step: number = TravelConts.STEP_1, level = 0): void {
    if (!this.isOn || this.eventId <= 0 || TravelReq.isDeciding) return;
    // If the answer gets lost, the next tap ends the dialogue.
    this.isAsking = false;
    this.isDecided = true;
    if (step === TravelConts.STEP_1) this.companion = param;
    TravelReq.reqCSProcessSpecialEvent(this.eventId, param, step, level);
  }

  drink(isDear: boolean): void {
    const { selectCost } = this.view.parts;
    if (isDear && !selectCost.isEnough) selectCost.showTips();
    else this.send(isDear ? TravelConts.PARAM_2 : TravelConts.PARAM_1);
  }

  greet(level: number): void {
    const { compA, compB, compC } = this.view.parts;
    const { cost } = ([compA, compB, compC][level - 1] ?? compA).parts;
    if (level > TravelConts.LEVEL_1 && !cost.isEnough) cost.showTips();
    else this.send(0, TravelConts.STEP_2, level);
  }

  private openBox(box: GuessItem): void {
    if (this.box) return;
    this.box = box;
    this.send(0, TravelConts.STEP_2);
  }

  // --- what the server makes of them ---

  onAnswer(answer: proto.SCProcessSpecialEvent): void {
    // A refusal may tell nothing but its result.
    if (!this.isOn || (answer.event_id && answer.event_id !== this.eventId)) return;
    if (answer.resultCode !== SUCCESS) {
      if (answer.resultCode !== UNANSWERED) App.TipsMgr.ScaleTips("機緣已過，且往前行");
      this.view.visible = true;
      this.giveUp();
      return;
    }
    const { row } = this;
    const { param, step, level, right, reward } = answer;
    const model = TravelUtils.Model;
    const isFirstOfTwo =
      step === TravelConts.STEP_1 && (this.eventId === EVENT_4003 || this.eventId === EVENT_4004);
    if (param) this.companion = param;
    this.step = step;
    if (isFirstOfTwo) {
      this.isDecided = false;
      if (this.eventId === EVENT_4004) this.chest = param;
      this.goOn(row?.story_2);
      return;
    }
    model.addAwardList(reward);
    // After the last words of a banquet, the favour that they brought still shows.
    this.isDecided = this.eventId !== EVENT_4003;
    const endings: Partial<Record<number, () => void>> = {
      [EVENT_4001]: () => {
        this.hint(TravelConts.AWARDTYPE_5, "體力值+", reward);
        this.goOn(param === TravelConts.PARAM_1 ? row?.story_2 : row?.story_3);
      },
      [EVENT_4002]: () => {
        this.hint(TravelConts.AWARDTYPE_4, "戰力+", reward);
        this.goOn(row?.story_2);
      },
      [EVENT_4003]: () => {
        this.favour = settings.courtesies[level - 1]?.[1] ?? level;
        this.goOn(level <= TravelConts.LEVEL_1 ? row?.story_3 : row?.story_4);
      },
      [EVENT_4004]: () => this.revealBox(right === RIGHT, right === RIGHT ? row?.story_3 : row?.story_4),
      [EVENT_5001]: () => {
        this.goOn(row?.story_2);
        App.ViewMgr.bringPanel("TravelBuffView", [EVENT_5001, ++model.nobleBuff]);
      },
      [EVENT_5002]: () => {
        this.goOn(row?.story_2);
        App.ViewMgr.bringPanel("TravelBuffView", [EVENT_5002, ++model.twinBuff]);
      },
    };
    const end = endings[this.eventId];
    if (end) end();
    else this.goOn(right === RIGHT ? row?.story_2 : row?.story_3);
  }

  private goOn(group = 0): void {
    this.isAsking = false;
    this.view.pages.asks.selectedPage = "nothing";
    if (group > 0) this.view.goOnWith(group);
  }

  /** Shows a gain that is no award beside the words. */
  private hint(kind: keyof typeof HINT_MS, words: string, [first]: readonly proto.RewardItem[]): void {
    if (first?.type !== kind) return;
    this.view.addTimer(
      HINT_MS[kind],
      1,
      () => {
        this.view.parts.txt_addInfo.text = words + first.count;
        this.view.pages.tells.selectedPage = "gain";
      },
      this,
    );
  }

  private revealBox(isRight: boolean, next: number | undefined): void {
    const name = openings[this.chest - 1]?.[isRight ? 1 : 0];
    if (this.box && name) {
      const effect = this.box.addChild(new Effect());
      effect.setXY(this.box.width / 2, this.box.height / 2);
      effect.loadEffect(name);
    }
    this.view.addTimer(
      BOX_MS,
      1,
      () => {
        this.clearBoxes();
        this.goOn(next);
      },
      this,
    );
  }

  /** Shows how much nearer the player has come to a confidant; nothing for old acquaintances. */
  private showFavour(cId: number, gain: number): void {
    const need = TravelUtils.pointsToMeet(cId);
    const isNews = TravelUtils.Model.playJIshi.includes(cId);
    if (need === undefined || (!isNews && TravelUtils.getKnowTime(cId) !== STRANGER)) return;
    const now = isNews ? need : Math.min(TravelUtils.getProgress(cId), need);
    const { bar_progress, txt_haoganduDesc, effFlower } = this.view.parts;
    bar_progress.max = need;
    bar_progress.value = Math.max(0, now - gain);
    txt_haoganduDesc.text = App.LangMgr.format(CTextId.cId_409010, [need]);
    this.view.pages.tells.selectedPage = "favour";
    tween(bar_progress)
      .to({ value: now }, FAVOUR_MS)
      .call(() => {
        // A player who has tapped on at once sees the next screen by then.
        if (!this.view.isShowing || this.view.isLeaving) return;
        App.TipsMgr.ribbonImgAndDes("", `+${gain}`, bar_progress.toStage(bar_progress.width / 2, 0));
      }, this);
    // Petals are still in the air if the player tapped on at once the last time.
    for (const petals of [...effFlower.children]) petals.dispose();
    effFlower.addChild(new Effect()).loadEffect("ui012");
  }
}
