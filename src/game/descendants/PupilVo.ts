import type { proto } from "../../net/proto";
import { EPupilStatus, PupilConst } from "./PupilConst";

const NAMED = 1;
const NONE = -1;

/** A seat, and the child or twins who learn there. */
export class PupilVo {
  constructor(readonly pupilData: proto.pupilSolt) {}

  get index(): number {
    return this.pupilData.index;
  }
  get firstPupil(): proto.pupil | undefined {
    return this.pupilData.pupils[0];
  }
  get isOpen(): boolean {
    return this.pupilData.open > PupilConst.SOLTOPEN_STATE0;
  }
  get pupilQuatily(): number {
    return this.firstPupil?.quatily ?? NONE;
  }
  /** The income of the child, or of both twins together. */
  get moneySpeed(): number {
    return this.pupilData.pupils.reduce((sum, { moneySpeed }) => sum + moneySpeed, 0);
  }

  hasPupil(): boolean {
    return !!this.firstPupil;
  }
  isTwins(): boolean {
    return this.pupilData.pupils.length > 1;
  }
  hasGiveName(): boolean {
    return this.firstPupil?.noName === NAMED;
  }
  checkIsFull(): boolean {
    return this.pupilData.progruess >= PupilConst.MAXTRAINNUM;
  }
  getPupilRoleImg(at = 0): number {
    return this.pupilData.pupils[at]?.showId ?? NONE;
  }
  getPupilName(at = 0): string {
    return this.pupilData.pupils[at]?.pupilName ?? "";
  }

  getSoleStatus(): EPupilStatus {
    if (!this.isOpen) return EPupilStatus.NO_OPEN;
    if (!this.hasPupil()) return EPupilStatus.NO_PUPIL;
    if (!this.hasGiveName()) return EPupilStatus.NO_NAME;
    return this.checkIsFull() ? EPupilStatus.NO_GUANJI : EPupilStatus.NO_FULL;
  }

  /** Whether the player should have a look. */
  hasNews(createDay: number): boolean {
    const status = this.getSoleStatus();
    if (status === EPupilStatus.NO_GUANJI) return true;
    const enough = createDay <= FIRST_DAYS ? PupilConst.MAX_SPIRIT : PupilConst.MAX_SPIRIT2;
    return status !== EPupilStatus.NO_OPEN && this.pupilData.curSpirit >= enough;
  }
}

const FIRST_DAYS = 3;
