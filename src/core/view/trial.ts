import { resources } from "../../platform/resources/Resources";
import { stage } from "../../platform/stage/Stage";
import { App } from "../App";
import { LoaderManager } from "../load/LoaderManager";
import { ControllerMgr } from "../module/ControllerMgr";
import { addClasses } from "../registry/classes";
import { SoundMgr } from "../sound/SoundMgr";
import { TimerMgr } from "../time/TimerMgr";
import { LayerMgr } from "./LayerMgr";
import { ViewMgr } from "./ViewMgr";

const clock = {
  now: 0,
  tick: () => {},
  on(_type: "frame", fn: () => void, owner: object): void {
    this.tick = fn.bind(owner);
  },
};

/** For tests: layers and managers with panels of the test's own, whose resource groups are empty. */
export async function startTrial(panels: Record<string, unknown>, groups: readonly string[]): Promise<void> {
  App.provide({ TimerMgr, ControllerMgr, LoaderManager, SoundMgr, LayerMgr, ViewMgr });
  Object.assign(App, { SysOpenMgr: { checkIsOpen: () => ({ val: true }) } });
  App.TimerMgr.init(60, clock);
  const manifest = { resources: {}, groups: Object.fromEntries(groups.map((name) => [name, []])) };
  await resources.loadManifest(`data:application/json,${encodeURIComponent(JSON.stringify(manifest))}`, "");
  addClasses(panels);
  App.LayerMgr.init();
}

/** Lets loads end and time pass. */
export async function pass(ms = 0): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve));
  if (!ms) return;
  clock.now += ms;
  clock.tick();
  stage.showFrame(ms);
}
