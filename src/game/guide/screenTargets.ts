// What the guide points at on screens: a child by its name, a row of a list, or what a screen itself finds.
import { App } from "../../core/App";
import type { BaseView } from "../../core/view/BaseView";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { List } from "../../platform/kit/list/List";
import { EsystemType } from "../../ui/open/EsystemType";
import type { Step } from "./GuideEngine";
import { getBestBusiness } from "./income";
import { type OwnWay, ownWayOf } from "./ownWays";

const NONE = "0";

type Found = KitPart | null | undefined;

/** What screens find for the guide. */
interface Finders {
  getBtn(name: string): Found;
  scrollToView(button: KitPart): void;
  getWeiRenItem(): Found;
  getFreeSeat(): Found;
  guildGetBtn(index: number): Found;
  getBosomItemByIndex(index: number): Found;
  getHeroItemByIndex(index: number): Found;
  getFirstHeadBtn(): Found;
  getListDataCom(): Found;
  getCard(kind: number): Found;
  getWayOn(): Found;
  getViewClz(index: number): Found;
}

type Find = (view: Component & Finders, name: string, isFirst: boolean) => Found;

const finders: Readonly<Record<OwnWay, Find>> = {
  lastHead: (view) => view.getFirstHeadBtn(),
  chatStrip: () => App.mainView.chatView,
  taskToggle: () => App.mainView.parts.mainTask.parts.com_task1.parts.com_task,
  taskStrip: () => App.mainTask as Found,
  estateEntry: (_, id) => App.mainView.getMainLeftInManorId(Number(id)),
  dailyEntry: () => App.mainView.getMainRightIcon(EsystemType.everyDayTask),
  workingHero: (view) => view.getWeiRenItem(),
  freeSeat: (view) => view.getFreeSeat(),
  bestBusiness: (view) => view.getCard(getBestBusiness()),
  firstOrder: (view) => childOf(view.guildGetBtn(0), NONE, "btn_go"),
  confidant: (view, index) => view.getBosomItemByIndex(Number(index)),
  hero: (view, index) => view.getHeroItemByIndex(Number(index)),
  /** A house on a painting that is wider than the screen. */
  house(view, name, isFirst) {
    const button = view.getBtn(name);
    if (button && isFirst) view.scrollToView(button);
    return button;
  },
  skillRow(view, name) {
    const row = childOf(view.getViewClz(0), "list_show", "0");
    return name === "0|btn_up" ? childOf(row, NONE, "btn_up") : row;
  },
  houseOffer: (view) => view.getListDataCom(),
  wayOn: (view) => view.getWayOn(),
};

/** A child by its name; in a list a row, "2", or a row's child, "2|btn_up". On request the row scrolls into view. */
function childOf(container: Found, list: string, name: string, comesIntoView = false): Found {
  const parts = container as Component | null | undefined;
  if (list === NONE) return parts?.getChild<KitPart>(name);
  const [index, child] = name.split("|");
  const rows = parts?.getChild<KitPart>(list);
  if (comesIntoView && rows instanceof List) rows.scrollToItem(Number(index));
  const row = rows instanceof List && rows.count ? rows.rowAt(Number(index)) : null;
  return child ? childOf(row, NONE, child) : row;
}

/** What a step points at on a screen. The first time, the screen may scroll to it. */
export function findOnScreen(step: Step, isFirst: boolean): Found {
  const { viewName, viewName2, isList, comName } = step;
  const view = App.ViewMgr.getView(viewName) as (BaseView & Finders) | null;
  if (!view) return null;
  const ownWay = ownWayOf(step);
  if (ownWay) return finders[ownWay](view, comName, isFirst);
  const content = view.contentPane ?? view;
  const container =
    viewName2 === NONE ? content : (content.getChild(viewName2) ?? view.compStack?.getChild(viewName2));
  return childOf(container, isList, comName, isFirst);
}
