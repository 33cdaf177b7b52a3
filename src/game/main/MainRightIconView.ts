import { App } from "../../core/App";
import type { Tick } from "../../core/time/Tick";
import type { CHomePage } from "../../data/tables";
import { drawBadges, hangBadge, hasNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { TaskUtil } from "../tasks/TaskUtil";
import { type HomeIcon, isShown } from "./homeIcons";
import { getHomePageData } from "./homePage";
import { IconColumn } from "./IconColumn";
import { MainConst } from "./MainConst";
import { MainUtils } from "./MainUtils";
import { isYoungRole, REMINDER_MS } from "./reminders";

const GROUP = 2;

/**
 * Whether the entry of the daily tasks has a badge. In a role's first days it also has one until the player looks at
 * them.
 */
const dailyTasksWait = () =>
  hasNews(EsystemType.everyDayTask) ||
  (isYoungRole() && !MainConst.DAILY_CLICK_FLAG && !TaskUtil.Model.dailyFinish);

/** What there is to do each day, at the right of the inner estate. */
export class MainRightIconView extends IconColumn.of("Main/MainRightIconView") {
  protected readonly visibleBy = "HIDE_MAIN_RIGHT_ICON";
  private forgetting: Tick | null;

  override initSkin(): void {
    super.initSkin();
    this.standsOnToggle = true;
  }

  protected choose(): CHomePage[] {
    return getHomePageData(GROUP).filter(isShown).reverse();
  }

  protected override draw(index: number, icon: HomeIcon): void {
    super.draw(index, icon);
    if (this.rows[index]?.id === EsystemType.everyDayTask) hangBadge(icon, dailyTasksWait);
  }

  protected open({ id }: CHomePage): void {
    if (id === EsystemType.everyDayTask && App.SysOpenMgr.checkIsOpen(id).val) this.stopReminding();
    MainUtils.openEnterView(id);
  }

  private stopReminding(): void {
    this.remember(true);
    App.TimerMgr.unregTick(this.forgetting);
    this.forgetting = isYoungRole() ? App.TimerMgr.regTick(REMINDER_MS, this.remember, this, false) : null;
  }

  private remember(hasLooked: boolean): void {
    MainConst.DAILY_CLICK_FLAG = hasLooked;
    drawBadges();
  }
}
