import { PathConfig } from "../../core/text/PathConfig";
import type { proto } from "../../net/proto";
import { headName } from "../../ui/figures/looks";

/** Head and shoulders of a player, as they show over a table. */
export function seatedPicture(player: proto.SimpleRoleData | undefined): string {
  const head = player && headName(player);
  return head ? PathConfig.getDinerIcon(head) : "";
}
