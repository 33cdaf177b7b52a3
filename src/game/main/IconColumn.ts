import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { type Skin, skinned } from "../../core/view/skin";
import type { CHomePage } from "../../data/tables";
import type { Component, Pages } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick } from "../../platform/kit/list/List";
import type { Picture } from "../../platform/kit/Picture";
import { stopTweens, tween } from "../../platform/time/Tween";
import { drawIcon, type HomeIcon, iconNotes } from "./homeIcons";

const FOLD_MS = 250;
const FRAME = 20;

/** The parts that all columns have; the list slides away when a column folds. */
type Column = Screens["Main/MainLeftIconView"];

/** A column of entries beside the scene. It is as long as its entries need, and folds away under its toggle. */
export abstract class IconColumn extends BaseSimpleView {
  static override of<S extends Skin>(skin: S) {
    return skinned(IconColumn, skin);
  }

  /** True if the toggle is at the bottom, with the column standing on it. */
  standsOnToggle: boolean;
  protected rows: CHomePage[];

  /** The entries that show now, from the top. */
  protected abstract choose(): CHomePage[];
  protected abstract open(row: CHomePage): void;
  /** The notification that shows and hides the column. */
  protected abstract readonly visibleBy:
    | "HIDE_MAIN_LEFT_ICON"
    | "HIDE_MAIN_RIGHT_ICON"
    | "HIDE_MAIN_LEFT_ICON_INMANOR";

  private get column(): Column {
    return this.parts as Column;
  }
  private get state() {
    return (this.pages as Pages<Column>).c1;
  }
  protected get list() {
    return this.column.listCom.parts.list;
  }

  override initSkin(): void {
    this.list.setRenderer(this.draw, this);
  }

  override addEvent(): void {
    EventMgr.addClick(this.column.btn_rotate, this.onToggle, this);
    EventMgr.addEvent(this.list, "itemClick", this.onItem, this);
    for (const name of iconNotes) this.addNotification(name, this.refresh);
    this.addNotification(this.visibleBy, this.onVisible);
  }

  override initData(): void {
    this.refresh();
  }

  protected override resized(grownX: number, grownY: number): void {
    super.resized(grownX, grownY);
    if (this.rows) this.refresh();
  }

  protected refresh(): void {
    const { list, column } = this;
    const { listCom, img_mask } = column;
    this.rows = this.choose();
    list.count = this.rows.length;
    list.fitRows();
    list.height = Math.min(list.height, img_mask.height - FRAME);
    listCom.height = list.height + FRAME;
    listCom.visible = column.btn_rotate.visible = this.rows.length > 0;
    stopTweens(listCom);
    listCom.y = this.panelY;
  }

  protected draw(index: number, icon: HomeIcon): void {
    const row = this.rows[index];
    if (row) drawIcon(icon, row);
  }

  protected onVisible(isVisible: boolean): void {
    this.visible = isVisible;
  }

  private onItem({ index }: ItemClick): void {
    const row = this.rows[index];
    if (!row) return;
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    this.open(row);
  }

  /** Unfolds the column, scrolls to an entry and returns it; null if there is none. */
  reveal(wanted: (row: CHomePage, index: number) => boolean): KitPart | null {
    const index = this.rows.findIndex(wanted);
    if (index < 0) return null;
    this.setCtrIndex(0);
    this.list.scrollToItem(index);
    return this.list.rowAt(index);
  }

  // --- folding ---

  get isFolded(): boolean {
    return this.state.selectedPage === "folded";
  }

  private onToggle(): void {
    this.setCtrIndex(this.isFolded ? 0 : 1);
  }

  /** 0 unfolds the column, 1 folds it. */
  setCtrIndex(index: number): void {
    this.state.selectedIndex = index;
    const { listCom, btn_rotate } = this.column;
    tween<Picture>(btn_rotate.parts.img_rotate).to({ rotation: index ? 180 : 0 }, FOLD_MS);
    stopTweens(listCom);
    tween<Component<object>>(listCom).to({ y: this.panelY }, FOLD_MS);
  }

  private get panelY(): number {
    const { img_mask, listCom } = this.column;
    const bottom = img_mask.y + img_mask.height;
    if (this.standsOnToggle) return this.isFolded ? bottom : bottom - listCom.height;
    return this.isFolded ? img_mask.y - listCom.height : img_mask.y;
  }
}
