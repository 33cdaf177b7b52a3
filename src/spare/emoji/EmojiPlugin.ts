import { Log } from "../../core/Log";
import type { Bitmap } from "../../platform/display/Bitmap";
import { MovieClip } from "../../platform/display/MovieClip";
import type { Texture } from "../../platform/display/Texture";
import { resources } from "../../platform/resources/Resources";
import type { EmojiSpriteSheet } from "./EmojiSpriteSheet";

/** A picture or its address, or frames of a sheet. */
type EmojiPicture = string | Texture | { sheet: EmojiSpriteSheet; tag: string };

export interface EmojiConfig {
  /** Written "[key]" in a text. */
  value: readonly { key: number; res: EmojiPicture }[];
  offx: number;
  offy: number;
}

/** An emoji in a text, and the index at which its room begins. */
export interface PlacedEmoji {
  key: number;
  index: number;
}

const BLANK = "\u3000";
const MOVING_SCALE = 0.85;

/** Finds the emoji of a text and makes their pictures. Other words in brackets stay text. */
export class EmojiPlugin {
  /** The blanks that keep room for an emoji in the text. */
  readonly match: string;

  constructor(
    readonly config: EmojiConfig,
    fillerLength = config.value.some(({ res }) => isMoving(res)) ? 2 : 1,
  ) {
    this.match = BLANK.repeat(fillerLength);
  }

  parser(text: string): { result: string; emojis: PlacedEmoji[] } {
    const emojis: PlacedEmoji[] = [];
    let shift = 0;
    const result = text.replace(/\[(\d+)\]/g, (symbol, digits: string, at: number) => {
      const key = Number(digits);
      if (!this.config.value.some((entry) => `[${entry.key}]` === symbol)) return symbol;
      emojis.push({ key, index: at + shift });
      shift += this.match.length - symbol.length;
      return this.match;
    });
    return { result, emojis };
  }

  /** Makes an emoji, which stays empty until its picture has loaded. */
  fromEmoji(key: number): Bitmap {
    const emoji = new MovieClip();
    emoji.touchSelf = false;
    const res = this.config.value.find((entry) => entry.key === key)?.res;
    if (res) show(emoji, res).catch((error) => Log.error(`the emoji ${key} can't be shown: ${error}`));
    return emoji;
  }
}

const isMoving = (res: EmojiPicture) => typeof res === "object" && "sheet" in res;

async function show(emoji: MovieClip, res: EmojiPicture): Promise<void> {
  if (typeof res === "string") emoji.texture = await resources.load(res, "image");
  else if ("sheet" in res) {
    emoji.scaleX = emoji.scaleY = MOVING_SCALE;
    emoji.frames = await res.sheet.getFramesAsync(res.tag);
    emoji.play();
  } else emoji.texture = res;
}
