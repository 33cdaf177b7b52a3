import { BaseModel } from "../../core/module/BaseModel";
import { rowsBy } from "../../data/rows";
import { CStory } from "../../data/tables";

/** The lines of a dialogue in their order. */
export const linesOf = rowsBy(CStory, ({ group }) => group);

/** The dialogue that is being told, and how far. */
export class StoryModel extends BaseModel {
  currentStoryList: Readonly<CStory>[] = [];
  storyStep = 0;
  /** Whether the player has gone elsewhere; then this dialogue asks for no decisions any more. */
  setClose = false;

  setStoryData(groupId: number, speakers: readonly number[] = []): void {
    this.storyStep = 0;
    this.currentStoryList = linesOf(groupId).map((line, i) => {
      const relation = speakers[i] ?? speakers.at(-1);
      return relation === undefined ? line : { ...line, relation };
    });
  }

  /** The present line; undefined once all is said. */
  getStoryData(): Readonly<CStory> | undefined {
    return this.currentStoryList[this.storyStep];
  }

  hasNextStory(index: number): boolean {
    return index < this.currentStoryList.length;
  }
}
