import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { PathConfig } from "../../core/text/PathConfig";
import { type CHomePage, CSystemOpen } from "../../data/tables";
import type { Point } from "../../platform/display/geometry";
import type { Button } from "../../platform/kit/Button";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { getHomePageData } from "./homePage";
import { IconColumn } from "./IconColumn";
import { MainUtils } from "./MainUtils";

type Row = Button<Screens["Main/MainLeftIconItemManor"]>;

const GROUP = 5;
/** How many entries the player sees before they open. */
const STEPS_AHEAD = 2;
const FLIGHT_SPEED = 400;

const isOpen = ({ id }: CHomePage) => SystemUtils.checkIsOpenBySysId(id);

/** The open entries, and those that come next. */
export function openAndNext(rows: readonly CHomePage[], open: (row: CHomePage) => boolean): CHomePage[] {
  const last = rows.findLast(open)?.order;
  if (last === undefined) return [];
  return rows.filter((row) => open(row) || (row.order > last && row.order <= last + STEPS_AHEAD));
}

/** The features that have a building on the estate map, at its left. */
export class MainLeftInManorView extends IconColumn.of("Main/MainLeftIconInManor") {
  protected readonly visibleBy = "HIDE_MAIN_LEFT_ICON_INMANOR";

  override addEvent(): void {
    super.addEvent();
    this.onNotices({ Build_AFTER＿PLOT＿END: this.onStoryOver, UPDATE_SYSTEM_OPEN_EFF: this.onNewSystem });
    EventMgr.addEvent(this.list, "scroll", this.onScroll, this);
  }

  override initData(): void {
    this.visible = false;
    super.initData();
  }

  /** Also unfolds the column when there is a new entry. */
  protected override refresh(): void {
    const before = this.rows?.length;
    super.refresh();
    if (before !== undefined && this.rows.length > before) this.setCtrIndex(0);
    if (App.BuildUtils.getGuildModel().leftMainStatus) this.visible = true;
  }

  /** Until the opening story is over, the column stays hidden, and `isVisible` is only remembered. */
  protected override onVisible(isVisible: boolean): void {
    App.BuildUtils.getGuildModel().leftMainStatus = isVisible;
    if (App.roleData.openingAni !== -1) this.visible = isVisible;
  }

  private onStoryOver(): void {
    this.visible = true;
  }

  protected choose(): CHomePage[] {
    return openAndNext(getHomePageData(GROUP), isOpen);
  }

  protected override draw(index: number, icon: Row): void {
    super.draw(index, icon);
    const row = this.rows[index];
    if (row) icon.pages.c1.selectedPage = isOpen(row) ? "open" : "locked";
  }

  /** Moves the map to the feature's building first, then opens the feature. */
  protected open({ id }: CHomePage): void {
    const building = App.BuildUtils.findBuildBySystemId(id);
    if (!building) {
      MainUtils.openEnterView(id);
      return;
    }
    this.sendNotification("GOTO_BUILDPOSTION", [building]);
    App.ViewMgr.closePanel("BuildToolView");
    App.ViewMgr.closePanel("BuildInfoView");
  }

  private onScroll(): void {
    this.sendNotification("UPDATE_GUIDE_POS_ROLL");
  }

  /** The sign of a new feature flies from its announcement to its entry. */
  private onNewSystem([systemId, from]: [id: number, from: Point]): void {
    const icon = this.list.rowAt(this.rows.findIndex(({ id }) => id === systemId));
    const row = CSystemOpen.take(systemId);
    if (!icon?.isSeen || !row) return;
    TweenUtils.resGetTween(PathConfig.getSystemOpenIconUrl(row.icon), icon.toStage(), {
      from,
      speed: FLIGHT_SPEED,
      scale: 1,
    });
  }
}
