import { pieceOf } from "../../platform/display/Texture";
import { WealthQueueAlone } from "../load/WealthQueueAlone";
import { HearbeatFactory } from "../schedule/HearbeatFactory";
import { type AvatarDataFormat, readActs } from "./AvatarDataFormat";
import { actDataPath, kindOf, sheetPath } from "./EGlobal";

/**
 * Smaller comes first: act data, then the acts that show most often. "death" is one of them: the bank shows it while
 * closed.
 */
const ACT_DATA_PRIO = -4;
const SHEET_PRIO = 20;
const earlier: Record<string, number> = { stand: 2, death: 2, walk: 1, mid: 3, wid: 2, wgid: 1 };

type Acts = ReadonlyMap<string, AvatarDataFormat>;

/** Fetches act data and sheets, and cuts the sheets into frames. */
export class AvatarRequester {
  private static readonly queue = new WealthQueueAlone(4);
  /** Sheets that wait to be cut. */
  private static readonly uncut: (() => void)[] = [];

  static async loadActs(partName: string): Promise<Acts> {
    return readActs(
      await AvatarRequester.queue.addWealth<"bytes">(actDataPath(partName), ACT_DATA_PRIO),
      partName,
    );
  }

  /** Done when the frames have their textures. */
  static async loadTextures(partName: string, acts: Acts, sheetAct: string, dir: number): Promise<void> {
    const prio = SHEET_PRIO - (earlier[sheetAct] ?? 0) - (earlier[kindOf(partName)] ?? 0);
    const sheet = await AvatarRequester.queue.addWealth<"image">(sheetPath(partName, sheetAct, dir), prio);
    await AvatarRequester.turn();
    for (const act of acts.values()) {
      if (act.sheetAct !== sheetAct) continue;
      for (const frame of act.dirs[dir] ?? []) {
        frame.texture ??= pieceOf(sheet, frame.box);
      }
    }
  }

  /** Only one sheet is cut per frame, so that a crowd that appears at once doesn't make the game stutter. */
  private static turn(): Promise<void> {
    HearbeatFactory.addFrameOrder(AvatarRequester.callNext, AvatarRequester, "AvatarRequester");
    return new Promise((resolve) => AvatarRequester.uncut.push(resolve));
  }

  private static callNext(): void {
    AvatarRequester.uncut.shift()?.();
    if (!AvatarRequester.uncut.length) HearbeatFactory.removeFrameOrder("AvatarRequester");
  }
}
