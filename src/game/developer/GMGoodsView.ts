import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { rowsOf } from "../../data/rows";
import { CItem } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { stage } from "../../platform/stage/Stage";
import { GMUtils } from "./GMUtils";
import { runFacts } from "./runFacts";

/** Finds items by their names and gives them, and tells how the client is doing. */
export class GMGoodsView extends BaseSimpleView.of("GM/GMGoodsView") {
  /** How often the player has touched the screen since the client started. */
  static clickNum = 0;
  static onStageClick(): void {
    GMGoodsView.clickNum++;
  }

  private found: Readonly<CItem>[] = [];

  override initSkin(): void {
    this.parts.inputNumTxt.text = "1000";
  }

  override addEvent(): void {
    this.onTaps({ list: this.onItem, createBtn: this.onCreate });
    const { inputTxt } = this.parts;
    EventMgr.addEvent(inputTxt, "input", this.search, this);
    EventMgr.addEvent(stage, "frame", this.showFacts, this);
  }

  private search(): void {
    const { inputTxt, list } = this.parts;
    const { text } = inputTxt;
    this.found = text ? rowsOf(CItem).filter(({ itemName }) => itemName.includes(text)) : [];
    list.show(this.found, (row, { itemName }) => {
      row.title = itemName;
    });
  }

  private onItem({ index }: ItemClick): void {
    const item = this.found[index];
    if (item) GMUtils.addItem(item.id, this.parts.inputNumTxt.text);
  }

  private onCreate(): void {
    const { inputTxt, inputNumTxt } = this.parts;
    if (!inputTxt.text) App.TipsMgr.ScaleTips("可以輸入道具ID直接創建");
    else if (Number.isNaN(Number(inputTxt.text))) App.TipsMgr.ScaleTips("請輸入道具ID直接創建");
    else GMUtils.addItem(inputTxt.text, inputNumTxt.text);
  }

  private showFacts(): void {
    this.parts.txt_info.text = runFacts(GMGoodsView.clickNum).join("\n");
  }
}

stage.touches.capture.on("touchBegin", GMGoodsView.onStageClick, GMGoodsView);
