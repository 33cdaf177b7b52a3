import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";
import { timers } from "../../platform/time/Timers";
import {
  forget,
  keep,
  landingRow,
  type Place,
  play,
  type Shaft,
  type Step,
  type Tile,
  tileAt,
} from "./shaft";

/** The time between two steps of one blow. */
const STEP_MS = 800;

export interface BlowStep extends Step {
  /** Where the tool landed. */
  readonly target: Place;
  readonly isFirst: boolean;
}

/** The answer to a blow, as steps that are played one after the other. */
function stepsOf({ update, eneryOpMoveRow, data, ...blow }: proto.SCAttackTitle): BlowStep[] {
  const coming = data.map((row) => row.data);
  const target = { row: blow.posY, col: blow.posX };
  return update.map(({ data: tiles }, i) => {
    const moves = eneryOpMoveRow[i] ?? 0;
    const step = { type: blow.attacktype, tiles, moves, rows: coming.splice(0, moves) };
    return { ...step, target, isFirst: i === 0 };
  });
}

export class DigMineModel extends BaseModel {
  readonly shaft: Shaft = { rows: [], tiles: new Map() };
  /** The number of the first row, as it was when the whole shaft came last. */
  startRow = 0;
  powerClean = 0;
  CurLayer = 0;
  worshipFlag = 0;
  /** The step that was played last, and those that wait. */
  step: BlowStep | undefined;
  private waiting: BlowStep[] = [];

  get mineGridAry(): readonly (readonly Tile[])[] {
    return this.shaft.rows;
  }
  /** True while steps of the last blows are still to come. */
  get isStriking(): boolean {
    return this.waiting.length > 0;
  }

  getGridData(row: number, col: number): Tile | undefined {
    return tileAt(this.shaft, row, col);
  }
  rewardDropRow(row: number, col: number, taken?: readonly number[]): number {
    return landingRow(this.shaft, row, col, taken);
  }
  removeNotViewData(row: number, col: number): void {
    forget(this.shaft, row, col);
  }

  /**
   * Takes over the whole shaft. All blows have changed it already, so that none of their steps may be played any more.
   */
  fill({ data, enery, miningNum, worship }: proto.SCMiningData): void {
    this.waiting = [];
    timers.stop(this.playNext, this);
    this.shaft.rows = data.map((row) => row.data);
    for (const row of this.shaft.rows) keep(this.shaft, row);
    this.startRow = this.shaft.rows[0]?.[0]?.posY ?? 0;
    Object.assign(this, { powerClean: enery, CurLayer: miningNum, worshipFlag: worship });
  }

  /** Plays a step at once when an answer comes: its first one, or the next one of an earlier blow. */
  strike(blow: proto.SCAttackTitle): void {
    this.waiting.push(...stepsOf(blow));
    Object.assign(this, { powerClean: blow.enery, CurLayer: blow.miningNum });
    this.playNext();
    if (this.isStriking && !timers.isRunning(this.playNext, this))
      timers.start(STEP_MS, -1, this.playNext, this);
  }

  private playNext(): void {
    const step = this.waiting.shift();
    if (!this.isStriking) timers.stop(this.playNext, this);
    if (!step) return;
    play(this.shaft, step);
    this.step = step;
    this.sendNotification("DigMine_Attack_Update");
  }

  /** Takes the reward off a tile, if that hasn't left the shaft. */
  take(row: number, col: number): void {
    const tile = this.getGridData(row, col);
    if (tile) tile.reward = [];
  }
}
