import { expect, it, vi } from "vitest";
import { setApp } from "../core/trial";
import { ItemModeData } from "../engine/map/ItemModeData";
import { BuildData } from "../game/buildings/BuildData";
import { proto } from "../net/proto";
import { Urgency } from "../platform/resources/LoadQueue";
import { resources } from "../platform/resources/Resources";
import { frames } from "../platform/time/Frames";
import { tween } from "../platform/time/Tween";
import { Build } from "./Build";

it("a building stands behind a scaffold until it is finished, even if that was hurried", () => {
  setApp({ TimerMgr: { serverUnixtime: 0 } });
  const entityInfo = Object.assign(new proto.BuildingEntityDataPB(), { endBuildTime: 90 });
  const data = new BuildData();
  Object.assign(data, { entityInfo, cbuildBasic: { built_time: 90 }, itemMode: new ItemModeData() });
  const build = new Build();
  const finished = build.children.length;
  build.setData(data);
  expect(build.children.length).toBe(finished + 1);
  entityInfo.endBuildTime = 60;
  build.showWorks();
  frames.advance(30_000);
  expect(build.children.length).toBe(finished + 1);
  // While the phone was away, only the server's time went on.
  setApp({ TimerMgr: { serverUnixtime: 60_000 } });
  frames.advance(1000);
  expect(build.children.length).toBe(finished);
});

it("a building that is tapped on its way still arrives", () => {
  const build = new Build();
  tween<Build>(build).to({ x: 100 }, 300);
  build.btnClickEff();
  frames.advance(300);
  expect([build.x, build.scaleX]).toEqual([100, 1]);
});

it("the picture of a building is asked for ahead, and hurries when it comes into view", () => {
  const load = vi.spyOn(resources, "load").mockReturnValue(new Promise(() => {}));
  const build = new Build();
  build.showIcon("B_1001");
  build.emit("added");
  expect(load.mock.calls.map(([, , urgency]) => urgency)).toEqual([Urgency.passing, Urgency.seen]);
  load.mockRestore();
});
