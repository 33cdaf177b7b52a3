import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { keepClearOfNotch } from "../../core/view/notch";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import type { Component } from "../../platform/kit/Component";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import { weaponOf } from "../../ui/figures/heroWeapons";
import { ownFace } from "../../ui/players/showPlayer";
import { BattleTypeEnum } from "../battle/BattleTypeEnum";
import type { Both } from "../battle/planBattle";
import { SkipLock } from "../battle/SkipLock";
import { shake, steady } from "../battle/shake";
import { Versus } from "../battle/Versus";
import type { BusinessHeroInfoBaseItem } from "./BusinessHeroInfoBaseItem";
import type { BusinessHeroItem } from "./BusinessHeroItem";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";
import {
  type Blow,
  type DuelStep,
  fastPace,
  hastened,
  type Pace,
  planDuel,
  usualPace,
  waitAfter,
} from "./planDuel";

const START_MS = 1500;
/** How often and how long the duel waits for its board, when the connection is slow. */
const [HOLDS, HOLD_MS] = [25, 100];
const VERSUS_SCALE = 1.5;
const CHARGE_MS = 100;
/** Distance between the middles of two pieces that touch each other. */
const TOUCHING = 196;
/** How deep two pieces press into each other before they spring back. */
const DENT = 12;
const SHAKE = 4;

type Doing = { readonly [What in DuelStep["what"]]: (step: Extract<DuelStep, { what: What }>) => void };
const sides = [0, 1] as const;

/** A fight of the business war: the two line-ups wear each other down, piece by piece. */
export class BusinessBattlePanel extends BaseView.of("BusinessWar/BusinessBattle") {
  private sides: Both<BusinessHeroInfoBaseItem>;
  private versus: Versus;
  private skipLock: SkipLock;
  private steps: DuelStep[] = [];
  private pace: Pace = usualPace;
  private holds = 0;
  private isRunning = false;
  private isOver = false;

  private readonly doing: Doing = {
    meet: () => this.meet(),
    hit: (blow) => this.hit(blow),
    part: ({ short }) => this.part(short),
    settle: ({ fallen }) => this.settle(fallen),
    advance: ({ sides }) => this.advance(sides),
    end: () => this.end(),
  };

  override initSkin(): void {
    this.exclusion = ViewExclusionEnum.BattleMainView;
    const { comp_battle_my, comp_battle_enemy, btn_start, btn_jump } = this.parts;
    this.sides = [comp_battle_my, comp_battle_enemy];
    this.versus = new Versus(btn_start.parts.comp_versus, VERSUS_SCALE);
    this.skipLock = new SkipLock(btn_jump);
  }

  override addEvent(): void {
    this.onTaps({ btn_start: this.start, btn_jump: this.end, btn_selFast: this.hasten });
    this.onNotices({
      Business_WarWinTotal_Clsoe: this.hide,
      Business_WarResultView_Clsoe: this.hide,
      Pass_Close_Bargain_Result: this.hide,
    });
  }

  override initData(): void {
    const fight = BusinessUtil.Model.battleResultData;
    const { myGuest = [], otherGuest = [] } = fight?.roundData ?? {};
    // A rival who was challenged, chased or paid back isn't in the list of matches.
    const rival = BusinessWarData.serverData?.comMatch[fight?.selectIndex ?? -1]?.simRole ?? null;
    this.sides[0].initHeroItem(myGuest, ownFace(), true);
    this.sides[1].initHeroItem(otherGuest, rival, false);
    this.steps = planDuel(
      [myGuest.map(({ monSpeed }) => monSpeed), otherGuest.map(({ monSpeed }) => monSpeed)],
      Math.random,
    );
    this.pace = this.parts.btn_selFast.selected ? fastPace : usualPace;
    this.isRunning = this.isOver = false;
    this.holds = HOLDS;

    const { btn_start } = this.parts;
    btn_start.visible = true;
    btn_start.touchable = false;
    this.versus.show(() => {
      btn_start.touchable = true;
    });
    this.skipLock.begin();
    timers.start(START_MS, 1, this.start, this);
    App.SoundMgr.playBg("bgm-lueduo", this.clsName);
  }

