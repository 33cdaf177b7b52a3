import { expect, it, vi } from "vitest";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { surround } from "../core/trial";
import { NetMsg } from "../net/NetMsg";
import { NewBuilding } from "./NewBuilding";

it("no other building can be chosen until the server has told whether the last one stands", () => {
  const isAwaited = (id: number) => id === NetMsg.CSBuildBuilding;
  const seen = surround({ NetManager: { isAwaited }, SoundMgr: { playEffect() {} } });
  const building = { data: { buildId: 1 }, tileXY: { x: 40, y: 50 }, dispose() {} };
  const touch = { forget: vi.fn() };
  const scene = { estate: { hasRoom: () => true }, carrier: { letGo() {} }, touch };
  const choice = new NewBuilding(scene as never);
  Object.assign(choice, { building });
  NotificationMgr.sendNotification("READY_BUILD_OK");
  expect(seen).toEqual(["CSBuildBuilding 1,40,50,0"]);
  // This list of buildings was asked for earlier, so it can't have the new one.
  choice.dropAsked();
  const choose = () => NotificationMgr.sendNotification("READY_BUILD", building.data as never);
  choose();
  expect(choice.building).toBe(building);
  NotificationMgr.sendNotification("READY_BUILD_CANCEL");
  choose();
  expect(touch.forget).not.toHaveBeenCalled();
});
