import { beforeAll, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { createObject } from "../../platform/kit/Packages";
import { stage } from "../../platform/stage/Stage";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { useScreens } from "../../ui/widgets/trial";
import { FuncBaseItem } from "./FuncBaseItem";
import { MainBtnEnteryView } from "./MainBtnEnteryView";

const activities: object[] = [];
const frame = () => stage.showFrame(20);

beforeAll(async () => {
  await useScreens("Main", "Spare");
  addClasses({ FuncBaseItem, MainBtnEnteryView });
  bindComponents();
  setApp({ SysOpenMgr: { checkIsOpen: () => ({ val: false }) } });
  vi.spyOn(ActivityUtils, "getAllActList").mockReturnValue(activities as never);
});

it("makes room for an entry that comes, out of sight while it is folded", () => {
  const view = stage.root.addChild(createObject("Spare/MainBtnEnteryView") as MainBtnEnteryView);
  const shown = () => view.parts.comp_btn.children.filter(({ visible }) => visible).map(({ y }) => y);
  frame();
  expect(shown()).toEqual([0, 96, 192]);
  const { btn_rotate, comp_btn } = view.parts;
  btn_rotate.emit("tap", { stop() {} } as never);
  activities.push({ actIsAdvance: true });
  NotificationMgr.sendNotification("UPDATE_ACT_LIST");
  frame();
  expect([...shown(), comp_btn.y]).toEqual([0, 96, 192, 288, -384]);
  view.dispose();
});
