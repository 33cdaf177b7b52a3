import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { rowsBy } from "../../data/rows";
import { CBuildingGrade, type CPrisonBuild } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { ON_ITS_WAY_MS } from "../../ui/targets/showTarget";
import { canBuild, stateOf } from "./PirsonDecoratetem";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

const HAMMER = "jianyu3";

const gradesOf = rowsBy(CBuildingGrade, ({ build_id }) => build_id);

/** Whether the player can build something of a level at once. */
const hasNewsAt = (level: number): boolean =>
  RedPointUtil.getPoinFlagBySysId(EsystemType.PRISON) &&
  PrisonUtils.getDecorationListBylv(level).some(canBuild);

/** What can be built in the yard, which stays in view above. */
export class PrisonBuildView extends BaseView.of("Prison/PrisonBuildView") {
  private rows: readonly Readonly<CPrisonBuild>[] = [];
  private shownLevel = 1;
  /** The prison's level and decorations as they were when the panel was last drawn. */
  private drawn = "";
  private isLeaving = false;

  private get levels(): number[] {
    return gradesOf(PrisonConsts.prisonBuildId)
      .map(({ level }) => level)
      .sort((a, b) => a - b);
  }
  private get chosen(): Readonly<CPrisonBuild> | undefined {
    return this.rows[this.parts.list.selectedIndex];
  }

  override initSkin(): void {
    hangBadge(this.parts.btn_build, () => hasNewsAt(this.shownLevel));
  }

  override addEvent(): void {
    this.onTaps({
      list_lv: ({ index }) => this.onLevel(index),
      list: this.showDetails,
      btn_build: this.build,
    });
    this.drawnOn("UPDATE_DECORATION");
  }

  override initData(): void {
    this.drawn = "";
    this.contentPane?.playTransition("t0");
  }

  override askServer(): void {
    PrisonReq.reqCSgetFinishedDecorationIds();
  }

  // --- it slides away before it closes ---

  override get isClosing(): boolean {
    return this.isLeaving;
  }

  override hide(): void {
    if (!this.isShowing || this.isLeaving) return;
    this.isLeaving = true;
    this.contentPane?.playTransition("t0", { backwards: true, onEnd: this.hideImmediately, owner: this });
  }

  override onDispose(): void {
    this.isLeaving = false;
  }

  // --- levels ---

  /**
   * Once something has changed, the prison's own level shows, whichever one the player looked at. What was chosen there
   * while the server built the last piece stays chosen.
   */
  draw(): void {
    const { list_lv, btn_build } = this.parts;
    const { prisonLevel, decorationIds } = PrisonUtils.Model;
    const known = `${prisonLevel}: ${decorationIds}`;
    if (known === this.drawn) return;
    const chosen = this.drawn ? this.chosen : undefined;
    this.drawn = known;
    list_lv.show(this.levels, (tab, level) => tab.setData(level));
    this.showLevel(prisonLevel, chosen);
    list_lv.scrollToItem(prisonLevel - 1);
    // A second tap on its way was meant for what was chosen before.
    if (this.chosen !== chosen) root.deafen(btn_build, ON_ITS_WAY_MS);
  }

  private onLevel(index: number): void {
    const level = this.levels[index] ?? 1;
    if (level <= PrisonUtils.Model.prisonLevel) {
      this.showLevel(level);
      return;
    }
    this.parts.list_lv.selectedIndex = this.shownLevel - 1;
    App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_447033, [level - 1]));
  }

  private showLevel(level: number, chosen?: Readonly<CPrisonBuild>): void {
    const { list_lv, list } = this.parts;
    this.shownLevel = level;
    list_lv.selectedIndex = level - 1;
    this.rows = PrisonUtils.getDecorationListBylv(level);
    list.show(this.rows, (card, row) => card.setData(row));
    const isOpen = !!chosen && stateOf(chosen) !== "built";
    list.selectedIndex = isOpen ? Math.max(0, this.rows.indexOf(chosen)) : 0;
    list.scrollToItem(list.selectedIndex);
    this.showDetails();
    drawBadges();
  }

  // --- what is chosen ---

  private showDetails(): void {
    const { chosen } = this;
    const state = chosen && stateOf(chosen);
    this.pages.detail.selectedPage = state ?? "locked";
    if (!chosen || state === "locked") return;
    const { txt_name, txt_effect, txt_next, btn_build } = this.parts;
    const now = PrisonUtils.getTotalVal(chosen);
    const next = now + PrisonUtils.getValue(chosen);
    txt_name.text = chosen.build_name;
    txt_effect.text = PrisonUtils.getTotalEff(chosen);
    txt_next.text = chosen.type === PrisonConsts.BELL ? `${next}` : `${next / 100}%`;
    btn_build.parts.cost.setBagResInfo(...pairIn(chosen.cost));
  }

  private build(): void {
    const { chosen } = this;
    if (!chosen) return;
    const { cost } = this.parts.btn_build.parts;
    App.SoundMgr.playEffect(HAMMER);
    if (cost.isEnough) {
      PrisonReq.reqCSbuildingDecoration(chosen.id);
      return;
    }
    BagUtils.openBagGetAccessView(cost.resId, cost.needCount);
    cost.showTips();
  }
}

export class PrisonLvItem extends BaseItemView.of("Prison/prisonLvItem") {
  private lv = 0;

  override initSkin(): void {
    hangBadge(this, () => this.lv === PrisonUtils.Model.prisonLevel && hasNewsAt(this.lv));
  }

  setData(lv: number): void {
    this.lv = lv;
    this.title = `${lv}級監獄`;
    this.pages.c1.selectedPage = lv > PrisonUtils.Model.prisonLevel ? "locked" : "open";
  }
}
