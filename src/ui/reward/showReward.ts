import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CBuildingBasic } from "../../data/tables";
import type { proto } from "../../net/proto";
import { after } from "../../platform/time/Timers";
import { AwardKind } from "./AwardRecord";
import { type RewardEntry, showComRewardDialog } from "./awards";
import { EAwardType } from "./EAwardType";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** A reward brought workers. */
    ADDGUY: Entries;
    UPDATE_GET_TASK_AWARD: Entries;
  }
}

type Entries = readonly RewardEntry[];

const TOAST_MS = 500;
const RIBBONS = 1;
const SMALL_POPUP = 2;

/** How each kind of reward is shown. */
const displays: Partial<Record<number, (entries: Entries, winType: number) => void>> = {
  [EAwardType.ITEM]: showItems,
  [EAwardType.BUSINESS]: showStaff,
  [EAwardType.HERO]: (entries) => showPeople(entries, AwardKind.hero),
  [EAwardType.ZHIJI]: (entries) => showPeople(entries, AwardKind.confidant),
  [EAwardType.TASK]: (entries) => NotificationMgr.sendNotification("UPDATE_GET_TASK_AWARD", entries),
};

/** Shows what the server granted; the items themselves come by other messages. */
export function showReward({ type, winType, reward }: proto.SCReward): void {
  if (reward?.length) displays[type]?.(reward, winType);
}

function showItems(entries: Entries, winType: number): void {
  if (winType === RIBBONS) for (const { baseId, count } of entries) App.TipsMgr.ribbonItem(baseId, count);
  else if (winType === SMALL_POPUP) App.ViewMgr.bringPanel("RewardSmallPanel", [entries]);
  else showComRewardDialog(entries);
}

function showStaff(entries: Entries): void {
  entries.forEach((entry, i) => {
    if (i) after(i * TOAST_MS, () => tellStaff(entry));
    else tellStaff(entry);
  });
  NotificationMgr.sendNotification("ADDGUY", entries);
}

function tellStaff({ baseId, count }: RewardEntry): void {
  const building = CBuildingBasic.take(baseId);
  App.TipsMgr.ErrorInfo(building ? `${building.build_nanme}人口+${count}` : "");
}

function showPeople(entries: Entries, type: AwardKind): void {
  App.CommonMgr.showAwardView(
    entries.map(({ baseId, count }) => ({ type, baseId, count, cId: baseId })),
    false,
  );
}
