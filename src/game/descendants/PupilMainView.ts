import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { flyIcons } from "../../core/effects/flyIcons";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { clockText } from "../../core/text/durations";
import { BaseView } from "../../core/view/BaseView";
import { textsIn } from "../../data/lists";
import { CPupilShow } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import type { ItemClick } from "../../platform/kit/list/List";
import { root } from "../../platform/kit/Root";
import { timers } from "../../platform/time/Timers";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { FigureStand } from "../../ui/figures/FigureStand";
import { pupilLook } from "../../ui/figures/looks";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { showPennant } from "../heroes/heroMarks";
import { ServantPowerChangedTips } from "../heroes/ServantPowerChangedTips";
import { TaskUtil } from "../tasks/TaskUtil";
import { EPupilStatus, EPupilTeachType, PupilConst } from "./PupilConst";
import { pupilDetails } from "./PupilDetailView";
import { PupilReq } from "./PupilReq";
import { PupilUtils } from "./PupilUtils";
import type { PupilVo } from "./PupilVo";
import { changePointsOf } from "./pupilHeads";

/** Height of the scene in which a child has its usual size. */
const ROOM = 761;
const LESSONS = 115;
/** From this grade on the player chooses a school. */
const CHOOSES_FROM = 8;
const NONE = -1;
const VOICE_MS = 5000;
const GAIN_MS = 500;
const GAIN_DROP = 100;

const seatSystems = [
  undefined,
  EsystemType.PUPIL_SECOND,
  EsystemType.PUPIL_THREE,
  EsystemType.PUPIL_FOUR,
  EsystemType.PUPIL_FIVE,
];

const verbs: Partial<Record<EPupilStatus, string>> = {
  [EPupilStatus.NO_PUPIL]: "前往出遊",
  [EPupilStatus.NO_NAME]: "起名",
  [EPupilStatus.NO_GUANJI]: "出師",
};

/** Where up to five children learn; the chosen one shows at full length. */
export class PupilMainView extends BaseView.of("Pupil/PupilMainPanel") {
  static override readonly FuncId = EsystemType.PUPIL;

  private stand: FigureStand;
  private readonly glint = new Effect();
  private seats: readonly PupilVo[] = [];
  private chosen = 0;
  /** Progress at the last drawing; none for a seat that wasn't shown yet. */
  private shownProgress = NONE;
  private shownIncome = NONE;
  private shownKnowledge = 0;
  private isBadgeDue = true;
  private speaksFrom = 0;

  override initSkin(): void {
    const { frame, comp_growth } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    comp_growth.parts.comp_bar.addChild(this.glint);
  }

  override addEvent(): void {
    this.onTaps({
      btn_addHuoli: this.giveSpirit,
      bgClick: this.act,
      btn_go: this.act,
      btn_peiyang: this.act,
      btn_detail: () => root.popups.show(pupilDetails(this.seat as PupilVo), this.parts.btn_detail, "below"),
      list: this.onSeat,
      oneKey: this.onOneKey,
    });
    this.onNotices({
      UPDATE_ROLE_SILVER: this.showPurse,
      UPDATE_ROLE_knowledge: this.showPurse,
      PUPIL_LIST_UPDATE: this.onList,
      PUPIL_DATA_UPDATE: this.onChange,
      PUPIL_ONEKEY: () => this.teach(),
      PUPIL_CD_UPDATE: this.showSpirit,
      CHECK_TASK_GUIDE_STATUS: this.glow,
    });
  }

  override initData(): void {
    this.shownKnowledge = App.roleData.knowledge;
    this.parts.oneKey.selected = PupilUtils.Model.isCheckOneKey;
    this.showPurse();
    this.glow();
    // What the client knows shows at once; the server's list follows.
    this.seats = [];
    this.onList();
  }

