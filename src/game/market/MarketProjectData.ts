import { CMerchants } from "../../data/tables";
import type { proto } from "../../net/proto";

/** A project that is going on, as lists show it. */
export class MarketProjectData {
  readonly cfg: Readonly<CMerchants> | null;
  readonly type: number;
  readonly projectId: string;

  constructor(readonly serversData: proto.ProjectData) {
    this.cfg = CMerchants.take(serversData.baseProjectId);
    this.type = this.cfg?.type ?? 0;
    this.projectId = serversData.projectId;
  }
}
