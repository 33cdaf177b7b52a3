import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { textsIn } from "../../data/lists";
import type { CStory } from "../../data/tables";
import { ERoleSex } from "../../net/role/ERoleSex";
import type { KitObject } from "../../platform/kit/KitObject";
import { root } from "../../platform/kit/Root";
import { escapeMarkup } from "../../platform/text/markup";
import type { RichText } from "../../platform/text/RichText";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import type { StoryParams } from "./StoryCtrl";
import { StoryUtils } from "./StoryUtils";
import { ESpeaker, speakerOf } from "./speakerOf";
import { TravelTale } from "./TravelTale";

const LETTER_MS = 100;
/** How long a complete line stays before the next one comes by itself. */
const READING_MS = 4000;
/** How long the bars over the town take to fade, so that the player looks at the speaker. */
const FADE_MS = 200;
const LEFT = 1;
const SAMPLE = 2011;
/** The panel that opens above a dialogue that has brought luck. */
const NOTICE = "TravelBuffView";
/** The tag of journeys, whose dialogues can ask for a decision. */
const TRAVEL = "travel";

/** A person speaks, line by line. A tap shows the whole line, the next one goes on. */
export class StoryMainView extends BaseView.of("Story/StoryMainView") {
  static override sample(): unknown[] {
    StoryUtils.Model.setStoryData(SAMPLE);
    return [SAMPLE];
  }

  override extraParams: StoryParams;
  private figure: PersonFigure;
  private line: Readonly<CStory>;
  private text: string;
  private isTyping: boolean;
  /** Whether the last speaker is on the way out. */
  isLeaving: boolean;
  private hasVoice: boolean;
  /** The speaker who shows, and on which side. */
  private standing: string;
  private wasTapped = false;
  private tale: TravelTale;

