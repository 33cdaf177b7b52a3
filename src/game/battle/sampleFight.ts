import { proto } from "../../net/proto";

const guest = (guestId: number, level: number, start: number, monSpeed: number, ...skills: number[]) =>
  Object.assign(new proto.BattleGuestData(), {
    guestId,
    level,
    start,
    monSpeed,
    skillList: skills.map((skillId) =>
      Object.assign(new proto.SkillData(), { skillId, myTargetList: [guestId] }),
    ),
  });

/** An invented fight, for samples of panels. */
export const sampleFight = (): proto.BattleRoundData =>
  Object.assign(new proto.BattleRoundData(), {
    myGuest: [
      guest(2005, 86, 3, 126_000, 4101),
      guest(2001, 64, 2, 84_000),
      guest(2008, 71, 3, 97_000),
      guest(2004, 40, 1, 52_000),
    ],
    otherGuest: [guest(2011, 91, 4, 91_000, 4101), guest(2009, 58, 2, 66_000), guest(2006, 70, 3, 108_000)],
  });
