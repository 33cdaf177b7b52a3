import { proto } from "../../net/proto";
import { type MarryVo, toEntry } from "./MarryVo";

const somebody = {
  showId: 1,
  sex: 1,
  joy: 1,
  quatily: 5,
  moneySpeed: 128_600,
  techerId: 3001,
  graduate_joy: 2,
};

/** An example for the developer panel and for tests. */
export const sampleChild = (fields: Partial<proto.pupil> = {}): proto.pupil =>
  Object.assign(new proto.pupil(), { pupilName: "沈承宇", roleName: "柳七郎", ...somebody }, fields);

export const sampleEntry = (): MarryVo[] => toEntry({ index: 1, ps: sampleChild() });
