import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { clockText } from "../../core/text/durations";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { CItem, type CPersuade } from "../../data/tables";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { Effect } from "../../engine/avatar/Effect";
import { EGlobal } from "../../engine/avatar/EGlobal";
import type { ItemClick } from "../../platform/kit/list/List";
import { after } from "../../platform/time/Timers";
import { AlerShowAgainType } from "../../ui/alert/AlertData";
import { FigureStand } from "../../ui/figures/FigureStand";
import { BagUtils } from "../../ui/items/BagUtils";
import { showAbove, tipOf } from "../../ui/tips/tipOf";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonDeadView, SOUL } from "./PrisonDeadView";
import type { CellVo } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";
import { captiveLook, lineOf, showSpirit, showVirtues, silkOf } from "./showCaptive";

/** The height of the scene above the desk, for which the figure was drawn. */
const ROOM = 679;
const EFFECT_MS = 1500;
/** Effects are drawn for the small people of the map. */
const EFFECT_SCALE = 1.8;
const BARS_MS = 300;

/** A captive in his cell, and the ways to win him over. */
export class PrisonPersuadeView extends BaseView.of("Prison/PrisonPersuadeView") {
  static override sample = (): [cell: CellVo | undefined] => [
    PrisonUtils.Model.cellData.find(({ hasPOW }) => hasPOW),
  ];

  override extraParams: [cell: CellVo | undefined];
  private vo: CellVo | undefined;
  private ways: readonly Readonly<CPersuade>[];
  /** The index of the chosen way. */
  private oldSelectIndex = 0;
  private isPlayEff = false;
  private stand: FigureStand;
  private effect: Effect;
  private dead: PrisonDeadView | undefined;

  override initSkin(): void {
    const { frame, persuadeEff } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    this.effect = persuadeEff.addChild(new Effect());
    this.effect.scaleX = this.effect.scaleY = EFFECT_SCALE;
    this.ways = [...PrisonUtils.Model.capitulateAry].sort((a, b) => b.id - a.id);
  }

  override addEvent(): void {
    this.onTaps({
      list: this.onWay,
      btn_quanxiang: this.persuade,
      btn_suoyao: () => this.vo && App.ViewMgr.openPanel("PrisonHostageView", [[this.vo]]),
      btn_add: () => BagUtils.openBagGetAccessView(PrisonConsts.itemId2),
      btn_attrTips: () => this.explainVirtues(),
      btn_tipSp: () => this.explainSpirit(),
      btn_back: this.goBack,
    });
    this.onNotices({
      PRISON_UPDATE: this.onPrison,
      UPDATE_PERSUADEINFO: this.showCount,
      UPDATE_SCRETURNPERSUADE: this.onHeldOut,
      PRISON_HOSTAGE_RETURN: this.goBack,
      PRISON_HOSTAGE_DEAD: this.onDeath,
      PRISON_CLOSEPERSUADE: this.onSurrender,
      // An answer may have been lost with the connection. Only the prison tells what became of the captive.
      ROLE_INIT_FINISH: PrisonReq.reqCSgetPrisonInfo,
    });
  }

  override initData(): void {
    [this.vo] = this.extraParams;
    const { list, talk_group, txt_count } = this.parts;
    list.show(this.ways, (row, way) => row.setData(way));
    list.selectedIndex = this.oldSelectIndex = 0;
    talk_group.visible = false;
    txt_count.text = "";
    this.setInfo();
    for (const name of [...this.ways.map(({ effect }) => effect), SOUL])
      void AvatarPart.prepare(`${EGlobal.eid}_${name}`, [ActConst.Stand]);
    App.SoundMgr.playEffect("jianyu2");
    this.contentPane?.playTransition("t0", { onEnd: this.setInitTalk, owner: this });
    this.addTimer(1000, -1, this.showCount, this);
  }

