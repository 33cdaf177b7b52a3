import { expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { Display } from "../../platform/display/Display";
import { besidePoint, ToolTipsMgr } from "./ToolTipsMgr";

const within = { width: 750, height: 1000 };

it.each<[where: string, point: [number, number], height: number, place: [number, number]]>([
  ["below and to the right of a point", [100, 100], 200, [110, 110]],
  ["above and to the left near the corner", [700, 900], 200, [390, 690]],
  ["at the bottom when there is room on neither side", [100, 500], 600, [110, 400]],
])("stands %s", (_, [x, y], height, [left, top]) => {
  expect(besidePoint({ x, y }, { width: 300, height }, within)).toEqual({ x: left, y: top });
});

it("places a panel as soon as it is there, one at a time", () => {
  const label = new Display();
  const ViewMgr = { openPanel: vi.fn(), closePanel: vi.fn(), getView: () => label as never };
  setApp({ ViewMgr });
  const [known, unknown] = [new Display(), new Display()];
  const { ins } = ToolTipsMgr;
  ins.PanelTips(known, "LabelTips", "新");
  expect(ViewMgr.openPanel).toHaveBeenCalledWith("LabelTips", ["新"]);
  NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", "MailMain");
  expect(label.x).toBe(0);
  NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", "LabelTips");
  expect([label.x, label.y]).toEqual([10, 10]);
  ins.showTips(unknown, 50, 50);
  expect(ViewMgr.closePanel).not.toHaveBeenCalled();
  ins.showTips(known, 50, 50);
  expect(ViewMgr.closePanel).toHaveBeenCalledWith("LabelTips");
  ins.removeTips();
});
