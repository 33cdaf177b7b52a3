import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EffUtils } from "../../core/effects/EffUtils";
import { flyIcons } from "../../core/effects/flyIcons";
import { costJudgeJump } from "../../core/eui/costs";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { NoticeBodies } from "../../core/notice/AppConst";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn } from "../../data/lists";
import { CItem } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import { FigureStand } from "../../ui/figures/FigureStand";
import { confidantLook } from "../../ui/figures/looks";
import { EsystemType } from "../../ui/open/EsystemType";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { showPennant } from "../heroes/heroMarks";
import { TaskUtil } from "../tasks/TaskUtil";
import { BosomConst } from "./BosomConst";
import type { BosomData } from "./BosomData";
import { BosomUtils } from "./BosomUtils";
import { SteadyCount } from "./SteadyCount";
import { throwPetals } from "./throwPetals";

/** The height between eaves and desk at which a person has the usual size. */
const ROOM = 800;
const LEAST_SWIPE = 50;
/** Main tasks that ask for presents, or for skills. */
const [GIFT_TASK, SKILL_TASK] = [118, 116];
const gifts = BosomConst.ItemIdAry;

/** A confidant at home, who takes presents; from here the player also gets to skills, titles, clothes and outings. */
export class BosomFosterPanel extends BaseView.of("BosomFriend/BosomFoster") {
  static override sample(): unknown[] {
    return [BosomUtils.getActBosomAry()[0]?.ID];
  }

  override extraParams: [id: number];
  private confidant: BosomData;
  private stand: FigureStand;
  private others: StepThrough;
  private influence: SteadyCount;
  private honour: SteadyCount;
  private effect: MovieClipBase | undefined;
  /** The item that was given last. */
  private gift = 0;

  override initSkin(): void {
    const { frame, btn_left: left, btn_right: right, comp_swipe: area } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    this.others = new StepThrough(
      { left, right, area, figure: this.stand.holder },
      (at) => this.stepTo(at),
      LEAST_SWIPE,
    );
    this.influence = new SteadyCount(this.parts.txt_friendship);
    this.honour = new SteadyCount(this.parts.txt_charm);
  }

  override addEvent(): void {
    const open = (panel: PanelName) => () => this.openFor(panel);
    this.onTaps({
      btn_skill: () => {
        EffUtils.removeGlow(this.parts.btn_skill);
        this.openFor("BosomSkillMainView");
      },
      btn_beauty: open("BosomBeautyPanel"),
      btn_play: open("BosomPlayPanel"),
      btn_skin: open("BosomSkinPanel"),
      btn_details: open("BosomdetailsPanel"),
      check_ten: this.onTen,
      btn_give: this.onGive,
    });
    this.onNotices({
      Bosom_Update_Info: this.draw,
      Bosom_List_Update: this.draw,
      Bosom_changed_BosomId: this.turnTo,
      Bosom_Changed_Clothes: this.onDressed,
      Bosom_RedPoint_Update: this.showBadges,
      Bosom_Give_Item: this.onGiven,
      Bag_DetailView_Use: ([itemId, count]) => this.give(itemId, count),
      UPDATE_ITEM: this.showGifts,
    });
  }

  override initData(): void {
    const { check_ten, list_gift, btn_give, btn_skill } = this.parts;
    check_ten.selected = false;
    list_gift.selectedIndex = 0;
    const [id] = this.extraParams;
    if (!BosomUtils.bosomIsAct(id)) {
      this.hideImmediately();
      return;
    }
    this.turnTo(id);
    App.SoundMgr.playDialogue(this.confidant.Config?.showVoice);
    if (TaskUtil.isTypeTask(GIFT_TASK)) EffUtils.setGlowFilter(btn_give);
    if (TaskUtil.isTypeTask(SKILL_TASK)) EffUtils.setGlowFilter(btn_skill);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  override onDispose(): void {
    EffUtils.removeGlow();
    App.SoundMgr.stopDialogue();
    this.influence.stop();
    this.honour.stop();
    if (this.effect) PoolMgr.recover(this.effect);
    this.effect = undefined;
    for (const gains of [this.parts.comp_friendship, this.parts.comp_charm]) gains.removeChildren();
  }

  // --- who ---

  private stepTo(index: number): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    this.turnTo(BosomUtils.getActBosomAry()[index]?.ID ?? 0);
  }

