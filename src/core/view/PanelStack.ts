import type { Component } from "../../platform/kit/Component";
import type { List } from "../../platform/kit/list/List";
import { bindClass, createObject } from "../../platform/kit/Packages";
import { stage } from "../../platform/stage/Stage";
import { EventMgr } from "../events/EventMgr";
import type { BaseSimpleView } from "./BaseSimpleView";
import type { Skin } from "./skin";

export type PageClass = (new () => BaseSimpleView) & { skin?: Skin };

export interface TabPage {
  cls: PageClass;
  /** Fields that the page gets each time before it shows. */
  param?: Record<string, unknown>;
}

/** Shows one page at a time under a list of tabs, and makes each page when its tab is first chosen. */
export class PanelStack {
  private readonly viewAry: BaseSimpleView[] = [];
  private shownIndex: number | undefined;

  constructor(
    private readonly parent: Component,
    private readonly tabList: List,
    private readonly dataAry: readonly TabPage[],
  ) {
    EventMgr.addEvent(tabList, "itemClick", this.changedView, this);
    stage.on("resize", this.fit, this);
    this.changedView();
  }

  getViewClz(index: number): BaseSimpleView | undefined {
    return this.viewAry[index];
  }

  /** Shows the page of the tab that is selected now. */
  changedView(): void {
    const index = Math.max(0, this.tabList.selectedIndex);
    if (index === this.shownIndex) return;
    if (this.shownIndex !== undefined) this.viewAry[this.shownIndex]?.hide();
    this.shownIndex = index;
    const page = this.dataAry[index];
    if (!page) return;
    this.viewAry[index] ??= makePage(page.cls);
    const view = Object.assign(this.viewAry[index], page.param);
    this.fit();
    view.show(this.parent);
  }

  private fit(): void {
    this.viewAry[this.shownIndex ?? 0]?.setSize(this.parent.width, this.parent.height);
  }

  dispose(): void {
    for (const view of this.viewAry) view?.dispose();
    this.viewAry.length = 0;
    this.shownIndex = undefined;
    this.tabList.selectedIndex = 0;
    EventMgr.removeObjAllEvent(this);
    stage.off("resize", this.fit, this);
  }
}

export function makePage(cls: PageClass): BaseSimpleView {
  if (!cls.skin) throw new Error(`${cls.name} can't be a tab page: it names no designed item`);
  bindClass(cls.skin, cls);
  return Object.assign(createObject(cls.skin) as BaseSimpleView, { name: cls.name });
}
