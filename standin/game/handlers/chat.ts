import { getOrMake } from "../../../src/platform/util/getOrMake";
import type { Feature } from "../Feature";
import type { GameServer } from "../GameServer";
import type { Role } from "../Role";
import { Talk } from "../Talk";
import { unheardBy } from "./blackList";

const talks = new WeakMap<GameServer, Talk>();
export const talkOf = ({ server }: Role) =>
  getOrMake(talks, server, () => new Talk(server, (player, who) => !unheardBy(player).has(who.id)));

/** Tells everybody of a player, by a row of `CChatNotice`. */
export function announce(role: Role, noticeId: number, textList: string[]): void {
  talkOf(role).announce(role, noticeId, textList);
}

export const welcome = (role: Role) => talkOf(role).tellOld(role);

export const answers: Feature["answers"] = {
  CSChat(role, { msg, channl }) {
    talkOf(role).say(role, msg, channl);
    talkOf(role).answer(role, msg, channl);
  },
};

export const commands: Feature["commands"] = {
  /** `shout 開市大吉`: runs over everybody's screen. */
  shout({ server }, words) {
    for (const one of server.roles.values())
      one.send("SCnoticeInfo2popUp", { text: words.join(" "), messageWeight: 1 });
  },
};
