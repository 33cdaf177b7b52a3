import { App } from "../../core/App";
import { CMerchants } from "../../data/tables";
import type { proto } from "../../net/proto";
import { escapeMarkup } from "../../platform/text/markup";

/** Something that has happened in a project, and how long ago. */
export type RecordLine = readonly [age: string, event: string];

const [FOUNDED, JOINED] = [1, 2];
const [MINUTE_SECONDS, HOUR_SECONDS, DAY_SECONDS] = [60, 3600, 86_400];

/** A project with its five seats and what has happened in it. */
export class MarketProjectDetailData {
  readonly projectId: string;
  readonly cfg: Readonly<CMerchants> | null;
  private readonly seats = new Map<number, proto.JoinerData>();
  private records: readonly RecordLine[] = [];

  constructor(readonly serversData: proto.SCProjectDetail) {
    this.projectId = serversData.projcetId;
    this.cfg = CMerchants.take(serversData.baseProjectId);
    for (const joiner of serversData.joinerList)
      if (!this.seats.has(joiner.seat)) this.seats.set(joiner.seat, joiner);
    this.setRecordArr(serversData.recordList);
  }

  getSeatDict(seat: number): proto.JoinerData | undefined {
    return this.seats.get(seat);
  }

  /** The number of taken seats. They fill in order: the next free one has the number after this. */
  get seatDataLen(): number {
    return this.seats.size;
  }

  checkIsJoin(): boolean {
    return [...this.seats.values()].some(({ simpleRole }) => simpleRole?.roleId === App.roleData.id);
  }

  getRecordArrStr(): readonly RecordLine[] {
    return this.records;
  }

  setRecordArr(records: readonly proto.ProjectRecordData[]): void {
    const now = App.TimerMgr.serverUnixTimeSec;
    this.records = records.map((record) => [getTimeStr(now - record.time), getRecordStr(record)]);
  }
}

function getTimeStr(seconds: number): string {
  if (seconds >= DAY_SECONDS) return "昨天";
  if (seconds >= HOUR_SECONDS) return `${Math.floor(seconds / HOUR_SECONDS)}小時前`;
  return `${Math.max(1, Math.floor(seconds / MINUTE_SECONDS))}分鐘前`;
}

function getRecordStr({ eventType, roleName, beAttRoleName }: proto.ProjectRecordData): string {
  const [name, loser] = [roleName, beAttRoleName].map(escapeMarkup);
  if (eventType === FOUNDED) return `${name}成功加入立項`;
  if (eventType === JOINED) return `${name}加入項目`;
  return `${name}[color=#CE3B3B]挑战[/color]${loser} 成功，并取代他人加入项目`;
}
