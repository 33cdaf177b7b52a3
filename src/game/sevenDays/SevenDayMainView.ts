import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { clockText } from "../../core/text/durations";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CSevenDayPromo, CSevenDayReward } from "../../data/tables";
import type { Button } from "../../platform/kit/Button";
import type { ItemClick } from "../../platform/kit/list/List";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { showChest, showContent } from "../../ui/targets/showChest";
import { restForOthers } from "../../ui/targets/showTarget";
import { TaskEnum } from "../tasks/TaskEnum";
import { TaskUtil } from "../tasks/TaskUtil";
import { DAYS } from "./SevenDayModel";
import { SevenDayUtil } from "./SevenDayUtil";
import type { SevenLimitBuyItem } from "./SevenLimitBuyItem";
import { canClaim, tasksOf } from "./sevenDayTasks";

type DayTab = Button & { readonly pages: { readonly state: { selectedPage: "open" | "chosen" | "locked" } } };

/** Where the tray stands on usual phones, how far up it may go on low ones, and what it leaves below it. */
const TRAY = { top: 558, highest: 474, room: 776, foot: 126 };
const TOWER = { eave: 98, foot: 112 };
/** The bar ends in a curve on either side. */
const BAR_END = 14;

const hasNewPack = (day: number) => RedPointUtil.Model.getRPModuleFlag(EsystemType.Seven_Day_Login, day);

/** A tower of seven days: each has its tasks and a pack, and all fill one bar with chests. */
export class SevenDayMainView extends BaseView.of("SevenDay/Main") {
  static override readonly FuncId = EsystemType.Seven_Day_Login;

  private day = 1;
  /** The last open day when the tower was last drawn. */
  private newest = 0;
  /** The last day for which the server was asked. */
  private askedFor = 0;

  override initSkin(): void {
    const { comp_tray, comp_tower, btn_res } = this.parts;
    const { list_pack, btn_task, btn_gift } = comp_tray.parts;
    const { list_day } = comp_tower.parts;
    list_pack.setRenderer(this.drawPack, this);
    list_day.setRenderer(this.drawDay, this);
    btn_res.setBagResInfo(BagConsts.Gold_Coin);
    hangBadge(btn_task, () => canClaim(this.day));
    hangBadge(btn_gift, () => hasNewPack(this.day));
  }

  override addEvent(): void {
    this.onTaps({
      btn_box1: () => this.openChest(1),
      btn_box2: () => this.openChest(2),
      btn_box3: () => this.openChest(3),
      btn_box4: () => this.openChest(4),
    });
    EventMgr.addEvent(this.parts.comp_tower.parts.list_day, "itemClick", this.onDay, this);
    EventMgr.addClick(this.parts.comp_tray.parts.btn_gift, this.seePack, this);
    this.drawnOn("SevenDay_Base_Info");
    this.onNotices({
      SevenDay_Limit_Buy_Update: this.showPack,
      SevenDay_Grad_Update: this.showChests,
      UPDATE_ITEM: this.showActivity,
      UPDATE_TASK: this.showTasks,
    });
  }

  override initData(): void {
    const { comp_tray } = this.parts;
    comp_tray.pages.page.selectedPage = "tasks";
    this.addTimer(1000, -1, this.everySecond, this);
  }

  override askServer(): void {
    TaskUtil.Ctrl.CS_MissionList(TaskEnum.Task_sevenDay);
    SevenDayUtil.Ctrl.askForAll();
  }

  /** On low screens the tray moves up, and the tower scrolls. */
  override onResize(): void {
    super.onResize();
    const { comp_tray, comp_tower } = this.parts;
    const { height } = this.contentPane ?? this;
    comp_tray.y = Math.max(TRAY.highest, Math.min(height - TRAY.room, TRAY.top));
    comp_tray.height = height - TRAY.foot - comp_tray.y;
    comp_tower.height = Math.min(comp_tower.designHeight, height - TOWER.foot - TOWER.eave);
    comp_tower.y = height - TOWER.foot - comp_tower.height;
    this.lookAtDay();
  }

  override onFresh(): void {
    this.newest = 0;
  }

  draw(): void {
    const model = SevenDayUtil.Model;
    this.askedFor = model.dayAt(App.TimerMgr.serverUnixtime);
    this.showTime();
    this.showActivity();
    this.showPack();
    if (model.curDay === this.newest) return;
    this.newest = model.curDay;
    // The player may have turned to another day since: the tray rests only if the next line changes the day.
    restForOthers(this.parts.comp_tray, [this.day]);
    this.choose(model.curDay);
    restForOthers(this.parts.comp_tray, [this.day]);
  }

