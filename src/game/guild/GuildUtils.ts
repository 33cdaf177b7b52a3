import { App } from "../../core/App";
import type { proto } from "../../net/proto";

declare module "../../core/App" {
  interface SharedObjects {
    GuildUtils: typeof GuildUtils;
  }
}

/** Empty without a guild. */
const model: { myGuildId: string; myGuildInfo: { serviceData: proto.Gang } | null } = {
  myGuildId: "",
  myGuildInfo: null,
};

export class GuildUtils {
  static getModel(): typeof model {
    return model;
  }

  /** -1 without a guild. */
  static getMyGuildLvl(): number {
    return -1;
  }
}

App.GuildUtils = GuildUtils;