  override askServer(): void {
    PrisonReq.reqCSgetPersuadeInfo();
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  private goBack(): void {
    if (!this.isShowing) return;
    this.hide();
    App.ViewMgr.bringPanel("PrisonCellView");
  }

  // --- the captive ---

  private setInfo(ms = 0): void {
    const pow = this.vo?.pow;
    if (!pow) return;
    const { txt_name, txt_oldName, loader_job, loader_quality, loader_quatityBg, pro_spirit } = this.parts;
    this.stand.show(captiveLook(pow));
    txt_name.text = pow.name;
    txt_oldName.text = `原主人:${pow.originalOwnerName}`;
    loader_job.url = PathConfig.getServantType(pow.jobOccupation);
    loader_quality.url = PathConfig.getTypeQuatilyBg(pow.quality);
    loader_quatityBg.url = silkOf(this.vo?.quality);
    showSpirit(pro_spirit, pow, ms);
    showVirtues(this.parts, pow, ms);
  }

  private setInitTalk(): void {
    this.say(PrisonUtils.getTalk(this.vo?.pow?.jobOccupation ?? 0));
  }

  private say(group: number): void {
    const { talk_group } = this.parts;
    talk_group.parts.txt_talk.text = lineOf(group);
    talk_group.visible = true;
    this.contentPane?.playTransition("talk");
  }

  private onHeldOut([cell, option]: readonly [cell: CellVo | null, option: number]): void {
    if (!cell?.pow || cell.pow.prisonerOfWarId !== this.vo?.pow?.prisonerOfWarId) return;
    this.vo = cell;
    this.setInfo(BARS_MS);
    this.say(PrisonUtils.getTalk(cell.pow.jobOccupation, false, option));
  }

  /** Shows the captive as the new list has him. If he isn't on it, whatever became of him, the screen closes. */
  private onPrison(): void {
    if (!this.visible || this.dead?.onStage) return;
    const id = this.vo?.pow?.prisonerOfWarId;
    const cell = PrisonUtils.Model.cellData.find(({ pow }) => pow?.prisonerOfWarId === id);
    if (!cell) {
      this.goBack();
      return;
    }
    this.vo = cell;
    this.setInfo(BARS_MS);
    if (!this.isPlayEff && !this.parts.talk_group.visible) this.setInitTalk();
  }

  /** Hides the screen while a surrender is announced, and closes it after that. */
  private onSurrender(isOver: boolean): void {
    if (isOver) this.goBack();
    else this.setVisible = false;
  }

  private onDeath(name: string): void {
    this.dead ??= PrisonDeadView.make();
    this.dead.onClosed = () => this.goBack();
    this.dead.showFor(name);
  }

  // --- persuading ---

  private onWay({ index }: ItemClick): void {
    if (this.isPlayEff) this.parts.list.selectedIndex = this.oldSelectIndex;
    else this.oldSelectIndex = index;
  }

  private persuade(): void {
    const way = this.ways[this.parts.list.selectedIndex];
    if (this.isPlayEff || !way) return;
    if (PrisonUtils.Model.persuadCount <= 0) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_447022));
      return;
    }
    const [item, count] = pairIn(way.cost);
    if (!item) {
      this.playEffect(way);
      return;
    }
    const question = App.LangMgr.format(CTextId.cId_447030, [count, CItem.take(item)?.itemName]);
    const pay = () => {
      if (BagUtils.getCountById(item) < count) BagUtils.openBagGetAccessView(item, count);
      else this.playEffect(way);
    };
    const { not_show } = AlerShowAgainType;
    App.AlertMgr.show(
      question,
      "",
      pay,
      null,
      true,
      undefined,
      undefined,
      not_show,
      item,
      count,
    ).setBgVisible(false);
  }

  /** Plays the effect and then sends the request, even if the player leaves meanwhile. */
  private playEffect({ id, effect }: Readonly<CPersuade>): void {
    const captive = this.vo?.pow?.prisonerOfWarId;
    if (!captive || this.isPlayEff) return;
    this.isPlayEff = true;
    this.parts.talk_group.visible = false;
    this.effect.loadEffect(effect);
    after(EFFECT_MS, () => {
      this.isPlayEff = false;
      PrisonReq.reqCSpersuade(captive, id);
    });
  }

  private showCount(): void {
    const model = PrisonUtils.Model;
    const left = model.regainPersuasions();
    const { persuadCount, maxPersuadeCount } = model;
    const { txt_count } = this.parts;
    if (persuadCount > 0) txt_count.text = `使用次數：${persuadCount}/${maxPersuadeCount}`;
    else if (left > 0) txt_count.text = `恢复次數：${clockText(left)}`;
  }

  // --- help ---

  private explainVirtues(): void {
    const tip = tipOf("Prison/PrisonAttrTipsView");
    tip.parts.txt_1.text = App.LangMgr.format(CTextId.cId_447028);
    showAbove(tip, this.parts.btn_attrTips);
  }

  private explainSpirit(): void {
    const tip = tipOf("Prison/PrisonSpTipsView");
    tip.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_447027);
    showAbove(tip, this.parts.btn_tipSp);
  }
}
