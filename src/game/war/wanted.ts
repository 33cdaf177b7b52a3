import { App } from "../../core/App";
import { settings } from "../../data/settings";
import type { proto } from "../../net/proto";
import type { ResCostComp } from "../../ui/widgets/ResCostComp";
import { wantedItems } from "./bounties";

const [ORDINARY = 0, URGENT = 0] = wantedItems;

/** Shows how many letters of each kind the player has, in the `LetterStock` of a screen. */
export function showStock({ btn_letter0, btn_letter1 }: Record<"btn_letter0" | "btn_letter1", ResCostComp>) {
  btn_letter0.setBagResInfo(ORDINARY);
  btn_letter1.setBagResInfo(URGENT);
}

/** When a notice is taken down, in milliseconds of server time. */
export const takenDownAt = (publishedMs: number): number => publishedMs + settings.bountySeconds * 1000;

/** Notices that still hang come first, then those that the player hasn't followed, then the latest. */
export function inOrder(notices: readonly proto.WantedSimpleRoleData[]): proto.WantedSimpleRoleData[] {
  const now = App.TimerMgr.serverUnixTimeSec;
  const isOver = ({ publishTime }: proto.WantedSimpleRoleData) =>
    Number(publishTime + settings.bountySeconds < now);
  return [...notices].sort(
    (a, b) => isOver(a) - isOver(b) || a.pursuit - b.pursuit || b.publishTime - a.publishTime,
  );
}
