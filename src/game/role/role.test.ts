import { beforeAll, beforeEach, expect, it, type MockInstance, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { CAdorning, CIdentityGrade } from "../../data/tables";
import { proto } from "../../net/proto";
import { Component } from "../../platform/kit/Component";
import { List } from "../../platform/kit/list/List";
import { root } from "../../platform/kit/Root";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { useScreens } from "../../ui/widgets/trial";
import { RoleHeadInfo } from "./RoleHeadInfo";
import { titlesOf } from "./titles";

const player = (fields: Partial<proto.SimpleRoleData> = {}) =>
  Object.assign(new proto.SimpleRoleData(), { roleId: "8", name: "柳七郎", roleLevel: 12 }, fields);
const card = () => App.roleHeadInfo as RoleHeadInfo;
const tap = (button: "btn_visit" | "btn_jubao" | "btn_close" | "btn_marry") =>
  card().parts[button].emit("tap", { stop() {} } as never);

const openVisitView = vi.fn();
const sendMsg = vi.fn();
let openPanel: MockInstance;
const checks: unknown[] = [];

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens();
  addClasses({ PersonHeadItem, RoleHeadInfo });
  bindComponents();
  setApp({
    roleData: { id: "7", getPlayerSkinUrl: () => "" },
    MainUtils: { openVisitView },
    NetManager: { sendMsg },
    LangMgr: { format: (id: number) => `${id}` },
    AlertMgr: { show: (text, _, confirm) => void (text && confirm?.call({})) },
  });
  openPanel = vi.spyOn(App.ViewMgr, "openPanel").mockReturnValue(undefined as never);
  CIdentityGrade.hash.put(12, { id: 12, title: "縣伯" } as never);
  NotificationMgr.addNotification("CHECK_GUIDE_STATUS", (body) => checks.push(body), {});
});

beforeEach(() => {
  RoleHeadInfo.closeRolePanel();
  checks.length = 0;
});

it("the player's own head opens no card", () => {
  RoleHeadInfo.openRoleHead(player({ roleId: "7" }), { x: 0, y: 0 });
  expect([App.roleHeadInfo, checks]).toEqual([undefined, []]);
});

it.each([
  [{ x: 100, y: 200 }, [100, 200]],
  [{ x: -40, y: -1 }, [0, 0]],
  [{ x: 700, y: 5000 }, [198, -572]],
])("the card for %j stays on the stage", (point, [x = 0, y = 0]) => {
  RoleHeadInfo.openRoleHead(player(), point);
  expect([card().x, card().y]).toEqual([x, y < 0 ? App.stage.height + y : y]);
});

it("tells who the player is, with the guild's name as it was written", () => {
  RoleHeadInfo.openRoleHead(player({ gangName: "[b]臨江" }), { x: 0, y: 0 });
  const { txt_title, txt_guildName, group_report } = card().parts;
  expect([txt_title.text, txt_guildName.text, group_report.visible]).toEqual([
    "【縣伯】",
    "[u][lb]b]臨江[/u]",
    false,
  ]);
  RoleHeadInfo.openRoleHead(player({ roleLevel: 99 }), { x: 0, y: 0 }, true);
  expect([txt_title.text, txt_guildName.text, group_report.visible]).toEqual(["", "暫無", true]);
});

it("leaves with the list whose head was tapped", () => {
  const list = root.addChild(new List());
  const row = list.addChild(new Component());
  RoleHeadInfo.openRoleHead(player(), { x: 0, y: 0 }, false, row);
  row.removeFromParent();
  expect(card().onStage).toBe(true);
  list.removeFromParent();
  expect(card().onStage).toBe(false);
});

it("stays open for a proposal, and closes with a visit, a report or its close button", () => {
  const shown = (["btn_marry", "btn_visit", "btn_jubao", "btn_close"] as const).map((button) => {
    RoleHeadInfo.openRoleHead(player(), { x: 0, y: 0 }, true);
    tap(button);
    return !!card().parent;
  });
  expect(shown).toEqual([true, false, false, false]);
  expect(openPanel).toHaveBeenCalledExactlyOnceWith("MarryNoMarryView", ["8"]);
  expect(openVisitView).toHaveBeenCalledExactlyOnceWith("8");
  expect(sendMsg.mock.calls[0]?.[1]).toEqual({ roleId: "8" });
  expect(checks).toHaveLength(5);
});

it("groups the titles that a player has won", () => {
  const rows = { 1: [3, 4], 2: [1, 0], 3: [3, 1], 4: [3, 4] };
  for (const [id, [type, sub_type]] of Object.entries(rows))
    CAdorning.hash.put(id, { id: Number(id), type, sub_type } as never);
  const kinds = titlesOf([1, 2, 99, 3, 4].map((tId) => ({ tId })));
  expect(kinds.map((titles) => titles.map(({ id }) => id))).toEqual([[3], [1, 4]]);
});
