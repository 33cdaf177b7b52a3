import { beforeEach, expect, it, vi } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { CBeauty, CEmploy, CGuest } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import { BosomUtils } from "../confidants/BosomUtils";
import { EmployCtrl } from "./EmployCtrl";

const [HERO, OTHER, CONFIDANT] = [2011, 2009, 3006];
const INVITATION = 7;

const ctrl = new EmployCtrl();
let owned: Set<number>;
let invitations: number;
let told: number;
NotificationMgr.addNotification("Employ_RedPoint_Update", () => told++, {});

beforeEach(() => {
  CGuest.hash.put(HERO, { id: HERO, creatItem: "[11,1]" } as never, true);
  CGuest.hash.put(OTHER, { id: OTHER, creatItem: "[12,1]" } as never, true);
  CBeauty.hash.put(CONFIDANT, { id: CONFIDANT, creatItem: "[13,1]" } as never, true);
  const row = { show: `[${INVITATION},2]`, content: HERO };
  CEmploy.hash.put(1, { ...row, id: 1, type: 1, activate: "[[11,1],[13,1]]" } as never, true);
  CEmploy.hash.put(2, { ...row, id: 2, type: 2, activate: "[[99,1]]" } as never, true);
  owned = new Set();
  invitations = told = 0;
  const isAct = (id: number) => owned.has(id);
  BosomUtils.getBosomInfo = (id) => (id === CONFIDANT ? ({ isAct: isAct(id) } as never) : null);
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => invitations);
  setApp({
    ControllerMgr: { getCtr: () => ({ model: { getGuestInfo: (id: number) => ({ isAct: isAct(id) }) } }) },
  });
  NotificationMgr.sendNotification("UPDATE_ITEM");
  told = 0;
});

it.each([
  ["the price isn't covered", 1, [], false],
  ["the hero is missing", 2, [CONFIDANT], true],
  ["only the confidant who comes along is missing", 2, [HERO], true],
  ["everybody is there", 2, [HERO, CONFIDANT], false],
])("an entry of the gallery has its badge or not: %s", (_, count, people, isOn) => {
  invitations = count;
  owned = new Set(people);
  NotificationMgr.sendNotification("UPDATE_ITEM");
  const { model } = ctrl;
  expect([model.getTotalRedPoint(), !!model.getOneRedPoint(1), model.getTypePoint(1)]).toEqual([
    isOn,
    isOn,
    isOn,
  ]);
  expect([model.getOneRedPoint(2), model.getTypePoint(2)]).toEqual([undefined, false]);
});

it("tells of badges that are on, and once when the last one has gone off", () => {
  NotificationMgr.sendNotification("UPDATE_ITEM");
  expect(told).toBe(0);
  invitations = 2;
  NotificationMgr.sendNotification("UPDATE_ITEM");
  expect(told).toBe(1);
  owned = new Set([HERO, CONFIDANT]);
  NotificationMgr.sendNotification("Servant_List");
  expect(told).toBe(2);
  NotificationMgr.sendNotification("Servant_List");
  expect(told).toBe(2);
});
