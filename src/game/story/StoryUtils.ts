/** Plays nothing while there are no stories. */
export class StoryUtils {
  static openStory(_groupId: number, _tag: string): void {}
}
