import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Display } from "../../platform/display/Display";
import { callLater } from "../../platform/time/later";
import { StoryModel } from "./StoryModel";

/** What a dialogue is opened with; its end is told with the same. */
export type StoryParams = [
  groupId: number,
  tag?: string | null,
  over?: Display,
  /** Confidants who say the lines one after the other, the last of them all that are left. */
  speakers?: readonly number[],
];

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    OPEN_STORY: StoryParams;
    STORY_PLAYING: StoryParams;
    /** The dialogue has ended: all was said, or the player went elsewhere. */
    STORY_PLAYOVER: StoryParams;
  }
}

/** Shows one dialogue after the other. */
export class StoryCtrl extends BaseController {
  override readonly model = new StoryModel();
  private readonly waiting: StoryParams[] = [];
  /** True from the moment a dialogue is opened until it has left. */
  private isTelling = false;

  protected override regNotification(): void {
    this.onNotices({ OPEN_STORY: this.onStory, Story_View_Close: this.onClosed });
  }

  private onStory(story: StoryParams): void {
    this.waiting.push(story);
    this.tellNext();
  }

  private onClosed(): void {
    this.isTelling = false;
    // `Story_View_Close` comes before the panel has left.
    callLater(this.tellNext, this);
  }

  private tellNext(): void {
    if (this.isTelling || App.ViewMgr.isShow("StoryMainView")) return;
    const story = this.waiting.shift();
    if (!story) return;
    const [groupId, , , speakers] = story;
    this.isTelling = true;
    this.model.setStoryData(groupId, speakers);
    App.ViewMgr.bringPanel("StoryMainView", story);
    this.sendNotification("STORY_PLAYING", story);
  }
}
