import { Log } from "../../core/Log";
import { isHere } from "../../platform/resources/PictureSource";
import { getOrMake } from "../../platform/util/getOrMake";
import { ActConst } from "./ActConst";
import type { ActFrame, AvatarDataFormat } from "./AvatarDataFormat";
import { AvatarRequester } from "./AvatarRequester";

type Acts = ReadonlyMap<string, AvatarDataFormat>;

const parts = new Map<string, AvatarPart>();

/** A body or an effect, shared by all who show it: its acts, and which of their pictures have been asked for. */
export class AvatarPart {
  /** None until the act data have come. */
  acts: Acts | null = null;
  private loads = 0;
  /** Resolves when the acts are known, or can't be loaded. */
  private actsLoad = Promise.resolve();
  /** Resolves when the picture that was asked for last is here, or can't be loaded. */
  private sheetLoad = Promise.resolve();
  /** The pictures that are on their way, and with `true` those that have failed. */
  private readonly sheets = new Map<string, boolean>();

  /** The kind and the id, as in "mid_ms003". */
  private constructor(readonly name: string) {}

  /** Call this to begin to show a part: what couldn't be loaded before is asked for again. */
  static take(name: string): AvatarPart {
    const part = getOrMake(parts, name, () => new AvatarPart(name));
    for (const [key, failed] of part.sheets) if (failed) part.sheets.delete(key);
    if (!part.acts && !part.loads) part.actsLoad = part.load("acts", () => part.loadActs());
    return part;
  }

  /** Loads acts that a figure will soon play, so that their first frames show. Resolves also if that fails. */
  static async prepare(name: string, acts: readonly string[], dir = 0): Promise<void> {
    const part = AvatarPart.take(name);
    await part.actsLoad;
    for (const act of acts) {
      const known = part.act(act);
      if (known) part.frame(known, dir, 0);
    }
    await part.sheetLoad;
  }

  /** Whether the acts or a picture are on their way. */
  get isLoading(): boolean {
    return this.loads > 0;
  }

  /** A figure without this act stands instead, so that the act still ends. None until the acts are known. */
  act(name: string): AvatarDataFormat | undefined {
    return this.acts?.get(name) ?? this.acts?.get(ActConst.Stand);
  }

  /** The frame to show, or null while its picture is on its way. Past the end it is the last one. */
  frame(act: AvatarDataFormat, dir: number, index: number): ActFrame | null {
    const at = act.dirs.length === 1 ? 0 : dir;
    const frames = act.dirs[at];
    const frame = frames?.[Math.min(index, frames.length - 1)];
    if (!frame) return null;
    const key = act.sheetAct + at;
    // A picture that has left the memory and failed to come back is asked for again by itself while it is drawn.
    if (frame.texture && (isHere(frame.texture) || this.sheets.get(key))) return frame;
    if (this.sheets.has(key)) return null;
    this.sheets.set(key, false);
    this.sheetLoad = this.load(key, () => this.loadSheet(act.sheetAct, at));
    return null;
  }

  private async loadActs(): Promise<void> {
    this.acts = await AvatarRequester.loadActs(this.name);
  }

  private async loadSheet(act: string, dir: number): Promise<void> {
    if (this.acts) await AvatarRequester.loadTextures(this.name, this.acts, act, dir);
  }

  private async load(what: string, load: () => Promise<void>): Promise<void> {
    this.loads++;
    try {
      await load();
      this.sheets.delete(what);
    } catch (error) {
      if (this.acts) this.sheets.set(what, true);
      Log.error(`${this.name}: ${what} can't be loaded: ${error}`);
    }
    this.loads--;
  }
}
