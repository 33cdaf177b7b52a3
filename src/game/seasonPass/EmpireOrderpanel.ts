import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { SoundConst } from "../../core/sound/SoundConst";
import { dayTimeText } from "../../core/text/dates";
import { countDown } from "../../core/time/countDown";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { timers } from "../../platform/time/Timers";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { EsystemType } from "../../ui/open/EsystemType";
import { ShopTypeEnum } from "../shops/ShopConsts";
import type { EmpireOrderItem } from "./EmpireOrderItem";
import { type Featured, featuredAt } from "./featured";
import { type PassLevel, progressAt } from "./passLevels";
import { RecruitWealthUtil } from "./RecruitWealthUtil";

/** Place of the pass's badge for its shop. */
const IN_SHOP = 2;
/** Levels from one that stands out to the next. */
const GREAT_STEP = 10;

const LEAST_HEIGHT = 1000;

/** Time from one new level to the next. Of many levels, only the last ones light up one by one. */
const CLIMB_MS = 350;
const MOST_STEPS = 8;

/** How long to wait after the end of a period: by then the server has begun the next one, if there is one. */
const RENEW_MS = 2000;

/** The page of the season pass among the offers. */
export class EmpireOrderpanel extends BaseSimpleView.of("RecruitWealth/EmpireOrder") {
  private levels: readonly PassLevel[] = [];
  /** The level that shows: it climbs to the player's own while they watch. Undefined before the server has told. */
  private level: number | undefined;
  /** The `endTime` after which the next period was asked for. */
  private renewedAt = 0;
  /** The level that shows on the ledge. */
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
    this.drawnOn("EmpireOrder_Update_Info", "UPDATE_ITEM");
    EventMgr.addEvent(this.parts.list, "scroll", this.showGreatLevel, this);
    EventMgr.addEvent(this.parts.list, "touchBegin", this.finishClimb, this);
  }

  /** On low screens the ledge is hidden, and the levels take its room. */
  protected override resized(grownX: number, grownY: number): void {
    super.resized(grownX, grownY);
    // The page gets its first size before `initSkin`.
    if (!this.figure) return;
    const { list, comp_next } = this.parts;
    comp_next.visible = this.height >= LEAST_HEIGHT;
    list.height = (comp_next.visible ? comp_next.y : this.height) - list.y;
  }

  override initData(): void {
    this.parts.list.scrollPane.scrollToTop();
  }

  /** Opens a panel, but only once the server has told the period: before, there is nothing to tell more about. */
  private open(...panel: Parameters<typeof App.ViewMgr.openPanel>): void {
    if (this.levels.length) App.ViewMgr.openPanel(...panel);
  }

  draw(): void {
    const { parts } = this;
    const { rows, isBuyOrder, startTime, endTime, expLevel } = RecruitWealthUtil.Model;
    this.levels = rows.slice(1);
    const isKnown = rows.length > 0;
    parts.comp_level.visible = parts.bar_exp.visible = parts.txt_time.visible = isKnown;
    this.showProgress();
    const period = [startTime, endTime].map((time) => dayTimeText(time, "/")).join(" - ");
    if (isKnown)
      countDown(parts.txt_time, endTime, {
        format: () => period,
        over: () => {
          if (this.renewedAt !== endTime) this.addTimer(RENEW_MS, 1, this.renew, this);
          this.renewedAt = endTime;
        },
      });
    parts.btn_open.visible = isKnown && !isBuyOrder;
    parts.txt_bought.visible = isBuyOrder;
    parts.list.count = this.levels.length;
    this.showFeatured(this.levels[expLevel] ?? this.levels.at(-1));
    this.greatLevel = 0;
    this.showGreatLevel();
  }

  private renew(): void {
    RecruitWealthUtil.Ctrl.CS_SecretVolumeData();
  }

  private showProgress(): void {
    const { comp_level, bar_exp } = this.parts;
    const { rows, expLevel, orderExp, claimedLevel } = RecruitWealthUtil.Model;
    if (!rows.length) return;
    this.level = Math.min(expLevel, Math.max(this.level ?? claimedLevel, expLevel - MOST_STEPS));
    comp_level.parts.txt_level.text = `${Math.max(1, this.level)}`;
    [bar_exp.value, bar_exp.max] = progressAt(rows, orderExp);
    if (this.level < expLevel && !timers.isRunning(this.climb, this))
      this.addTimer(CLIMB_MS, -1, this.climb, this);
  }

  /** Goes up by a level, but not while something covers the page: the player is to see it. */
  private climb(): void {
    if (!this.isSeen) return;
    const { comp_level, list } = this.parts;
    const index = this.level ?? 0;
    if (index >= RecruitWealthUtil.Model.expLevel) {
      this.arrive();
      return;
    }
    this.level = index + 1;
    comp_level.parts.txt_level.text = `${this.level}`;
    comp_level.getTransition("rise")?.play();
    list.scrollToItem(index, true);
    this.greatLevel = 0;
    this.showGreatLevel();
    const row = list.rowAt(index);
    if (!row) return;
    this.drawLevel(index, row);
    row.getTransition("lightUp")?.play();
  }

  /** Ends the climb, and leads back to the first gain that can be claimed. */
  private arrive(): void {
    const { Model } = RecruitWealthUtil;
    this.removeTimer(this.climb, this);
    App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    this.figure.act("joy");
    const first = this.levels.findIndex((row) =>
      Model.gainsOf(row).some((slot) => slot?.state === "ready" && !slot.isLocked),
    );
    this.parts.list.scrollToItem(first, true);
  }

  /** A touch on the list ends the climb at once. */
  private finishClimb(): void {
    if (!timers.isRunning(this.climb, this)) return;
    this.removeTimer(this.climb, this);
    this.level = RecruitWealthUtil.Model.expLevel;
    this.draw();
  }

  private drawLevel(index: number, row: EmpireOrderItem): void {
    const level = this.levels[index];
    if (level) row.setData(level, this.level ?? 0);
  }

  /** Shows who waits at the next level. */
  private showFeatured(level: PassLevel | undefined): void {
    this.featured = level ? featuredAt(level) : null;
    this.figure.show(this.featured?.look ?? null);
    this.parts.txt_name.text = this.featured?.name ?? "";
  }

  /** Puts the next tenth level on the ledge, counted from the last one in view. */
  private showGreatLevel(): void {
    const { list, comp_next } = this.parts;
    const { item_next } = comp_next.parts;
    const last = list.indexOf(list.rowsInView.at(-1) ?? null);
    const great = Math.ceil(Math.max(1, last) / GREAT_STEP) * GREAT_STEP;
    if (great === this.greatLevel) return;
    this.greatLevel = great;
    const level = this.levels[great - 1] ?? this.levels.at(-1);
    item_next.visible = !!level;
    if (level) item_next.setData(level, this.level ?? 0);
  }
}
