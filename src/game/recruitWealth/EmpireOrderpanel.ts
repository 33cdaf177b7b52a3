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

/** The page of the season pass among the offers. */
export class EmpireOrderpanel extends BaseSimpleView.of("RecruitWealth/EmpireOrder") {
  private levels: readonly PassLevel[] = [];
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

  override initData(): void {
    this.parts.list.scrollPane.scrollToTop();
    this.draw();
  }

  /** Before the server has told the period there is nothing to tell more about. */
  private open(...panel: Parameters<typeof App.ViewMgr.openPanel>): void {
    if (this.levels.length) App.ViewMgr.openPanel(...panel);
  }

  private draw(): void {
    const { parts } = this;
    const { rows, expLevel, orderExp, isBuyOrder, startTime, endTime } = RecruitWealthUtil.Model;
    this.levels = rows.slice(1);
    const isKnown = rows.length > 0;
    const [value, max] = progressAt(rows, orderExp);
    parts.txt_level.text = isKnown ? `${expLevel}` : "";
    parts.bar_exp.max = max;
    parts.bar_exp.value = value;
    parts.bar_exp.visible = parts.txt_time.visible = isKnown;
    parts.txt_time.text = [startTime, endTime]
      .map((time) => DateUtils.getFormatBySecond7(time, "/"))
      .join(" - ");
    parts.btn_open.visible = isKnown && !isBuyOrder;
    parts.list.count = this.levels.length;
    this.showFeatured(this.levels[expLevel] ?? this.levels.at(-1));
    this.showGreatLevel();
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
    const level = this.levels[great - 1] ?? this.levels.at(-1);
    item_next.visible = !!level;
    if (level) item_next.setData(level);
  }
}
