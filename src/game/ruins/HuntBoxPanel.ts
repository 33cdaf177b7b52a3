import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import type { Label } from "../../platform/kit/Label";
import { escapeMarkup } from "../../platform/text/markup";
import { HuntBoxItem } from "./HuntBoxItem";
import { WorldBossUtil } from "./WorldBossUtil";

/** The boxes that hunters have found, then who was lucky with what. */
export class HuntBoxPanel extends BaseView.of("WorldBoss/HuntBox") {
  /** With each request the known boxes are forgotten. */
  override readonly asksAnew = true;

  override initSkin(): void {
    const { list_show } = this.parts;
    list_show.setItemPicker((index) => `ui://WorldBoss/${this.boxes[index] ? "HuntBoxItem" : "Label1"}`);
    list_show.setRenderer(this.drawRow, this);
  }

  override addEvent(): void {
    this.drawnOn("World_Boss_Hunt_Box_Update", "World_Boss_Info_Update");
  }

  override initData(): void {
    const rules = App.LangMgr.format(CTextId.cId_422002).split("\n");
    this.parts.list_des.show(rules, (row, rule) => EuiUtils.setTxtDes(row.parts.txt_des, rule));
    // Whether there are no boxes is known once the server has answered.
    this.pages.c1.selectedPage = "boxes";
    this.parts.list_show.count = 0;
  }

  override askServer(): void {
    WorldBossUtil.Ctrl.CS_HuntingBoxRecoil();
  }

  override onDispose(): void {
    const { list_show } = this.parts;
    list_show.removeRows();
    list_show.pool.clear();
  }

  private get boxes() {
    return WorldBossUtil.Model.boxAry;
  }
  private get lucky() {
    return WorldBossUtil.Model.boxLuckyAry;
  }

  draw(): void {
    const count = this.boxes.length + this.lucky.length;
    this.pages.c1.selectedPage = count ? "boxes" : "empty";
    this.parts.list_show.count = count;
  }

  private drawRow(index: number, row: HuntBoxItem | Label): void {
    const { boxes, lucky } = this;
    const box = boxes[index];
    const luck = lucky[index - boxes.length];
    if (box && row instanceof HuntBoxItem) row.setBox(box);
    else if (luck) row.title = luckOf(luck);
  }
}

function luckOf({ simRole, itemBaseId, count }: proto.LuckyNoticeStruct): string {
  const [title, name] = simRole ? [RoleUtils.getTitleByPlayerInfo(simRole), simRole.name] : ["", ""];
  const player = `[color=#76574A]${escapeMarkup(title)}[/color][color=#985D36]${escapeMarkup(name)}[/color]`;
  const item = `[color=#DD6B3E][${CItem.take(itemBaseId)?.itemName ?? ""}]*${count}[/color]`;
  return App.LangMgr.format(CTextId.cId_422010, [player, item]);
}
