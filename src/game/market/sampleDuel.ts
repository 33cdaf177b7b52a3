import { proto } from "../../net/proto";
import { ownFace } from "../../ui/players/showPlayer";

/** For the developer panel: the player against themselves. */
export const sampleDuel = (): proto.SCChallenge =>
  Object.assign(new proto.SCChallenge(), { resultCode: 1, rule: 1, simpleRole: ownFace() });
