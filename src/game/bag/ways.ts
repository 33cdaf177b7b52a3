import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CBuildingBasic, CSystemOpen } from "../../data/tables";
import type { BagData } from "../../ui/items/BagData";
import { sourcesOf } from "../../ui/items/sources";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";

/** A place where an item can be had. */
export interface Way {
  readonly title: string;
  go(): void;
}

/** Marks a way that leads to a building, and stands before its id: "888888-100". */
const TO_BUILDING = "888888";

/** The ways to an item that its table row names; those that lead nowhere are left out. */
export function waysTo(item: BagData): Way[] {
  return sourcesOf(item)
    .map((source) => (source.includes("-") ? toBuilding(source) : toFeature(source)))
    .filter((way) => way !== null);
}

function toBuilding(source: string): Way | null {
  const [mark, id] = source.split("-");
  const row = mark === TO_BUILDING ? CBuildingBasic.take(id) : null;
  return (
    row && {
      title: row.goToDec,
      go() {
        App.ViewMgr.cleanAndShowScene();
        NotificationMgr.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.STORE);
        JumpUtils.moveToBuild(row.id);
      },
    }
  );
}

/** `source` is the id of a feature, "18", with up to two parameters behind it: "18|1|2". */
function toFeature(source: string): Way | null {
  const [id, ...params] = source.split("|");
  const row = CSystemOpen.take(id);
  return row && { title: row.goToDec, go: () => JumpUtils.jumpToView(row.id, params.slice(0, 2)) };
}
