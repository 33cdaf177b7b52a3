import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CChapterCarriage } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { addedBy, savedBy, vehicleFor, wayOf } from "./chapterRules";
import { Way } from "./PassConst";
import { PassUtil } from "./PassUtil";

export class PassTrafficItem extends BaseItemView.of("Pass/PassTrafficItem") {
  show({ id, skinName, painting }: Readonly<CChapterCarriage>, isUsed: boolean): void {
    this.title = skinName;
    this.icon = PathConfig.getHaltIcon(painting);
    this.parts.icon.grayed = !PassUtil.trafficIsOpen(id);
    this.pages.c1.selectedPage = isUsed ? "used" : "idle";
    hangBadge(this, newsAt(EsystemType.Pass_Open, id));
  }
}

/** Carriages and ships: what each does, and which one the player travels by. */
export class PassTrafficPanel extends BaseView.of("Pass/PassTraffic") {
  private rows: Readonly<CChapterCarriage>[] = [];
  private selected = 0;

  override addEvent(): void {
    this.onTaps({ list_show: this.onRow, btn_use: this.use });
    this.drawnOn("Pass_Traffic_Update");
  }

  override initData(): void {
    this.rows = rowsOf(CChapterCarriage).toSorted((a, b) => a.order - b.order || a.id - b.id);
    this.selected = Math.max(
      0,
      this.rows.findIndex(({ id }) => id === this.usedId),
    );
    this.drawRows();
    this.parts.list_show.scrollToItem(this.selected);
  }

  private drawRows(): void {
    this.parts.list_show.show(this.rows, (item, row) => item.show(row, row.id === this.usedId));
  }

  private get usedId(): number {
    return PassUtil.Model.passInfo?.imageId || 1;
  }

  private get chapterId(): number {
    return PassUtil.Model.passInfo?.chapterId ?? 1;
  }

  draw(): void {
    const { list_show, txt_des0, txt_des1 } = this.parts;
    this.drawRows();
    list_show.selectedIndex = this.selected;
    txt_des0.text = `探索金幣消耗-${EuiUtils.percentDesc(savedBy(this.usedId))}`;
    txt_des1.text = `探索獲得經驗+${EuiUtils.percentDesc(addedBy(this.usedId))}`;
    this.showSelected();
  }

  private showSelected(): void {
    const row = this.rows[this.selected];
    if (!row) return;
    const { txt_use, txt_effect0, txt_effect1, comp_view } = this.parts;
    const isOpen = PassUtil.trafficIsOpen(row.id);
    const isUsed = row.id === this.usedId;
    const fits = row.type === wayOf(this.chapterId);
    this.pages.c1.selectedPage = !isOpen ? "locked" : isUsed ? "used" : fits ? "usable" : "otherWay";
    txt_use.text = isOpen ? `使用中${this.insteadOf(row)}` : row.dec;
    const [saved, added] = [savedBy(row.id), addedBy(row.id)];
    this.pages.c2.selectedPage = saved || added ? "effects" : "none";
    txt_effect0.text = saved ? `貿易銀兩消耗-${EuiUtils.percentDesc(saved)}` : "";
    txt_effect1.text = added ? `貿易見識產出+${EuiUtils.percentDesc(added)}` : "";
    comp_view.parts.loader_BG.url = `resource/assets/image/bg/${row.scene}.png`;
    comp_view.parts.loader_traffic.url = PathConfig.getFullIcon(row.painting2);
  }

  /** Names the vehicle that takes over on roads where the chosen one can't go. */
  private insteadOf({ id }: Readonly<CChapterCarriage>): string {
    const other = vehicleFor(this.chapterId, id);
    if (!other || other.id === id) return "";
    return `（${other.type === Way.water ? "水" : "陸"}路改乘${other.skinName}）`;
  }

  private onRow({ index }: ItemClick): void {
    if (index === this.selected) return;
    this.selected = index;
    const { id = 0 } = this.rows[index] ?? {};
    RedPointUtil.removeReqPoint(EsystemType.Pass_Open, id);
    this.showSelected();
  }

  private use(): void {
    const row = this.rows[this.selected];
    if (row) PassUtil.Ctrl.CS_ChangeImage(row.id);
  }
}
