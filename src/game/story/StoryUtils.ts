import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import type { CStory } from "../../data/tables";
import { linesOf, type StoryModel } from "./StoryModel";

export class StoryUtils {
  /** Tells a dialogue, after those that were asked for before. `STORY_PLAYOVER` brings its tag back. */
  static openStory(groupId: number, tag: string): void {
    NotificationMgr.sendNotification("OPEN_STORY", [groupId, tag]);
  }

  static storyList(groupId: number): readonly Readonly<CStory>[] {
    return linesOf(groupId);
  }

  static getStoryModel(): StoryModel {
    return App.ControllerMgr.getCtr(CtrlConst.StoryCtrl).model;
  }
}
