import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { root } from "../../platform/kit/Root";
import { playerLook } from "../../ui/figures/looks";
import { ownFace } from "../../ui/players/showPlayer";
import { Versus } from "../battle/Versus";
import { StoryUtils } from "../story/StoryUtils";
import { MarketUtil } from "./MarketUtil";
import { planTalk, type Word } from "./planTalk";

const WON = 1;
const INTRO_DELAY_MS = 100;
const VERSUS_SCALE = 1.5;
/** How many steps the winner has grown when the player skips the rest. */
const SKIPPED_TO = 3;

/** The height of the screen for which the talkers were drawn, and the limits of their scale. */
const [USUAL_HEIGHT, LEAST, MOST] = [1334, 0.75, 1.1];
/** The height of the pit below the floor, where the listeners are. */
const PIT = 194;
/** The height of the stage's picture above its floor. */
const BACKDROP = 1285;

/**
 * A duel of words for a seat: both say why they want it, until it is plain who wins. A tap skips to the end, the next
 * one closes the duel.
 */
export class MarketBattleView extends BaseView.of("Market/MarketBattle") {
  /** A duel with somebody of the same rank. The player loses, so that no seat seems to be won. */
  static override sample = () => [
    Object.assign(new proto.SCChallenge(), {
      resultCode: 2,
      rule: 1,
      simpleRole: { ...ownFace(), roleId: "7" },
    }),
  ];

  override extraParams: [outcome: proto.SCChallenge];
  private versus: Versus;
  private words: Word[] = [];
  /** The index of the line that was said last. */
  private index = -1;
  private isOver = false;

  override initSkin(): void {
    this.versus = new Versus(this.parts.comp_versus, VERSUS_SCALE);
  }

  override initData(): void {
    const { simpleRole, rule } = this.outcome;
    const opponent = simpleRole ?? ownFace();
    const { comp_stage, comp_talkers, comp_result, img_title } = this.parts;
    this.index = -1;
    this.isOver = comp_result.visible = false;
    img_title.visible = true;
    this.introduce(opponent);
    comp_talkers.come(playerLook(ownFace(), "blue"), playerLook(opponent, "red"), this.isWon);
    this.words = planTalk(StoryUtils.storyList(rule), {
      opponent: opponent.title,
      winner: this.isWon ? ownTitle() : RoleUtils.getTitleData(opponent).effTitle,
    });
    comp_stage.open();
    this.versus.show(() => {});
    this.contentPane?.playTransition("intro", { delay: INTRO_DELAY_MS, onEnd: this.sayNext, owner: this });
  }

  override onDispose(): void {
    this.contentPane?.getTransition("intro")?.stop();
    this.versus.clear();
    if (this.isWon) MarketUtil.Ctrl.refreshDetail();
  }

  override onResize(): void {
    super.onResize();
    if (!this.contentPane) return;
    const { width, height } = App.stage;
    const { comp_stage, comp_talkers } = this.parts;
    const size = Math.max(LEAST, Math.min(height / USUAL_HEIGHT, MOST));
    const floor = height - PIT * size;
    comp_talkers.setXY(width / 2, floor);
    comp_talkers.scaleX = comp_talkers.scaleY = size;
    comp_talkers.fit(width / size);
    comp_stage.setXY(width / 2, floor);
    comp_stage.scaleX = comp_stage.scaleY = Math.max(1, floor / BACKDROP);
  }

  private get outcome(): proto.SCChallenge {
    return this.extraParams[0];
  }
  private get isWon(): boolean {
    return this.outcome.resultCode === WON;
  }

  private introduce(opponent: proto.SimpleRoleData): void {
    const { roleData } = App;
    const { comp_boardLeft: ours, comp_boardRight: theirs } = this.parts;
    theirs.pages.side.selectedPage = "right";
    const write = ({ parts }: typeof ours, name: string, worn: string, level: number, title: string) => {
      parts.txt_name.text = name;
      parts.txt_level.text = worn ? "" : `${level}`;
      parts.group_level.visible = !worn;
      parts.txt_title.text = worn || title;
    };
    write(ours, roleData.name, ownTitle(), roleData.lvl, roleData.chengHao);
    const { name, roleLevel, title } = opponent;
    write(theirs, name, RoleUtils.getTitleData(opponent).effTitle, roleLevel, title);
  }

  private sayNext(): void {
    const word = this.words[this.index + 1];
    if (!word) {
      this.decide();
      return;
    }
    this.index++;
    this.hideTitle();
    this.parts.comp_talkers.say(word);
    App.SoundMgr.playEffect(word.byWinner ? "gavel" : "event");
    if (word.byWinner) this.parts.comp_listeners.jump(7, 3);
    this.addTimer(word.waitMs, 1, this.sayNext, this);
  }

  private hideTitle(): void {
    this.parts.img_title.visible = false;
    this.versus.clear();
  }

  private decide(): void {
    const { comp_result, comp_talkers, comp_listeners } = this.parts;
    this.isOver = comp_result.visible = true;
    this.hideTitle();
    comp_result.parts.img_win.visible = this.isWon;
    comp_result.playTransition("decided");
    comp_talkers.end();
    comp_listeners.jump(10, 1, 3);
    App.SoundMgr.playEffect(this.isWon ? "win" : "fail");
  }

  override onClickPanel(): void {
    if (this.isOver) this.leave();
    else if (this.index >= 0) this.skip();
  }

  private skip(): void {
    this.removeTimer(this.sayNext, this);
    this.parts.comp_talkers.silence();
    this.parts.comp_talkers.grow(SKIPPED_TO);
    this.decide();
    // An impatient second tap isn't meant for the result.
    root.deafen(this);
  }

  private leave(): void {
    if (this.isWon) {
      this.takeSeat();
      this.hide();
    } else App.ViewMgr.openPanel("MarketBattleFailView", [this.outcome.simpleRole?.name ?? ""]);
  }

  private takeSeat(): void {
    const { projcetId, recordList, joinerData } = this.outcome;
    const { Model } = MarketUtil;
    Model.projectIdList.push(projcetId);
    Model.projectDetailData?.setRecordArr(recordList);
    if (joinerData) this.sendNotification("SYNC_MARKET_SEAT_DATA", joinerData);
    this.sendNotification("SYNC_MARKET_RECORD_DATA");
    this.sendNotification("SYNC_MARKET_PROJECT_ID_LIST");
  }
}

/** The title that the player wears, if any. */
const ownTitle = () => App.roleData.getTitleUrlAndName()[2];
