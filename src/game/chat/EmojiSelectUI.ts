import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { rowsBy } from "../../data/rows";
import { CEmojis } from "../../data/tables";
import { ChatUtils } from "./ChatUtils";
import { emojiToken } from "./emojiToken";

/** The set of emojis that players choose from. */
const SET = 1;
const emojisOf = rowsBy(CEmojis, ({ tap }) => tap);

/** The emojis to send. */
export class EmojiSelectUI extends BaseSimpleView.of("Chat/EmojiSelectUI") {
  clickEmojiHandler: (token: string) => void;

  override initSkin(): void {
    this.setPivot(0.07, 1);
  }

  override addEvent(): void {
    this.onTaps({ emojiList: ({ index }) => this.clickEmojiHandler(emojiToken(this.pictureAt(index), SET)) });
  }

  override initData(): void {
    this.parts.emojiList.show(emojisOf(SET), (cell, { picture }) => {
      cell.icon = ChatUtils.getEmojiUrl(picture);
    });
  }

  private pictureAt(index: number): string {
    return emojisOf(SET)[index]?.picture ?? "";
  }
}
