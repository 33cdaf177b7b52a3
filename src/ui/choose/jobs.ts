import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import type { Button } from "../../platform/kit/Button";
import type { ItemClick, List } from "../../platform/kit/list/List";

const ALL = 0;
const COUNT = 6;

/** Fills tabs with "all" and the signs of the jobs, once. `tapped` gets the job of the tapped tab, 0 for all. */
export function showJobs(tabs: List<Button>, tapped: (job: number) => void): void {
  tabs.setRenderer((index, tab) => {
    tab.title = index === ALL ? "全部" : "";
    tab.icon = index === ALL ? "" : PathConfig.getServantType(index);
  });
  tabs.count = COUNT;
  tabs.on("itemClick", ({ index }: ItemClick) => {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    tapped(index);
  });
}