  override askServer(): void {
    PupilReq.CSPupilSoltList();
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  override onDispose(): void {
    this.endLessons();
    EffUtils.removeGlow(this.stand.holder);
    App.SoundMgr.stopDialogue();
  }

  private get seat(): PupilVo | undefined {
    return this.seats[this.chosen];
  }

  // --- seats ---

  /** Stays with the same child if it is still there: a slow answer must not put another one under the finger. */
  private onList(): void {
    const { seat: before, chosen } = this;
    this.seats = PupilUtils.getPupilList();
    this.parts.list.show(this.seats, (cell, seat) => cell.setData(seat));
    if (before && this.seat?.getPupilName() === before.getPupilName())
      this.choose(chosen, this.shownProgress);
    else if (this.seats.length) this.choose(0);
  }

  private onSeat({ index }: ItemClick): void {
    if (index === this.chosen) return;
    const system = seatSystems[index];
    const isOpen = this.seats[index]?.isOpen || (system && App.SysOpenMgr.checkIsOpen(system, true).val);
    if (isOpen) this.choose(index);
    else this.parts.list.selectedIndex = this.chosen;
  }

  private choose(index: number, shownProgress = NONE): void {
    if (shownProgress === NONE) this.endLessons();
    this.chosen = this.parts.list.selectedIndex = index;
    this.shownProgress = shownProgress;
    this.shownIncome = NONE;
    this.draw();
  }

  private onChange(): void {
    const seat = this.seat && PupilUtils.getPupilVo(this.seat.index);
    if (!seat) return;
    this.seats = PupilUtils.getPupilList();
    // The gains of lessons that follow each other quickly are shown together.
    const hasLearned = seat.pupilData.progruess > this.shownProgress;
    if (hasLearned && !timers.isRunning(this.showKnowledge, this))
      this.addTimer(GAIN_MS, 1, this.showKnowledge, this);
    this.draw();
    this.parts.list.rowAt(this.chosen)?.setData(seat);
    if (!this.isBadgeDue || seat.pupilData.curSpirit >= PupilConst.MAX_SPIRIT2) return;
    this.isBadgeDue = false;
    RedPointUtil.handleReqPointUpdate(EsystemType.PUPIL);
  }

  // --- who learns in the chosen one ---

  private draw(): void {
    const { seat, parts, pages } = this;
    if (!seat) return;
    const { curSpirit, eduCost, pupils } = seat.pupilData;
    const [first, second] = pupils;
    const status = seat.getSoleStatus();
    if (curSpirit > PupilConst.MAX_SPIRIT2) this.isBadgeDue = true;
    pages.c_pupil.selectedPage = first ? "child" : "empty";
    pages.c_twins.selectedPage = second ? "twins" : "one";
    pages.c_setName.selectedPage = status === EPupilStatus.NO_NAME ? "unnamed" : "named";

    const isLesson = status === EPupilStatus.NO_FULL;
    parts.btn_peiyang.visible = isLesson;
    parts.btn_go.visible = !isLesson;
    parts.btn_go.title = verbs[status] ?? "";
    const { cost } = parts.btn_peiyang.parts;
    const isFree = eduCost <= 0;
    cost.setAutoUpdateFlag(!isFree);
    cost.setBagResInfo(BagConsts.Sliver_Coin, eduCost);
    if (isFree) cost.setCountTxt(CN.BUILD_FREE);

    parts.txt_student.text = first?.pupilName ?? "虛位以待";
    parts.txt_moneySpeed.text = first ? EuiUtils.overLength(first.moneySpeed) : "";
    parts.txt_student2.text = second?.pupilName ?? "";
    parts.txt_moneySpeed2.text = second ? EuiUtils.overLength(second.moneySpeed) : "";
    if (first) showPennant(parts.pupilType, { Quality: first.quatily, Type: first.joy });
    this.showChild(seat);
    this.showGrowth(seat);
    this.showIncome(seat.moneySpeed);
    this.showSpirit();
  }

  /** The child is drawn anew only once it looks older. */
  private showChild(seat: PupilVo): void {
    const [first, second] = seat.pupilData.pupils;
    const { progruess: progress } = seat.pupilData;
    const before = this.shownProgress;
    this.shownProgress = progress;
    if (!first) {
      this.stand.show(null);
      return;
    }
    const isOlder =
      before !== NONE && changePointsOf(first.showId).some((at) => before < at && progress >= at);
    if (before !== NONE && !isOlder) return;
    this.stand.show(pupilLook(first.showId, progress, first.sex, second?.sex));
    if (isOlder) this.stand.shine();
    App.SoundMgr.playEffect("reward");
  }

  private showGrowth(seat: PupilVo): void {
    const { pro_train, comp_stage1, comp_stage2, comp_stage3, comp_bar } = this.parts.comp_growth.parts;
    const { progruess: progress } = seat.pupilData;
    const points = [...changePointsOf(seat.getPupilRoleImg()), PupilConst.MAXTRAINNUM];
    pro_train.value = progress;
    for (const [i, stage] of [comp_stage1, comp_stage2, comp_stage3].entries()) {
      stage.pages.reached.selectedPage = progress >= (points[i] ?? 0) ? "yes" : "no";
    }
    const isFull = seat.checkIsFull();
    comp_bar.x = isFull ? 0 : (pro_train.width * progress) / PupilConst.MAXTRAINNUM;
    comp_bar.visible = seat.getSoleStatus() === EPupilStatus.NO_FULL || isFull;
    this.glint.loadEffect(isFull ? "ui019" : "ui018");
  }

  /** Shows how much more a child earns, but not the difference between two children. */
  private showIncome(income: number): void {
    const before = this.shownIncome;
    if (before === NONE || income > before) this.shownIncome = income;
    if (before !== NONE && income > before) ServantPowerChangedTips.open([before, income]);
  }

  private showSpirit(): void {
    const { seat } = this;
    if (!seat) return;
    const { txt_cd, txt_huoli, txt_huolidesc } = this.parts;
    const { curSpirit, index } = seat.pupilData;
    const isTired = curSpirit < 1;
    txt_cd.visible = isTired;
    txt_huoli.visible = txt_huolidesc.visible = !isTired;
    txt_huoli.text = `${curSpirit}/${App.roleData.identityGradeVO?.train_limit ?? 0}`;
    const due = PupilUtils.Model.pupilSoltCd.get(index) ?? 0;
    if (isTired) {
      const seconds = Math.max(0, Math.ceil((due - App.TimerMgr.serverUnixtime) / 1000));
      txt_cd.text = clockText(seconds);
    }
  }

  private showPurse(): void {
    const { silver, knowledge } = App.roleData;
    this.parts.silverCost.text = EuiUtils.overLength(silver);
    this.parts.knowledgeCost.text = EuiUtils.overLength(knowledge);
  }

  private glow(): void {
    const { holder } = this.stand;
    if (TaskUtil.isTypeTask(LESSONS)) EffUtils.setGlowFilter(holder);
    else EffUtils.removeGlow(holder);
  }

  // --- what the player does ---

  private act(tap: TouchEvent): void {
    const { seat } = this;
    if (!seat) return;
    EffUtils.removeGlow(this.stand.holder);
    const actions: Partial<Record<EPupilStatus, (seat: PupilVo, tap: TouchEvent) => void>> = {
      [EPupilStatus.NO_OPEN]: () => this.onSeat({ index: this.chosen } as ItemClick),
      [EPupilStatus.NO_PUPIL]: this.fetchChild,
      [EPupilStatus.NO_NAME]: this.giveName,
      [EPupilStatus.NO_GUANJI]: ({ index }) => PupilReq.CSAdult(index),
      [EPupilStatus.NO_FULL]: this.lesson,
    };
    actions[seat.getSoleStatus()]?.call(this, seat, tap);
  }

  private fetchChild(): void {
    const go = () => {
      this.hide();
      App.ViewMgr.openPanel("BosomMain");
    };
    App.AlertMgr.show(App.LangMgr.format(CTextId.cId_413013), "", go);
  }

  private giveName(seat: PupilVo): void {
    const names = seat.pupilData.pupils.map(({ pupilName }) => pupilName);
    if (App.roleData.lvl >= CHOOSES_FROM) App.ViewMgr.openPanel("PupilGiveName", [seat]);
    else PupilReq.CSNameGiving(seat.index, EPupilTeachType.LOWEST, names);
  }

  private lesson(seat: PupilVo, { stageX: x, stageY: y }: TouchEvent): void {
    const { eduCost, curSpirit } = seat.pupilData;
    if (App.roleData.silver < eduCost) {
      App.TipsMgr.ScaleTips("金币不足!");
      BagUtils.openAddGoldView();
      return;
    }
    App.SoundMgr.playEffect("skillup");
    this.speak(seat);
    if (curSpirit > 0) this.teach({ x, y });
    else this.giveSpirit();
  }

  /** Gives a lesson. A knowledge book flies from the tap, or from the button when lessons go on by themselves. */
  private teach(from?: Point): void {
    const { seat, parts } = this;
    if (!seat) return;
    const { eduCost, curSpirit } = seat.pupilData;
    if (curSpirit < 1 || App.roleData.silver < eduCost || seat.getSoleStatus() !== EPupilStatus.NO_FULL) {
      this.endLessons();
      return;
    }
    if (parts.oneKey.selected) PupilUtils.Model.isLoop = true;
    if (!PupilReq.CSEducation(seat.index)) return;
    const start: Point | Display = parts.oneKey.selected || !from ? parts.btn_peiyang : from;
    flyIcons(EuiUtils.getItemUrl(BagConsts.Know_Coin), { from: start, to: parts.knowledgeCost, scale: 0.4 });
  }

  private showKnowledge(): void {
    const { knowledge } = App.roleData;
    const gain = knowledge - this.shownKnowledge;
    this.shownKnowledge = knowledge;
    const { comp_gain } = this.parts;
    if (gain) App.TipsMgr.ResGetTips(comp_gain, BagConsts.Know_Coin, gain, false, "+", true, 0, GAIN_DROP);
  }

  private giveSpirit(): void {
    const { seat } = this;
    if (!seat) return;
    const pill = BagConsts.huolidan;
    if (seat.pupilData.curSpirit < 1 && !BagUtils.getCountById(pill)) BagUtils.openBagGetAccessView(pill);
    else BagUtils.openBagDetail(pill, true, seat.index);
  }

  private onOneKey(): void {
    const { oneKey } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.PUPIL_ONEKEY, true).val) oneKey.selected = false;
    PupilUtils.Model.isCheckOneKey = oneKey.selected;
    if (!oneKey.selected) this.endLessons();
  }

  private endLessons(): void {
    this.sendNotification("PUPIL_SOLECHANGE");
  }

  /** The child speaks, but not at every tap. */
  private speak(seat: PupilVo): void {
    const now = App.TimerMgr.serverUnixtime;
    if (now < this.speaksFrom) return;
    this.speaksFrom = now + VOICE_MS;
    const showId = seat.getPupilRoleImg();
    const row = CPupilShow.take(showId);
    const isChild = seat.pupilData.progruess < changePointsOf(showId)[1];
    const lines = textsIn(isChild ? row?.childVoice : row?.youthVoice);
    App.SoundMgr.playDialogue(lines[Math.floor(Math.random() * lines.length)]);
  }
}