  // --- time ---

  private everySecond(): void {
    const model = SevenDayUtil.Model;
    this.showTime();
    const today = model.dayAt(App.TimerMgr.serverUnixtime);
    if (model.isOver || today <= this.askedFor) return;
    this.askedFor = today;
    this.askServer();
  }

  private showTime(): void {
    const model = SevenDayUtil.Model;
    const seconds = Math.ceil(model.timeLeft(App.TimerMgr.serverUnixtime) / 1000);
    const stage = model.getRealDay() > DAYS ? "领奖中:" : "進行中:";
    this.parts.txt_time.text = stage + clockText(seconds);
  }

  // --- days ---

  private onDay({ index }: ItemClick): void {
    const day = DAYS - index;
    if (day > SevenDayUtil.Model.curDay) App.TipsMgr.ScaleTips("暂未开启");
    else if (day !== this.day) this.choose(day);
  }

  private choose(day: number): void {
    const { comp_tower, comp_tray } = this.parts;
    this.day = day;
    comp_tower.parts.list_day.count = DAYS;
    this.lookAtDay();
    this.showTasks();
    this.showPack();
    comp_tray.parts.list_task.scrollToItem(0);
    if (comp_tray.pages.page.selectedPage === "pack") this.seePack();
    drawBadges();
  }

  /** The last day is the highest storey. */
  private drawDay(index: number, tab: DayTab): void {
    const day = DAYS - index;
    const isOpen = day <= SevenDayUtil.Model.curDay;
    tab.title = `第${day}天`;
    tab.pages.state.selectedPage = day === this.day ? "chosen" : isOpen ? "open" : "locked";
    hangBadge(tab, () => day <= SevenDayUtil.Model.curDay && (hasNewPack(day) || canClaim(day)));
  }

  private lookAtDay(): void {
    const { comp_tower } = this.parts;
    const { list_day } = comp_tower.parts;
    const tab = list_day.rowAt(DAYS - this.day);
    if (!tab) return;
    const { x, width, height } = tab;
    comp_tower.scrollPane?.scrollToView({ x, y: list_day.y + tab.y, width, height });
  }

  // --- what a day holds ---

  private showTasks(): void {
    this.parts.comp_tray.parts.list_task.show(tasksOf(this.day), (row, task) => row.setData(task));
    drawBadges();
  }

  private showPack(): void {
    this.parts.comp_tray.parts.list_pack.count = 1;
  }

  private drawPack(_index: number, row: SevenLimitBuyItem): void {
    const pack = rowsOf(CSevenDayPromo)[this.day - 1];
    if (pack) row.setData(pack);
  }

  private seePack(): void {
    if (hasNewPack(this.day)) RedPointUtil.removeReqPoint(EsystemType.Seven_Day_Login, this.day);
  }

  // --- points and chests ---

  private showActivity(): void {
    const { txt_active, pro_active } = this.parts;
    const { activityValue } = SevenDayUtil.Model;
    txt_active.text = `${activityValue}`;
    pro_active.max = Math.max(...rowsOf(CSevenDayReward).map(({ param }) => param));
    pro_active.value = activityValue;
    this.showChests();
  }

  private showChests(): void {
    const { btn_box1, btn_box2, btn_box3, btn_box4, pro_active } = this.parts;
    const length = pro_active.width - 2 * BAR_END;
    for (const [i, button] of [btn_box1, btn_box2, btn_box3, btn_box4].entries()) {
      const chest = rowsOf(CSevenDayReward)[i];
      if (!chest) continue;
      const middle = pro_active.x + BAR_END + (chest.param / pro_active.max) * length;
      button.x = middle - button.width / 2;
      showChest(button, chest.param, SevenDayUtil.Model.gradGetState(chest.id));
    }
  }

  private openChest(place: 1 | 2 | 3 | 4): void {
    const chest = rowsOf(CSevenDayReward)[place - 1];
    if (!chest) return;
    if (SevenDayUtil.Model.gradGetState(chest.id) === "ready") SevenDayUtil.Ctrl.openChest(chest.id);
    else showContent(this.parts[`btn_box${place}`], pairsIn(chest.reward));
  }
}
