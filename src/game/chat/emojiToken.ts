// How an emoji travels: "[靐smile]_1" is the picture "smile" of the first set.
import { rowsOf } from "../../data/rows";
import { CEmojis } from "../../data/tables";

const MARKER = "靐";

export const emojiToken = (picture: string, set: number) => `[${MARKER}${picture}]_${set}`;

/** Players can type the marker, too: whether there is such a picture is another question. */
export const isEmojiToken = (text: string): boolean =>
  [MARKER, "[", "]"].every((character) => text.includes(character));

/** Only pictures that are emojis; null for any other text. */
export function readEmoji(text: string): { picture: string; set: number } | null {
  const [, picture, set] = /^\[靐(.+?)\]_(\d+)/.exec(text) ?? [];
  const isKnown = rowsOf(CEmojis).some((row) => row.picture === picture);
  return picture && isKnown ? { picture, set: Number(set) } : null;
}
