import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { makePage } from "../../core/view/PanelStack";
import type { CHomePage } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { isOffered, type OfferPage, offerOf } from "./offers";

/** `CHomePage.type` of the tabs. */
const TABS = 3;
const NONE = -1;

/**
 * All offers that run, each with its tab and its page: a `BaseSimpleView` drawn as an `OfferPage`, which a row in
 * `offers.ts` names.
 *
 * Opened with the position of a tab, hidden ones counted, and a place inside its page.
 */
export class LimitRewardMainView extends BaseView.of("LimitReward/Main") {
  override extraParams: [tab?: number | string, place?: number | string];
  private rows: readonly Readonly<CHomePage>[];
  /** Offers that have a tab, by system id. */
  private offered: readonly number[];
  /** System id of the offer that shows; -1 for none. */
  private currId = NONE;
  private readonly viewDict = new Map<number, OfferPage>();

  override initSkin(): void {
    this.rows = App.MainUtils.getHomePageData(TABS);
  }

  override addEvent(): void {
    this.onTaps({ list: this.onTab });
    this.onNotices({
      UPDATE_ROLE_LVL: this.checkTabs,
      UPDATE_SYSTEM_OPEN: this.checkTabs,
      UPDATE_ACT_LIST: this.checkTabs,
      TenMillion_View_Close: this.checkTabs,
      Limit_Recharge_OpenFlag_Update: this.checkTabs,
      UPDATE_LIMIT_ICON_LIST: this.showFirst,
    });
  }

  override initData(): void {
    this.drawTabs();
    const [tab] = this.extraParams;
    const wanted = tab === undefined ? undefined : this.rows[Number(tab)];
    if (!this.offered.length) App.TipsMgr.ScaleTips("暫未開放");
    else if (wanted && !isOffered(wanted)) App.SysOpenMgr.checkIsOpen(wanted.id, true);
    this.choose(wanted && isOffered(wanted) ? wanted.id : this.offered[0]);
  }

  override askServer(): void {
    offerOf(this.currId)?.ask?.();
  }

  override onResize(): void {
    super.onResize();
    this.fit(this.viewDict.get(this.currId));
  }

  override onDispose(): void {
    this.clear();
  }

  // --- tabs ---

  private drawTabs(): void {
    this.offered = this.rows.filter(isOffered).map(({ id }) => id);
    this.parts.list.show(this.rows, (tab, row) => tab.setData(row));
    this.markTab();
  }

  private markTab(): void {
    this.parts.list.selectedIndex = this.rows.findIndex(({ id }) => id === this.currId);
  }

  private checkTabs(): void {
    const isSame = this.rows.every((row) => isOffered(row) === this.offered.includes(row.id));
    if (!isSame) this.sendNotification("UPDATE_LIMIT_ICON_LIST");
  }

  private onTab({ index }: ItemClick): void {
    this.choose(this.rows[index]?.id);
    this.askServer();
  }

  /** Shows the first offer, after some have come or gone. */
  private showFirst(): void {
    this.drawTabs();
    // An offer that has ended takes its page away by itself.
    if (!this.parts.comp_content.children.length) this.clear();
    this.choose(this.offered[0]);
    this.askServer();
  }

  // --- pages ---

  /** Shows the page of an offer. Without any offer the screen closes. */
  private choose(id?: number): void {
    if (id === undefined) this.hide();
    if (id === undefined || id === this.currId) return;
    this.clear();
    this.currId = id;
    this.markTab();
    const offer = offerOf(id);
    if (!offer) return;
    this.setTitleStr(offer.title);
    if (this.viewDict.has(id)) this.showPage(id);
    else
      App.LoaderManager.addModuleLoad(offer.page.name, this.showPage, this, id)
        .setGroupNames([offer.pkg])
        .setUIPackage([offer.pkg])
        .load();
  }

  /** Shows a page that has loaded, unless the player has gone on to another one. */
  private showPage(id: number): void {
    const offer = offerOf(id);
    if (id !== this.currId || !offer) return;
    const page: OfferPage = this.viewDict.get(id) ?? makePage(offer.page);
    this.viewDict.set(id, page);
    const [, place] = this.extraParams;
    if (place !== undefined && page.setIndex) {
      page.setIndex(Number(place));
      this.extraParams = [];
    }
    this.fit(page);
    page.show(this.parts.comp_content);
  }

  private fit(page: OfferPage | undefined): void {
    const { width, height } = this.parts.comp_content;
    page?.setSize(width, height);
  }

  private clear(): void {
    this.viewDict.get(this.currId)?.hide();
    this.currId = NONE;
  }
}
