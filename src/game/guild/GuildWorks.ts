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
  /** As the server last told of the whole hall. */
  totalYstNum = 0;
  /** Who sits in the hall, by job. */
  ystData: ReadonlyMap<number, readonly Seated[]> = new Map();

  /** What was asked for may change badges: the next answer tells. */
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

  /** The player's hero gives the place to another one. */
  replace({ dgId1, moneySpeedPlus }: proto.SCReplaceDg): void {
    this.moneySpeedPlus = moneySpeedPlus;
    const others = [...this.ystData.values()].flat().filter((one) => !isOwn(one));
    this.seat(dgId1 ? [...others, dgId1] : others);
  }

  /** Another guild has its own. */
  protected leaveWorks(): void {
    this.constructDate = this.jobData = null;
    this.jobRoleList = [];
    this.moneySpeedPlus = this.totalYstNum = 0;
    this.ystData = new Map();
  }

  /** Who came first sits first. */
  private seat(entries: readonly Seated[]): void {
    const known = entries.filter(jobOf).sort((a, b) => a.timeStap - b.timeStap);
    this.ystData = groupBy(known, jobOf);
  }
}
