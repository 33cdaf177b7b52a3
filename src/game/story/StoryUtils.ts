import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import type { CStory } from "../../data/tables";
import { linesOf } from "./StoryModel";

export class StoryUtils extends featureFace(CtrlConst.StoryCtrl) {
  /** Tells a dialogue, after those that were asked for before. `STORY_PLAYOVER` brings its tag back. */
  static openStory(groupId: number, tag: string): void {
    NotificationMgr.sendNotification("OPEN_STORY", [groupId, tag]);
  }

  static storyList(groupId: number): readonly Readonly<CStory>[] {
    return linesOf(groupId);
  }

  static readonly getStoryModel = () => StoryUtils.Model;
}
