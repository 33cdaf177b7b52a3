import type { Feature } from "../Feature";
import type { Role } from "../Role";
import { talkOf } from "../Talk";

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
