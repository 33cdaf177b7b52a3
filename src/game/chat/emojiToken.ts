// How an emoji is written in a message: "[靐smile]_1" is the picture "smile" of the first set.
import { rowsOf } from "../../data/rows";
import { CEmojis } from "../../data/tables";

const MARKER = "靐";

export const emojiToken = (picture: string, set: number) => `[${MARKER}${picture}]_${set}`;

/** Looks only for the marker, which players can type, too; `readEmoji` tells whether there is such a picture. */
export const isEmojiToken = (text: string): boolean =>
  [MARKER, "[", "]"].every((character) => text.includes(character));

/** The picture and its set; null for text that names no emoji of the table. */
export function readEmoji(text: string): { picture: string; set: number } | null {
  const [, picture, set] = /^\[靐(.+?)\]_(\d+)/.exec(text) ?? [];
  const isKnown = rowsOf(CEmojis).some((row) => row.picture === picture);
  return picture && isKnown ? { picture, set: Number(set) } : null;
}
