import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { showMember } from "./showMember";

/** A member in the card of a guild. */
export class GuildPlayerItem extends BaseItemView.of("Guild/infoItem") {
  setData({ simpleRoleData, primission }: proto.GangMemberStruct): void {
    if (simpleRoleData) showMember(this, simpleRoleData, primission);
  }
}