  private turnTo(id: number): void {
    const confidant = BosomUtils.getBosomInfo(id);
    if (!confidant?.isAct) return;
    this.confidant = confidant;
    this.influence.set(confidant.fovar);
    this.honour.set(confidant.charm);
    this.draw();
    this.showFigure();
  }

  private showFigure(): void {
    this.stand.show(confidantLook(this.confidant.ID));
  }
  private onDressed(): void {
    this.showFigure();
    this.stand.rejoice();
  }

  private draw(): void {
    const { confidant, parts } = this;
    const { ID, Config, beautyRank, fovar, charm } = confidant;
    this.setTitleStr(Config?.beautyName ?? "");
    showPennant(parts.comp_pennant, { Quality: Config?.quality ?? 0, Type: Config?.job ?? 0 });
    parts.comp_pennant.parts.loader_job.url = BosomUtils.beautyUrl(beautyRank);
    parts.comp_pennant.parts.txt_job.text = BosomUtils.beautyTypeDes(ID);
    this.influence.countTo(fovar);
    this.honour.countTo(charm);
    const owned = BosomUtils.getActBosomAry();
    this.others.begin(owned.length, owned.indexOf(confidant));
    parts.btn_skin.visible = numbersIn(Config?.skinGroup).length > 0;
    this.showGifts();
    this.showBadges();
  }

  private showBadges(): void {
    const { ID } = this.confidant;
    const badges = BosomUtils.RedPointMgr;
    const hasSkill = badges.getUnLockSkillRedPoint(ID, -1) || badges.fateSkillRedPoint(ID, -1);
    EuiUtils.showRedPoint(this.parts.btn_skill, hasSkill);
    EuiUtils.showRedPoint(this.parts.btn_beauty, badges.getBeautyLvRedPoint(ID));
  }

  // --- presents ---

  private showGifts(): void {
    this.parts.list_gift.show(gifts, (cell, [itemId, kind]) => cell.show(itemId, kind));
  }

  private onTen(): void {
    const { check_ten } = this.parts;
    if (check_ten.selected && !App.SysOpenMgr.checkIsOpen(EsystemType.Bosom_Give_Ten, true).val) {
      check_ten.selected = false;
    }
  }

  private onGive(): void {
    const { list_gift, check_ten, btn_give } = this.parts;
    EffUtils.removeGlow(btn_give);
    const [itemId] = gifts[list_gift.selectedIndex] ?? gifts[0];
    // Checks for one present only, since the server knows best what ten need.
    if (costJudgeJump([[itemId, 1]], true)) this.give(itemId, check_ten.selected ? 10 : 1);
  }

  private give(itemId: number, count: number): void {
    this.gift = itemId;
    BosomUtils.Ctrl.CS_GiveGift(this.confidant.ID, itemId, count);
  }

  /** The present flies to the confidant, who is pleased. */
  private onGiven([influence, honour, id]: NoticeBodies["Bosom_Give_Item"]): void {
    if (id !== this.confidant.ID) return;
    const { list_gift, comp_friendship, comp_charm, comp_petals } = this.parts;
    const { holder } = this.stand;
    const icon = PathConfig.getItemIconUrl(CItem.take(this.gift)?.Icon ?? 0);
    const cell = list_gift.rowAt(gifts.findIndex(([id]) => id === this.gift));
    if (cell) flyIcons(icon, { from: cell, to: holder.toStage(holder.width / 2, holder.height / 2) });
    this.stand.rejoice();
    throwPetals(comp_petals);
    if (influence) this.showGain(comp_friendship, "ui://UILibNew/GYZY_yingxiangli", influence);
    if (honour) this.showGain(comp_charm, "ui://UILibNew/GYZY_rongyuzhi", honour);
    App.SoundMgr.playDialogue(this.confidant.Config?.showVoice);
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
  }

  private showGain(place: Component, sign: string, gain: number): void {
    this.effect ??= PoolMgr.create(MovieClipBase, "BosomFosterPanel");
    this.effect.setXY(-150, -220);
    this.effect.playMcByName("buildUpLvl", true, 1);
    place.addChild(this.effect);
    App.TipsMgr.ShowIconAndDes(place, sign, `+${gain}`);
  }

  private openFor(panel: PanelName): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    App.ViewMgr.openPanel(panel, [this.confidant.ID]);
  }
}
