import type { proto } from "../../net/proto";
import { PupilConst } from "./PupilConst";
import { PupilVo } from "./PupilVo";

const SECOND_MS = 1000;

export class PupilModel {
  /** By the seats' numbers, in their order. */
  readonly pupilSoltData = new Map<number, PupilVo>();
  /** When each of them gets its next point of spirit. */
  readonly pupilSoltCd = new Map<number, number>();
  /** Which of those who came of age together shows. */
  adultIndex = 0;
  isCheckOneKey = false;
  /** One lesson follows the other by itself. */
  isLoop = false;
  /** Somebody who can marry came of age in this run. */
  hasAdultPupil = false;

  fill(seats: readonly proto.pupilSolt[], now: number): void {
    this.pupilSoltData.clear();
    this.pupilSoltCd.clear();
    for (const seat of [...seats].sort((a, b) => a.index - b.index)) this.change(seat, now);
  }

  change(seat: proto.pupilSolt, now: number): void {
    this.pupilSoltData.set(seat.index, new PupilVo(seat));
    this.pupilSoltCd.set(seat.index, now + seat.nextRecoveryTime);
  }

  /** Gives each seat the points that came due, up to what the player's grade allows. Whether there were any. */
  recover(now: number, limit: number): boolean {
    const period = PupilConst.MAX_SECEND * SECOND_MS;
    let isChanged = false;
    for (const [index, due] of this.pupilSoltCd) {
      if (due > now) continue;
      const points = Math.floor((now - due) / period) + 1;
      this.pupilSoltCd.set(index, due + points * period);
      const seat = this.pupilSoltData.get(index)?.pupilData;
      if (seat?.open !== PupilConst.SOLTOPEN_STATE1 || seat.curSpirit >= limit) continue;
      seat.curSpirit = Math.min(seat.curSpirit + points, limit);
      isChanged = true;
    }
    return isChanged;
  }

  get hasRoom(): boolean {
    return [...this.pupilSoltData.values()].some((seat) => seat.isOpen && !seat.hasPupil());
  }
}
