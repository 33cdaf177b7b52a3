import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import type { PrisonCellItem } from "./PrisonCellItem";
import { type CellVo, inCellOrder } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

const UNSEEN = 0;
/** How many cells a tap on an arrow passes. */
const STEP = 3;

/** All cells of the prison. */
export class PrisonCellView extends BaseView.of("Prison/PrisonCellView") {
  private cells: readonly CellVo[] = [];
  private isBatchStatus = false;
  /** The cells that were picked, in that order. */
  private selCells: readonly CellVo[] = [];
  private curSelIndex = 0;
  /** True while the panel makes room for a captive: then the yard below it stays open. */
  private clickTag = false;

  override addEvent(): void {
    this.onTaps({
      list: this.onCell,
      btn_left: () => this.scroll(-STEP),
      btn_right: () => this.scroll(STEP),
      btn_batch: () => this.setBatch(true),
      btn_cancel: this.endBatch,
      btn_batchHostage: this.demandRansom,
      btn_goto: this.toWar,
    });
    this.drawnOn("PRISON_UPDATE");
    this.onNotices({ PRISON_CANCEL: this.endBatch, PRISON_HOSTAGE_RETURN: this.endBatch });
  }

  override initData(): void {
    this.isBatchStatus = this.clickTag = false;
    this.selCells = [];
    this.curSelIndex = 0;
    this.parts.list.scrollToItem(0);
    this.contentPane?.playTransition("t0");
  }

  override askServer(): void {
    PrisonReq.reqCSgetPrisonInfo();
  }

  override onDispose(): void {
    if (!this.clickTag) App.ViewMgr.closePanel("PrisonFactoryView");
  }

  draw(): void {
    const model = PrisonUtils.Model;
    this.cells = inCellOrder(model.cellData);
    this.selCells = this.selCells.flatMap(
      ({ pow: picked }) =>
        this.cells.find(({ pow }) => pow?.prisonerOfWarId === picked?.prisonerOfWarId) ?? [],
    );
    this.parts.txt_cells.text = `牢房:${model.powCount}/${model.cellCount}`;
    this.drawCells();
    this.setBtnStatus();
  }

  private setBtnStatus(): void {
    const { btn_goto, btn_batch, btn_batchHostage, btn_cancel } = this.parts;
    const hasCaptives = PrisonUtils.Model.powCount > 0;
    btn_goto.visible = !hasCaptives;
    btn_batch.visible = hasCaptives && !this.isBatchStatus;
    btn_batchHostage.visible = btn_cancel.visible = hasCaptives && this.isBatchStatus;
  }

  private drawCells(): void {
    this.parts.list.show(this.cells, (row, cell) =>
      row.setData(cell, this.isBatchStatus, this.selCells.includes(cell)),
    );
  }

  private scroll(by: number): void {
    this.curSelIndex = Math.max(0, Math.min(this.curSelIndex + by, this.cells.length - 1));
    this.parts.list.scrollToItem(this.curSelIndex, true);
  }

  private setBatch(isOn: boolean): void {
    this.isBatchStatus = isOn;
    this.selCells = [];
    this.setBtnStatus();
    this.drawCells();
  }

  private endBatch(): void {
    this.setBatch(false);
  }

  private onCell({ index, row }: ItemClick<PrisonCellItem>): void {
    const cell = this.cells[index];
    if (!cell?.pow || this.clickTag) return;
    if (cell.pow.newJoin === UNSEEN) {
      PrisonReq.reqCSletPowOld([cell.pow.prisonerOfWarId]);
      row.hideNew();
    }
    if (this.isBatchStatus) {
      const isPicked = this.selCells.includes(cell);
      this.selCells = isPicked ? this.selCells.filter((one) => one !== cell) : [...this.selCells, cell];
      row.setSelectStatus(!isPicked);
      return;
    }
    this.clickTag = true;
    const onEnd = () => {
      this.hide();
      App.ViewMgr.openPanel("PrisonPersuadeView", [cell]);
    };
    this.contentPane?.playTransition("t0", { backwards: true, onEnd });
  }

  private toWar(): void {
    App.BusinessWarData.reqEnter();
    this.hide();
  }

  private demandRansom(): void {
    if (this.selCells.length) App.ViewMgr.openPanel("PrisonHostageView", [this.selCells]);
    else App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_447026));
  }
}
