import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { LangMgr } from "../../core/text/LangMgr";
import { pass, startTrial } from "../../core/view/trial";
import { CSystemOpen, CText } from "../../data/tables";
import { JumpUtils } from "../jump/JumpUtils";
import { EsystemType } from "../open/EsystemType";
import { useScreens } from "../widgets/trial";
import { ComFailureDialog } from "./ComFailureDialog";
import { ComHelpItem } from "./ComHelpItem";
import { ComViewHelpDialog } from "./ComViewHelpDialog";
import { SplitView } from "./SplitView";

const log: string[] = [];
const jump = vi.spyOn(JumpUtils, "jumpToView");

beforeAll(async () => {
  await startTrial({ ComFailureDialog, ComViewHelpDialog, ComHelpItem }, ["start"]);
  await useScreens();
  bindComponents();
  App.provide({ LangMgr });
  for (const [id, des] of Object.entries({ 1: "title", 2: "a", 3: "b", 406026: "c", 427006: "from [0]" })) {
    CText.hash.put(id, { id: Number(id), des } as never);
  }
  CSystemOpen.hash.put(68, { id: 68, condition: "[[1,9]]", help: "[[1,2,3],[1,427006]]" } as never);
  const notices = ["Pass_Inspire_Finger", "Common_CloseFailure_View", "Pass_Close_Bargain_Result"] as const;
  for (const name of notices) NotificationMgr.addNotification(name, () => log.push(name), {});
});

beforeEach(() => {
  log.length = 0;
});

async function defeat(systems: number[]): Promise<ComFailureDialog> {
  App.ViewMgr.bringPanel("ComFailureDialog", ["a", "b", systems]);
  await pass(400);
  return App.ViewMgr.getView("ComFailureDialog") as ComFailureDialog;
}

it("makes the defeat dialog as large as its buttons", async () => {
  const { parts } = await defeat([1, 8]);
  const { list_btn } = parts;
  const button = list_btn.rowAt(0);
  expect([list_btn.width, list_btn.height]).toEqual([2 * (button?.width ?? 0) + 20, button?.height]);
  App.ViewMgr.closePanel("ComFailureDialog");
  await pass(400);
  await defeat([1, 2, 3, 4, 5, 6, 7]);
  expect([list_btn.width, list_btn.height]).toEqual([list_btn.designWidth, list_btn.designHeight]);
  App.ViewMgr.closePanel("ComFailureDialog");
  await pass(400);
});

it("leaves the defeat dialog only for a jump that succeeds, or by a tap after a while", async () => {
  const dialog = await defeat([1, EsystemType.Inspire]);
  const go = (index: number) => {
    const row = dialog.parts.list_btn.rowAt(index);
    if (row) dialog.parts.list_btn.emit("itemClick", { row, index });
  };
  dialog.onClickPanel();
  jump.mockReturnValue(false);
  go(0);
  await pass(400);
  expect(dialog.isShowing).toBe(true);
  jump.mockReturnValue(true);
  go(1);
  await pass(400);
  expect(dialog.isShowing).toBe(false);
  expect(log).toEqual(["Pass_Inspire_Finger", "Common_CloseFailure_View", "Pass_Close_Bargain_Result"]);

  await defeat([1]);
  await pass(1500);
  dialog.onClickPanel();
  await pass(400);
  expect(dialog.isShowing).toBe(false);
});

it("explains a system, or the topics it is given", async () => {
  const read = async (help: ComViewHelpDialog["extraParams"][0]) => {
    App.ViewMgr.bringPanel("ComViewHelpDialog", [help]);
    await pass(400);
    const { list_show } = (App.ViewMgr.getView("ComViewHelpDialog") as ComViewHelpDialog).parts;
    const topics = list_show.rowsInView.map((row) => [row.title, row.parts.txt_des.text]);
    App.ViewMgr.closePanel("ComViewHelpDialog");
    await pass(400);
    return topics;
  };
  expect(await read(68)).toEqual([
    ["title", "a\nb"],
    ["title", "from 9"],
  ]);
  expect(await read([[1, 3]])).toEqual([["title", "b"]]);
  expect(await read(12345)).toEqual([]);
});

it("splits a stack within its bounds", async () => {
  const dialog = SplitView.make();
  const { inputTxt } = dialog.parts;
  const split = vi.fn();
  const confirmAfter = (typed: string) => {
    Object.assign(dialog, { maxNum: 20, okFun: split });
    dialog.show();
    inputTxt.text = typed;
    inputTxt.emit("input");
    dialog.frame?.getChild("btn_confirm")?.emit("tap", { stop() {} } as never);
    return pass(400);
  };
  for (const typed of ["35", "7", "x"]) await confirmAfter(typed);
  expect(split.mock.calls).toEqual([[20], [7]]);
  expect(dialog.isShowing).toBe(false);
  dialog.show();
  inputTxt.text = "0";
  inputTxt.emit("focusOut");
  expect(inputTxt.text).toBe("1");
});