  override onResize(): void {
    super.onResize();
    keepClearOfNotch(this.parts.comp_battle_enemy.parts.comp_general);
    if (this.sides) for (const side of this.sides) side.line();
  }

  override onDispose(): void {
    this.stop();
    steady(this.board);
    this.versus.clear();
    this.skipLock.stop();
    BusinessUtil.Model.isStartBattle = false;
    this.sendNotification("Business_BattleView_Clsoe");
  }

  private start(): void {
    timers.stop(this.start, this);
    if (this.isRunning || this.isOver) return;
    if (!this.parts.comp_board.parts.load_board.texture && this.holds-- > 0) {
      timers.start(HOLD_MS, 1, this.start, this);
      return;
    }
    this.isRunning = true;
    this.parts.btn_start.visible = false;
    this.versus.clear();
    this.goOn();
  }

  private hasten(): void {
    this.pace = hastened;
  }

  private goOn(): void {
    const step = this.steps.shift();
    if (!step) return;
    timers.start(waitAfter(step, this.pace), 1, this.goOn, this);
    (this.doing[step.what] as (step: DuelStep) => void)(step);
  }

  private stop(): void {
    this.steps = [];
    timers.stop(this.goOn, this);
    timers.stop(this.start, this);
  }

  /** Ends the duel, but only once, whether it was watched or skipped. */
  private end(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.stop();
    this.versus.clear();
    this.parts.btn_start.visible = false;
    this.sendNotification("BATTLE_END", [BattleTypeEnum.shang_zhan, false]);
  }

  // --- what happens ---

  private slide(piece: BusinessHeroItem) {
    stopTweens(piece);
    return tween<BusinessHeroItem>(piece);
  }

  private meet(): void {
    const [ours, theirs] = this.sides.map((side) => side.getMidHeadItem());
    if (!ours || !theirs) return;
    const way = (ours.y - theirs.y - TOUCHING) / 2;
    this.slide(ours)
      .to({ y: ours.y - way - DENT }, CHARGE_MS, "quadIn")
      .to({ y: ours.y - way }, this.pace.moveMs, "elasticOut");
    this.slide(theirs)
      .to({ y: theirs.y + way + DENT }, CHARGE_MS, "quadIn")
      .to({ y: theirs.y + way }, this.pace.moveMs, "elasticOut");
  }

  /** Shows a blow. The heaviest one is that between equals. */
  private hit({ loss, before, left }: Blow): void {
    const weight = loss / Math.max(...before, 1);
    for (const side of sides) this.sides[side].lose(loss, left[side], this.pace.factor);
    this.parts.comp_clash.strike(weight);
    shake(this.board, SHAKE * (0.5 + weight));
    const { sound } = weaponOf(this.sides[0].getMidHeadItem().job);
    if (sound) App.SoundMgr.playEffect(sound);
  }

  private part(short: Extract<DuelStep, { what: "part" }>["short"]): void {
    for (const side of sides) {
      const own = this.sides[side];
      this.slide(own.getMidHeadItem()).to(
        { y: own.homeY(undefined, short[side]) },
        this.pace.moveMs,
        "backOut",
      );
    }
  }

  private settle(fallen: Both<boolean>): void {
    for (const side of sides) if (fallen[side]) this.sides[side].getMidHeadItem().setDeadUI();
  }

  private advance(fallen: Both<boolean>): void {
    for (const side of sides) if (fallen[side]) this.sides[side].updateHeroUI();
  }

  /** The parts that shake with a blow; plates and buttons never do. */
  private get board(): readonly Component[] {
    return [this.parts.comp_board, ...this.sides.map((side) => side.parts.comp_field)];
  }
}
