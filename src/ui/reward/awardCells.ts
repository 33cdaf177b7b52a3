import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { PathConfig } from "../../core/text/PathConfig";
import type { BaseView } from "../../core/view/BaseView";
import { CBeauty, CGuest } from "../../data/tables";
import type { List } from "../../platform/kit/list/List";
import { BagConsts } from "../items/BagConsts";
import type { BagGridItem } from "../items/BagGridItem";
import type { BagIcontem } from "../items/BagIcontem";
import { createDto } from "../items/records";
import { AwardKind, type AwardRecord } from "./AwardRecord";

type Draw<Cell> = (cell: Cell, award: AwardRecord) => void;

const portraits: Partial<Record<number, Draw<BagIcontem>>> = {
  [AwardKind.confidant](cell, { cId, count }) {
    const head = CBeauty.take(cId)?.head;
    showHead(cell, head, count);
    // The badge tells whether the player has met the confidant on a journey.
    if (head) cell.setBosomInfo(App.TravelUtils.getKnowTime(cId) === -1 ? -1 : 0);
  },
  [AwardKind.hero](cell, { cId, count }) {
    showHead(cell, CGuest.take(cId)?.head, count);
  },
};

const items: Partial<Record<number, Draw<BagGridItem>>> = {
  [AwardKind.item]: (cell, { baseId, count }) => showItem(cell, baseId, count),
  [AwardKind.reputation]: (cell, { count }) => showItem(cell, BagConsts.SHENGWANG, count),
};

/** The pitch of rows in a popup of awards. */
const ROW_HEIGHT = 146;
const MOST_ROWS = 4;

/** Makes room in a popup that is designed for one row. */
export function growWithRows(popup: BaseView, list: List, count: number): void {
  const rows = Math.min(MOST_ROWS, Math.max(1, Math.ceil(count / list.columns)));
  popup.height = (popup.contentPane?.designHeight ?? 0) + (rows - 1) * ROW_HEIGHT;
  popup.setDialogPos();
}

/** Fills the list of a popup, which grows with its rows. */
export function showAwards(
  popup: BaseView,
  list: List<BagGridItem | BagIcontem>,
  awards: readonly AwardRecord[],
): void {
  list.setItemPicker((index) =>
    portraits[awards[index]?.type ?? 0] ? "ui://UILibNew/GridItem_1" : "ui://UILibNew/GridItem",
  );
  growWithRows(popup, list, awards.length);
  list.show(awards, drawAward);
}

function drawAward(cell: BagGridItem | BagIcontem, award: AwardRecord): void {
  const portrait = portraits[award.type];
  if (portrait) portrait(cell as BagIcontem, award);
  else (items[award.type] ?? empty)(cell as BagGridItem, award);
}

const empty: Draw<BagGridItem> = (cell) => cell.cleanData();

function showItem(cell: BagGridItem, itemId: number, count: number): void {
  const record = createDto(itemId, 0, count);
  if (!record._staticVo) Log.warn(`没有该道具+${itemId}`);
  cell.hideBosom();
  cell.setData(record);
  cell.isShowTips = true;
}

function showHead(cell: BagIcontem, head: string | undefined, count: number): void {
  cell.setIconInfo(head ? PathConfig.getHeadIcon(head) : "", head ? `+${count}` : "");
}
