import type { proto } from "../../net/proto";
import { SECOND_MS } from "../../platform/time/units";
import { PupilConst } from "./PupilConst";
import { PupilVo } from "./PupilVo";

export class PupilModel {
  /** The seats by their numbers, in order. */
  readonly pupilSoltData = new Map<number, PupilVo>();
  /** When each seat gets its next point of spirit. */
  readonly pupilSoltCd = new Map<number, number>();
  /** Which of the children who came of age together is shown. */
  adultIndex = 0;
  isCheckOneKey = false;
  /** The next lesson follows by itself. */
  isLoop = false;
  /** Since the client started, a child has come of age who can marry. */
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

  /** Gives each seat the points that came due, up to what the player's grade allows. Returns whether there were any. */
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
