import type { ClipFrames } from "../../platform/display/MovieClip";
import type { PictureData } from "../../platform/kit/format";
import { textureOf } from "../../platform/kit/Packages";
import { resources } from "../../platform/resources/Resources";

export interface EmojiSheetFile {
  /** The address of the picture from which the frames are cut. */
  picture: string;
  /** "2_05" is the fifth frame of the emoji "2". */
  frames: Record<string, PictureData>;
}

const FRAMES_A_SECOND = 6;

/** Finds the frames of moving emoji by their tags. */
export class EmojiSpriteSheet {
  constructor(private readonly resourceKey: string) {}

  async getFramesAsync(tag: string): Promise<ClipFrames> {
    const { picture, frames } = (await resources.load(this.resourceKey, "json")) as EmojiSheetFile;
    const atlas = await resources.load(picture, "image");
    const own = Object.entries(frames)
      .filter(([name]) => name.startsWith(`${tag}_`))
      .sort(([a], [b]) => orderOf(a) - orderOf(b));
    return {
      frameRate: FRAMES_A_SECOND,
      frames: own.map(([, data]) => ({ texture: textureOf(data, atlas), x: 0, y: 0, hold: 1 })),
    };
  }
}

const orderOf = (name: string) => Number(/\d+$/.exec(name)?.[0]);
