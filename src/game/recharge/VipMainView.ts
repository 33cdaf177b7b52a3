import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CVip } from "../../data/tables";
import { Button } from "../../platform/kit/Button";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick } from "../../platform/kit/list/List";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { RechargeAndVipUtil } from "./RechargeAndVipUtil";

/** The kind of heroes in `CVip.reward1`; all others are confidants. */
const HERO = 1;
const NOTHING = -1;
/** The row of the first medal; a piece of free cord lies at either end. */
const FIRST = 1;

const gilt = (text: string | number) => `[color=#d9af3d]${text}[/color]`;

/** The VIP levels, and what each of them brings. */
export class VipMainView extends BaseView.of("Vip/VipMain") {
  private levels: readonly Readonly<CVip>[] = [];
  private selected = NOTHING;
  private steps: StepThrough;

  override initSkin(): void {
    const { btn_left: left, btn_right: right, btn_slide, comp_garland } = this.parts;
    this.steps = new StepThrough({ left, right, area: btn_slide, figure: btn_slide, isLine: true }, (index) =>
      this.select(index),
    );
    const { comp_list } = comp_garland.parts;
    comp_list.setItemPicker((row) => (this.levels[row - FIRST] ? "ui://Vip/btn_head" : "ui://Vip/freeCord"));
    comp_list.setRenderer(this.drawMedal, this);
  }

  override addEvent(): void {
    const { comp_list } = this.parts.comp_garland.parts;
    EventMgr.addEvent(comp_list, "itemClick", ({ index }: ItemClick) => this.select(index - FIRST), this);
    EventMgr.addEvent(comp_list, "scroll", this.hangMedals, this);
    this.onTaps({
      btn_get: () => RechargeAndVipUtil.Ctrl.CS_getVipReward(this.levels[this.selected]?.id ?? 0),
      btn_recharge: () => App.ViewMgr.openPanel("RechargeMainView"),
    });
    this.drawnOn("Vip_Update_Info", "UPDATE_ITEM");
  }

  override initData(): void {
    this.levels = rowsOf(CVip);
    this.selected = NOTHING;
    this.drawRank();
  }

  override askServer(): void {
    RechargeAndVipUtil.Ctrl.CS_getVipInfo();
  }

  draw(): void {
    const { Model } = RechargeAndVipUtil;
    const { comp_garland } = this.parts;
    const { comp_list } = comp_garland.parts;
    comp_list.count = this.levels.length + 2 * FIRST;
    comp_list.settle();
    if (this.selected === NOTHING) {
      const waiting = this.levels.findIndex((level) => Model.canClaim(level));
      this.select(waiting < 0 ? Math.min(Model.VipLv, this.levels.length - 1) : waiting);
    } else this.drawLevel();
    this.hangMedals();
    this.drawRank();
  }

  // --- the medals ---

  private drawMedal(row: number, medal: KitPart): void {
    const level = this.levels[row - FIRST];
    if (!level || !(medal instanceof Button)) return;
    medal.icon = PathConfig.FuncIconUrl(level.icon);
    medal.title = `Vip${level.id}`;
    EuiUtils.showRedPoint(medal, RechargeAndVipUtil.Model.canClaim(level));
  }

  /** Hangs the medals on the lower half of a circle: the one in the middle is lowest. */
  private hangMedals(): void {
    const { comp_list, graph_circle } = this.parts.comp_garland.parts;
    const r = graph_circle.height / 2;
    for (let i = 0; i < this.levels.length; i++) {
      const medal = comp_list.rowAt(i + FIRST);
      if (!medal) return;
      const across = medal.x + medal.width / 2 - comp_list.scrollPane.x - (graph_circle.x + r);
      medal.y = graph_circle.y + r + Math.sqrt(Math.max(0, r ** 2 - across ** 2)) - medal.height / 2;
    }
  }

  private select(index: number): void {
    const { comp_list } = this.parts.comp_garland.parts;
    const medal = comp_list.rowAt(index + FIRST);
    this.selected = index;
    this.steps.begin(this.levels.length, index);
    comp_list.selectedIndex = index + FIRST;
    if (medal) comp_list.scrollPane.scrollTo(medal.x + (medal.width - comp_list.width) / 2, 0, true);
    this.drawLevel();
  }

  // --- what a level brings ---

  private drawLevel(): void {
    const level = this.levels[this.selected];
    if (!level) return;
    const { txt_desCur, txt_totalExp, list_reward, btn_get } = this.parts;
    const { vipExp } = RechargeAndVipUtil.Model;
    const isClaimed = RechargeAndVipUtil.Model.isGetVipReward(level.id);
    this.showGuests(pairsIn(level.reward1));
    bagInitCFG_1_Data(list_reward, pairsIn(level.reward2));
    txt_desCur.text = `達到VIP${level.id}還可獲取以下獎勵`;
    txt_totalExp.text = String(level.condition);
    this.pages.c2.selectedPage = isClaimed ? "had" : level.condition <= vipExp ? "open" : "later";
    EuiUtils.showRedPoint(btn_get, RechargeAndVipUtil.Model.canClaim(level));
  }

  private showGuests(guests: readonly (readonly [kind: number, id: number])[]): void {
    const { comp_hero, comp_bosom, comp_both } = this.parts.btn_slide.parts;
    const [, heroId = 0] = guests.find(([kind]) => kind === HERO) ?? [];
    const [, bosomId = 0] = guests.find(([kind]) => kind !== HERO) ?? [];
    comp_both.visible = !!heroId && !!bosomId;
    comp_hero.visible = !!heroId && !bosomId;
    comp_bosom.visible = !heroId && !!bosomId;
    let curtain = "CZ_zise_beijing";
    if (comp_both.visible) {
      comp_both.showBoth(heroId, bosomId);
      curtain = "CZ_hongse_beijing";
    } else if (comp_bosom.visible) {
      comp_bosom.showBosom(bosomId);
      curtain = "CZ_huangse_beijing";
    } else if (comp_hero.visible) comp_hero.showHero(heroId);
    this.setBg(PathConfig.getBigBGUrl(curtain));
  }

  private drawRank(): void {
    const { txt_curLv, txt_desNext, group_next, progressBar } = this.parts;
    const { level, missing, value, max } = RechargeAndVipUtil.Model.progress;
    txt_curLv.text = String(level);
    group_next.visible = missing !== null;
    txt_desNext.text = App.LangMgr.format(CTextId.cId_10036, [gilt(missing ?? 0), gilt(`VIP${level + 1}`)]);
    progressBar.max = max;
    progressBar.value = value;
  }
}
