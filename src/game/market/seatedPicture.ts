import { PathConfig } from "../../core/text/PathConfig";
import { CAdorning } from "../../data/tables";
import type { proto } from "../../net/proto";

/** Head and shoulders of a player, as they show over a table. */
export const seatedPicture = (player: Pick<proto.SimpleRoleData, "headId"> | undefined): string => {
  const head = CAdorning.take(player?.headId ?? 0);
  return head ? PathConfig.getDinerIcon(head.painting) : "";
};
