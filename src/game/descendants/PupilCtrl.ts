import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { timers } from "../../platform/time/Timers";
import { SECOND_MS } from "../../platform/time/units";
import { drawBadges } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { PupilModel } from "./PupilModel";
import { PupilReq } from "./PupilReq";

const NEXT_LESSON_MS = 100;

export class PupilCtrl extends BaseController {
  override readonly model = new PupilModel();
  /** The children who came of age together, to be shown one after the other. */
  private adultList: readonly proto.pupil[] = [];

  override readonly messages: Messages = {
    SCPupilSoltList: ({ soltArray }) => this.onList(soltArray),
    // A newborn takes a seat, and a new grade may open one.
    SCCreatePupil: () => PupilReq.CSPupilSoltList(),
    SCUpgradeLevel: () => PupilReq.CSPupilSoltList(),
    SCNameGiving: {
      done: ({ solt }) => this.change(solt),
      tells: "PUPIL_DATA_UPDATE",
      // A school that is open can only be refused for lack of silver.
      refused: "金币不足!",
    },
    SCEducation: {
      done: ({ solt }) => {
        this.change(solt);
        this.goOn();
      },
      tells: "PUPIL_DATA_UPDATE",
      refused: () => this.endLessons(),
    },
    SCUseItemRecovery: {
      done: ({ solt }) => {
        this.change(solt);
        RedPointUtil.handleReqPointUpdate(EsystemType.PUPIL);
      },
      tells: "PUPIL_DATA_UPDATE",
    },
    SCAdult: { done: ({ solt, p1 }) => this.onAdult(solt, p1), tells: "PUPIL_LIST_UPDATE" },
  };

  protected override regNotification(): void {
    this.onNotices({
      PUPIL_SOLECHANGE: this.endLessons,
      PUPIL_ADULT_NEXT: this.showTwin,
      LINE_RESTORED: this.goOn,
    });
  }

  protected override onLogin(): void {
    PupilReq.CSPupilSoltList();
  }

  private onList(seats: readonly proto.pupilSolt[]): void {
    if (!seats.length) return;
    this.model.fill(seats, App.TimerMgr.serverUnixtime);
    timers.start(SECOND_MS, -1, this.recover, this);
    this.sendNotification("PUPIL_LIST_UPDATE");
  }

  private change(seat: proto.pupilSolt | null | undefined): void {
    if (seat) this.model.change(seat, App.TimerMgr.serverUnixtime);
  }

  private recover(): void {
    const limit = App.roleData.identityGradeVO?.train_limit ?? 0;
    if (this.model.recover(App.TimerMgr.serverUnixtime, limit)) drawBadges();
    this.sendNotification("PUPIL_CD_UPDATE");
  }

  // --- one lesson after the other ---

  private goOn(): void {
    const { isCheckOneKey, isLoop } = this.model;
    if (isCheckOneKey && isLoop) timers.start(NEXT_LESSON_MS, 1, this.teach, this);
  }

  private teach(): void {
    this.sendNotification("PUPIL_ONEKEY");
  }

  private endLessons(): void {
    this.model.isLoop = false;
    timers.stop(this.teach, this);
  }

  // --- coming of age ---

  private onAdult(seat: proto.pupilSolt | null | undefined, grown: readonly proto.pupil[]): void {
    this.change(seat);
    const { ViewMgr } = App;
    const isAnnouncing = ViewMgr.isComing("PupilAdultView") || ViewMgr.isShow("PupilAdultView");
    // The second of the last twins may still wait for the first one's announcement to close. It is brought now, since
    // these children take the place of the last ones.
    if (isAnnouncing || this.model.adultIndex) this.showTwin();
    this.adultList = grown;
    this.model.adultIndex = 0;
    this.showAdult(grown[0]);
    this.model.hasAdultPupil ||= grown.some(({ single }) => single === 0);
  }

  private showTwin(): void {
    this.showAdult(this.adultList[1]);
    this.adultList = [];
  }

  private showAdult(adult: proto.pupil | undefined): void {
    if (adult) App.ViewMgr.bringPanel("PupilAdultView", [adult]);
  }
}
