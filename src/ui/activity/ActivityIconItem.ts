import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { ActivityData } from "./ActivityData";
import { ActivityTypeEnum } from "./ActivityTypeEnum";

/** The screens of activities that can be entered from the list. */
const screens: { readonly [Type in ActivityTypeEnum]?: PanelName } = {
  [ActivityTypeEnum.type_world_boss]: "WorldBossMainView",
  [ActivityTypeEnum.type_hunt]: "WorldBossMainView",
};

export class ActivityIconItem extends BaseItemView.of("Main/ActivityIconItem") {
  private activity: ActivityData | undefined;

  setData(activity: ActivityData): void {
    this.activity = activity;
    const { icon, activity_name = "" } = activity.actCfg ?? {};
    this.parts.loader_icon.url = icon ? PathConfig.FuncIconUrl(icon) : "";
    this.parts.title.text = activity_name;
  }

  override addEvent(): void {
    EventMgr.addClick(this, this.onEnter, this);
  }

  private onEnter(): void {
    App.ViewMgr.closePanel("ActivityIconView");
    const type = this.activity?.actCfg?.type as ActivityTypeEnum | undefined;
    const screen = type && screens[type];
    if (screen) App.ViewMgr.openPanel(screen);
  }
}
