import { proto } from "../../net/proto";
import { ownFace } from "../../ui/players/showPlayer";

/** For the developer panel: the player talks against themselves, and loses, so that no seat seems to be won. */
export const sampleDuel = (): proto.SCChallenge =>
  Object.assign(new proto.SCChallenge(), { resultCode: 2, rule: 1, simpleRole: ownFace() });
