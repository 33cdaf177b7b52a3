import { App } from "../../core/App";
import { BaseModel } from "../../core/module/BaseModel";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { groupBy } from "../../platform/util/groupBy";

type Seated = proto.DgSimpleStruct;

const jobOf = ({ dgId }: Seated) => CGuest.take(dgId)?.job ?? 0;
const isOwn = ({ simpleRole }: Seated) => simpleRole?.roleId === App.roleData.id;

/** What members do together: they build their guild, work for it and seat heroes in its hall. */
export class GuildWorks extends BaseModel {
  constructDate: proto.SCGangConstructDate | null = null;
  /** Server time from which the lowest kind of construction can be done again. */
  coolingEnd = 0;

  jobData: proto.SCManagement | null = null;
  /** When there is energy again. */
  recoveryEnd = 0;
  jobRoleList: readonly proto.RoleDateStruct[] = [];
  /** The side business goes on by itself. */
  isCheckOneKey = false;

  /** Silver a second that the hall brings. */
  moneySpeedPlus = 0;
  /** How many heroes sat in the hall when the server last told of all of them. */
  totalYstNum = 0;
  /** The heroes who sit in the hall, by job. */
  ystData: ReadonlyMap<number, readonly Seated[]> = new Map();

  /** A request may have changed badges, so they are asked for after the next answer. */
  needReqRedPoint = false;

  /** The player's hero in the hall; 0 for none. */
  get myGuestInyst(): number {
    return [...this.ystData.values()].flat().find(isOwn)?.dgId ?? 0;
  }

  setConstruction(data: proto.SCGangConstructDate): void {
    this.constructDate = data;
    this.coolingEnd = App.TimerMgr.timeIn(data.coolingTime);
  }

  setJob(data: proto.SCManagement): void {
    this.jobData = data;
    this.recoveryEnd = App.TimerMgr.timeIn(data.recoveryTime);
  }

  setHall({ dgObj, moneySpeedPlus }: proto.SCGetAssmeblyHallDate): void {
    this.totalYstNum = dgObj.length;
    this.moneySpeedPlus = moneySpeedPlus;
    this.seat(dgObj);
  }

  /** Seats another hero of the player's in place of the last one. */
  replace({ dgId1, moneySpeedPlus }: proto.SCReplaceDg): void {
    this.moneySpeedPlus = moneySpeedPlus;
    const others = [...this.ystData.values()].flat().filter((one) => !isOwn(one));
    this.seat(dgId1 ? [...others, dgId1] : others);
  }

  /** Forgets the works of a guild that the player has left. */
  protected leaveWorks(): void {
    this.constructDate = this.jobData = null;
    this.jobRoleList = [];
    this.moneySpeedPlus = this.totalYstNum = 0;
    this.ystData = new Map();
  }

  /** Seats heroes by their jobs, in the order in which they came. */
  private seat(entries: readonly Seated[]): void {
    const known = entries.filter(jobOf).sort((a, b) => a.timeStap - b.timeStap);
    this.ystData = groupBy(known, jobOf);
  }
}
