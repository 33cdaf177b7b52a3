import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { frames, type Stepper } from "../../platform/time/Frames";
import { Delay } from "../../platform/time/Timers";
import { DigMineConst } from "./DigMineConst";

type Grid = Screens["DigMine/Main"]["comp_grid"];

/** Pixels a millisecond. */
const SPEED = 0.25;
/** The height of the rows that have to be in sight, where the player digs and below, and that of all rows. */
const [IN_SIGHT, ALL] = [7, 8].map((rows) => rows * DigMineConst.grid_height) as [number, number];
const SILENT_AFTER_MS = 800;
const SOUNDS = ["mapMove", "cilun"];

/** The way down: the shaft and its wall move up, for as long as rows are added. */
export class Descent implements Stepper {
  /** How far the shaft has moved, and how far it still has to, in pixels. */
  way = 0;
  private left = 0;
  private isOn = false;
  private silence: Delay | undefined;

  constructor(
    private readonly grid: Grid,
    private readonly hears: { start(): void; step(): void; end(): void },
  ) {}

  /** True while the shaft moves, or is about to. */
  get isDue(): boolean {
    return this.left > 0;
  }
  get isRunning(): boolean {
    return this.isOn;
  }

  add(rows: number): void {
    this.left += rows * DigMineConst.grid_height;
  }

  start(): void {
    if (this.isOn || !this.left) return;
    this.isOn = true;
    this.silence?.cancel();
    for (const sound of SOUNDS) App.SoundMgr.playEffect(sound);
    frames.add(this);
    this.hears.start();
  }

  step(ms: number): void {
    const moved = Math.min(this.left, ms * SPEED);
    this.left -= moved;
    // At the end, the shaft stands exactly between two rows.
    this.way = this.left ? this.way + moved : Math.round(this.way + moved);
    this.fit();
    this.moveWall(moved);
    this.hears.step();
    if (!this.left) this.stop();
  }

  /** Moves the two pieces of the wall. The one that has left at the top comes again from below. */
  private moveWall(moved: number): void {
    const { loader_BG_2: one, loader_BG_3: other } = this.grid.parts.comp_bg.parts;
    one.y -= moved;
    other.y -= moved;
    if (one.y + one.height <= 0) one.y = other.y + other.height;
    if (other.y + other.height <= 0) other.y = one.y + one.height;
  }

  private stop(): void {
    frames.remove(this);
    this.isOn = false;
    this.silence = new Delay(SILENT_AFTER_MS, () => {
      for (const sound of SOUNDS) App.SoundMgr.stopSoundEffct(sound);
    });
    this.hears.end();
  }

  reset(): void {
    this.left = 0;
    if (this.isOn) this.stop();
    this.way = 0;
    this.fit();
  }

  /** On a low screen the upper rows are out of sight; on a tall one the landing above them shows as well. */
  fit(): void {
    const { comp_bg, comp_conten, comp_green, loader_BG_1, img_landing } = this.grid.parts;
    const { height } = this.grid;
    const top = Math.min(height - IN_SIGHT, 0) + Math.min(Math.max(0, height - ALL), img_landing.height);
    comp_bg.y = top;
    comp_conten.y = comp_green.y = top - this.way;
    img_landing.y = top - img_landing.height;
    loader_BG_1.y = top + ALL;
  }
}
