import { PathConfig } from "../../core/text/PathConfig";
import { CBeauty, CGraduateJob, CGuest, CMansion, CMove } from "../../data/tables";
import type { proto } from "../../net/proto";
import { PupilConst } from "../descendants/PupilConst";
import { getPupilHead } from "../descendants/pupilHeads";
import { MoveHouseVo } from "../houses/MoveHouseVo";
import { BanquetConst } from "./BanquetConst";

const { TYPE_1: DESCENDANT, TYPE_2: HERO, TYPE_3: CONFIDANT, TYPE_4: HOUSE } = BanquetConst;

interface Face {
  /** Empty for somebody whom no table knows. */
  readonly name: string;
  readonly head: string;
}

const nobody: Face = { name: "", head: "" };

const faces: Readonly<Record<number, (occasion: proto.BanquetObj) => Face>> = {
  [DESCENDANT]: ({ name, sId, sex, job }) => ({
    name,
    head: getPupilHead(sId, PupilConst.MAXTRAINNUM, sex, CGraduateJob.take(job)?.job),
  }),
  [HERO]({ id }) {
    const hero = CGuest.take(id);
    return hero ? { name: hero.guestName, head: PathConfig.getHeadIcon(hero.head) } : nobody;
  },
  [CONFIDANT]({ id }) {
    const confidant = CBeauty.take(id);
    return confidant ? { name: confidant.beautyName, head: PathConfig.getHeadIcon(confidant.head) } : nobody;
  },
  [HOUSE]({ id }) {
    const house = CMansion.take(CMove.take(id)?.house_id ?? 0);
    return house
      ? { name: new MoveHouseVo(id).getMansionName(), head: PathConfig.getHeadIcon(house.painting) }
      : nobody;
  },
};

/** Who or what a feast is for. */
export const faceOf = (occasion: proto.BanquetObj): Face => faces[occasion.objType]?.(occasion) ?? nobody;
