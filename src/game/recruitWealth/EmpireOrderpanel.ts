import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { DateUtils } from "../../core/text/DateUtils";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { EsystemType } from "../../ui/open/EsystemType";
import { ShopTypeEnum } from "../shop/ShopConsts";
import type { EmpireOrderItem } from "./EmpireOrderItem";
import { type Featured, featuredAt } from "./featured";
import { type PassLevel, progressAt } from "./passLevels";
import { RecruitWealthUtil } from "./RecruitWealthUtil";

/** Place of the pass's badge for its shop. */
const IN_SHOP = 2;
/** Levels from one that stands out to the next. */
const GREAT_STEP = 10;

const LEAST_HEIGHT = 1000;

/** The page of the season pass among the offers. */
export class EmpireOrderpanel extends BaseSimpleView.of("RecruitWealth/EmpireOrder") {
  private levels: readonly PassLevel[] = [];
  /** The one that shows; 0 before the server has told. */
  private level = 0;
  /** The one on the ledge. */
  private greatLevel = 0;
  private figure: PersonFigure;
  private featured: Featured | null = null;

  override initSkin(): void {
    const { parts } = this;
    this.figure = new PersonFigure(parts.comp_figure, "fit");
    parts.list.setRenderer(this.drawLevel, this);
    hangBadge(parts.btn_shop, newsAt(EsystemType.Secret_Volume, IN_SHOP));
  }

  override addEvent(): void {
    this.onTaps({
      comp_figure: () => this.featured?.open(),
      btn_reward: () => this.open("EmpirePrevRewardPanel"),
      btn_open: () => this.open("EmpireOpenOrderPanel"),
      btn_exp: () => this.open("EmpireExpGetPanel"),
      btn_shop: () => this.open("ShopExchagenView", [ShopTypeEnum.SHOP_Empire_Order]),
    });
    this.onNotices({ EmpireOrder_Update_Info: this.draw, UPDATE_ITEM: this.draw });
    EventMgr.addEvent(this.parts.list, "scroll", this.showGreatLevel, this);
  }

  /** On low screens the levels have the ledge's room, too. */
  protected override resized(grownX: number, grownY: number): void {
    super.resized(grownX, grownY);
    // It gets its first size before its children.
    if (!this.figure) return;
    const { list, group_next } = this.parts;
    group_next.visible = this.height >= LEAST_HEIGHT;
    list.height = (group_next.visible ? group_next.y : this.height) - list.y;
  }

  override initData(): void {
    this.level = 0;
    this.parts.list.scrollPane.scrollToTop();
    this.draw();
  }

  /** Before the server has told the period there is nothing to tell more about. */
  private open(...panel: Parameters<typeof App.ViewMgr.openPanel>): void {
    if (this.levels.length) App.ViewMgr.openPanel(...panel);
  }

  private draw(): void {
    const { parts } = this;
    const { rows, isBuyOrder, startTime, endTime, expLevel } = RecruitWealthUtil.Model;
    this.levels = rows.slice(1);
    const isKnown = rows.length > 0;
    parts.comp_level.visible = parts.bar_exp.visible = parts.txt_time.visible = isKnown;
    this.showProgress();
    parts.txt_time.text = [startTime, endTime]
      .map((time) => DateUtils.getFormatBySecond7(time, "/"))
      .join(" - ");
    parts.btn_open.visible = isKnown && !isBuyOrder;
    parts.txt_bought.visible = isBuyOrder;
    parts.list.count = this.levels.length;
    this.showFeatured(this.levels[expLevel] ?? this.levels.at(-1));
    this.greatLevel = 0;
    this.showGreatLevel();
  }

  private showProgress(): void {
    const { comp_level, bar_exp } = this.parts;
    const { rows, expLevel, orderExp } = RecruitWealthUtil.Model;
    if (this.level && expLevel > this.level) comp_level.getTransition("rise")?.play();
    this.level = rows.length ? expLevel : 0;
    comp_level.parts.txt_level.text = `${expLevel}`;
    [bar_exp.value, bar_exp.max] = progressAt(rows, orderExp);
  }

  private drawLevel(index: number, row: EmpireOrderItem): void {
    const level = this.levels[index];
    if (level) row.setData(level);
  }

  /** Who waits at the next level. */
  private showFeatured(level: PassLevel | undefined): void {
    this.featured = level ? featuredAt(level) : null;
    this.figure.show(this.featured?.look ?? null);
    this.parts.txt_name.text = this.featured?.name ?? "";
  }

  /** The next tenth level from the last one in view on. */
  private showGreatLevel(): void {
    const { list, item_next } = this.parts;
    const last = list.indexOf(list.rowsInView.at(-1) ?? null);
    const great = Math.ceil(Math.max(1, last) / GREAT_STEP) * GREAT_STEP;
    if (great === this.greatLevel) return;
    this.greatLevel = great;
    const level = this.levels[great - 1] ?? this.levels.at(-1);
    item_next.visible = !!level;
    if (level) item_next.setData(level);
  }
}
