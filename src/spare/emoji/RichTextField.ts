import type { Display } from "../../platform/display/Display";
import { splitCharacters } from "../../platform/text/characters";
import type { Piece } from "../../platform/text/layout";
import { characterWidths } from "../../platform/text/metrics";
import { RichText } from "../../platform/text/RichText";
import type { TextRun } from "../../platform/text/TextRun";
import { callLater } from "../../platform/time/later";
import type { EmojiPlugin, PlacedEmoji } from "./EmojiPlugin";

/** A text with emoji in it. Otherwise, `text` is shown as written; `textFlow` takes words in several styles. */
export class RichTextField extends RichText {
  /** The emoji that show now, in the order of the text. */
  readonly emojis: readonly PlacedEmoji[] = [];
  private readonly pictures: Display[] = [];

  constructor(readonly emojiPlugin: EmojiPlugin) {
    super();
  }

  /** Blanks stand in the places of emoji. */
  override get text(): string {
    return super.text;
  }
  override set text(value: string) {
    this.textFlow = [{ text: value }];
  }

  get textFlow(): readonly TextRun[] {
    return this.runs;
  }
  set textFlow(value: readonly TextRun[]) {
    const emojis = this.emojis as PlacedEmoji[];
    emojis.length = 0;
    let length = 0;
    this.runs = value.map((run) => {
      const { result: text, emojis: found } = this.emojiPlugin.parser(run.text);
      for (const { key, index } of found) emojis.push({ key, index: length + index });
      length += text.length;
      return { ...run, text };
    });
  }

  protected override refresh(): void {
    super.refresh();
    callLater(this.updateEmojis, this);
  }

  private updateEmojis(): void {
    if (this.disposed) return;
    for (const picture of this.pictures.splice(0)) picture.dispose();
    const { match, config } = this.emojiPlugin;
    const half = Math.floor(match.length / 2);
    const emojis = [...this.emojis];
    let from = 0;
    for (const { line, x, y } of this.placeLines()) {
      const words = line.pieces.filter(({ look }) => !look.picture);
      const text = words.map((piece) => piece.text).join("");
      // Blanks at the end of a line and line breaks don't stand in the lines.
      from = this.text.indexOf(text, from);
      const end = from + text.length;
      while (emojis[0] && emojis[0].index + half < end) {
        const { key, index } = emojis.shift() as PlacedEmoji;
        const picture = this.addChild(this.emojiPlugin.fromEmoji(key));
        picture.setXY(x + widthUpTo(words, index - from) + config.offx, y + config.offy);
        this.pictures.push(picture);
      }
      from = end;
    }
  }
}

/** How far into a line its first `length` characters reach. */
function widthUpTo(pieces: readonly Piece[], length: number): number {
  let left = length;
  for (const { text, look, x } of pieces) {
    if (left <= text.length) {
      const characters = splitCharacters(text.slice(0, Math.max(0, left)));
      return characterWidths(characters, look).reduce((sum, width) => sum + width, x);
    }
    left -= text.length;
  }
  return 0;
}