  private get model() {
    return StoryUtils.Model;
  }

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.loadAvator.parts.figure, "fit");
    this.figure.onCome = () => this.comeIn();
    this.tale = new TravelTale(this);
  }

  override addEvent(): void {
    const { tale } = this;
    const answer = (act: () => void) => (tap: TouchEvent) => {
      tap.stop();
      act();
    };
    this.onTaps({
      btn_A: answer(() => tale.drink(false)),
      btn_B: answer(() => tale.drink(true)),
      compA: answer(() => tale.greet(1)),
      compB: answer(() => tale.greet(2)),
      compC: answer(() => tale.greet(3)),
      guessItem1: answer(() => tale.send(1)),
      guessItem2: answer(() => tale.send(2)),
      guessItem3: answer(() => tale.send(3)),
    });
    this.onNotices({
      TRAVEL_SPECIAL_EVENT: (result) => tale.onAnswer(result),
      TRAVEL_SELECTID: (id) => tale.send(id),
      TRAVEL_SHOW: () => tale.onReturn(),
      Com_Close_view: (name) => name === NOTICE && this.readOn(),
      LINE_RESTORED: this.readOn,
    });
  }

  override initData(): void {
    const [, tag, over] = this.extraParams;
    const { com_empty_full } = this.parts;
    com_empty_full.visible = !!over;
    if (over) com_empty_full.addChild(over);
    this.isLeaving = this.isTyping = this.hasVoice = false;
    this.standing = "";
    this.visible = true;
    this.model.storyStep = 0;
    this.model.setClose = false;
    this.tale.begin(tag === TRAVEL);
    this.alpha = 0;
    tween<StoryMainView>(this).to({ alpha: 1 }, FADE_MS);
    fadeBars(0);
    this.tell();
  }

  /** However the dialogue ends, the feature that opened it goes on from here. */
  override onDispose(): void {
    if (this.isTyping) EffUtils.removeAddSrt();
    if (this.hasVoice) App.SoundMgr.stopDialogue();
    this.figure.show(null);
    this.extraParams[2]?.removeFromParent();
    fadeBars(1);
    this.sendNotification("STORY_PLAYOVER", this.extraParams);
    this.sendNotification("Story_View_Close");
  }

  /** The text field; other features put their own parts below it. */
  get_txt_desc_node(): RichText {
    return this.parts.txt_desc;
  }

  private get isLast(): boolean {
    return !this.model.hasNextStory(this.model.storyStep + 1);
  }

  private tell(): void {
    const line = this.model.getStoryData();
    if (!line) {
      this.hide();
      // The last of many hasty taps isn't meant for what lies below the dialogue.
      root.deafen(root);
      return;
    }
    this.line = line;
    this.speak();
    this.showSpeaker();
    this.type();
  }

  /** The player has a man's voice and a woman's. If a line has no voice, the last one may finish. */
  private speak(): void {
    const voices = textsIn(this.line.sound);
    if (!voices.length) return;
    const isWoman = this.line.type === ESpeaker.player && App.roleData.sex !== ERoleSex.MAN;
    this.hasVoice = true;
    App.SoundMgr.playDialogue(voices[isWoman ? 1 : 0]);
  }

  // --- who speaks ---

  /** A speaker who goes on speaking stays, but makes a new entrance for the last line. */
  private showSpeaker(): void {
    const { name, look } = speakerOf(this.line, this.tale.companion);
    const standing = `${look.model}${look.picture} ${this.line.place}`;
    if (standing === this.standing && !this.isLast) return;
    this.standing = standing;
    this.parts.txt_name.text = name;
    this.pages.c_story.selectedPage = this.line.place === LEFT ? "left" : "right";
    this.parts.loadAvator.visible = false;
    this.figure.show(null);
    this.figure.show(look);
  }

  private get slide() {
    return this.line.place === LEFT ? "tleft" : "tright";
  }

  /** A figure that loads so late that the speaker is already leaving stays away. */
  private comeIn(): void {
    if (this.isLeaving) return;
    this.parts.loadAvator.visible = true;
    this.contentPane?.playTransition(this.slide);
  }

  // --- what is said ---

  private type(): void {
    const { talk, parameter } = this.line;
    this.text = parameter ? Util.format(talk, [escapeMarkup(App.roleData.name)]) : talk;
    this.parts.txt_desc.text = "";
    this.isTyping = true;
    if (this.text) EffUtils.typerEffect(this.parts.txt_desc, this.text, LETTER_MS, () => this.onTold());
    else this.onTold();
  }

  private onTold(): void {
    this.isTyping = false;
    this.parts.txt_desc.text = this.text;
    this.readOn();
    if (this.isLast && this.tale.onLastLine()) this.sendNotification("Story_Dialog_Finish");
  }

  /** Without a tap the next line comes after a while, but not as long as a notice or a banquet lies above. */
  private readOn(): void {
    if (!this.isTyping && !this.isLeaving) this.addTimer(READING_MS, 1, this.onRead, this);
  }
  private onRead(): void {
    if (this.visible && !App.ViewMgr.isShow(NOTICE) && !App.NetManager.isBehind) this.goOn();
  }

  override onClickPanel(): void {
    if (!this.wasTapped) App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    this.wasTapped = true;
    this.goOn();
  }

  private goOn(): void {
    this.removeTimer(this.onRead, this);
    if (this.isLeaving) return;
    if (this.isTyping) {
      EffUtils.removeAddSrt();
      this.onTold();
    } else if (this.isLast) {
      if (this.tale.onLastTap()) return;
      this.leave(() => this.next());
    } else this.next();
  }

  /** Goes on with another dialogue after a decision; its end is told as that of the first one. */
  goOnWith(groupId: number): void {
    this.removeTimer(this.onRead, this);
    if (this.isTyping) EffUtils.removeAddSrt();
    this.isTyping = false;
    this.leave(() => {
      this.model.setStoryData(groupId);
      this.isLeaving = false;
      this.standing = "";
      this.tell();
    });
  }

  /** The speaker goes out to their side. */
  private leave(onEnd: () => void): void {
    const { loadAvator } = this.parts;
    const { x } = loadAvator;
    this.isLeaving = true;
    const out = () => {
      // The next speaker comes in from the same place.
      Object.assign(loadAvator, { x, visible: false });
      onEnd();
    };
    this.contentPane?.playTransition(this.slide, { backwards: true, onEnd: out, owner: this });
  }

  private next(): void {
    this.model.storyStep++;
    this.tell();
  }
}

function fadeBars(alpha: number): void {
  for (const bar of [App.mainView, App.mainDownView]) {
    if (!bar) continue;
    stopTweens(bar);
    tween<KitObject>(bar).to({ alpha }, FADE_MS);
  }
}
