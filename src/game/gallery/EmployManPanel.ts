import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { CGuest } from "../../data/tables";
import { EmployServantItem } from "./EmployServantItem";
import { EmployTypeEnum } from "./EmployTypeEnum";
import { EmployUtil } from "./EmployUtil";
import { type Entry, entriesOf } from "./entries";

/** What each guest of a kind adds to the others. */
export const haloOf = (kind: string): string => Util.format("英雄光环:每多招募一名[0]英雄，战力+5%", [kind]);

/** Height of the scene on a screen of the usual height. On taller ones, scene and guests are larger. */
const SCENE = 922;

/** Guests of one kind, one after the other in the open door. */
export class EmployManPanel extends BaseView.of("Employ/EmployMan") {
  static override sample = () => [EmployTypeEnum.employ_1, App.LangMgr.format(426001)];

  override extraParams: [type: EmployTypeEnum, title: string];
  dataAry: readonly Entry[] = [];

  override addEvent(): void {
    this.onPages({ c1: this.onGuest });
    this.onNotices({
      Employ_Info_Update: this.drawGuests,
      Servant_List: this.drawGuests,
      Employ_RedPoint_Update: this.showBadges,
    });
  }

  override initData(): void {
    const [type, title] = this.extraParams;
    this.setTitleStr(title);
    this.parts.txt_halo.text = haloOf(title);
    this.dataAry = entriesOf(type);
    this.pages.c1.selectSilently(0);
    this.drawGuests();
    this.parts.list.scrollToItem(0);
    this.showBadges();
    this.showName();
  }

  override onDispose(): void {
    this.parts.list.count = 0;
  }

  override onResize(): void {
    super.onResize();
    const { comp_scene } = this.parts.frame.parts;
    comp_scene.scaleX = comp_scene.scaleY = Math.max(1, comp_scene.y / SCENE);
    this.drawGuests();
  }

  private get guests(): EmployServantItem[] {
    return this.parts.list.rowsInView.filter((row) => row instanceof EmployServantItem);
  }

  private drawGuests(): void {
    const { list } = this.parts;
    list.show(this.dataAry, (row, entry) => {
      row.height = list.height;
      row.itemData = entry;
      row.dataChanged();
    });
  }

  private showBadges(): void {
    for (const guest of this.guests) guest.redPointUpdate();
    const { btn_tab_1, btn_tab_2, btn_tab_3, btn_tab_4, btn_tab_5 } = this.parts;
    for (const [i, tab] of [btn_tab_1, btn_tab_2, btn_tab_3, btn_tab_4, btn_tab_5].entries()) {
      const entry = this.dataAry[i];
      tab.visible = !!entry;
      if (!entry) continue;
      tab.icon = PathConfig.getHeadIcon(entry.icon);
      EuiUtils.showRedPoint(tab, !!EmployUtil.Model.getOneRedPoint(entry.id));
    }
  }

  private onGuest(): void {
    this.showName();
    for (const guest of this.guests) guest.greet();
  }

  private showName(): void {
    const entry = this.dataAry[this.pages.c1.selectedIndex];
    if (entry) this.parts.txt_name.text = CGuest.take(entry.content)?.guestName ?? "";
  }
}
