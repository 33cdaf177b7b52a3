import { PathConfig } from "../../core/text/PathConfig";
import { CBeauty, CGraduateJob, CGuest, CMansion, CMove } from "../../data/tables";
import type { proto } from "../../net/proto";
import { PupilConst } from "../descendants/PupilConst";
import { getPupilHead } from "../descendants/pupilHeads";
import { MoveHouseVo } from "../houses/MoveHouseVo";
import { BanquetConst } from "./BanquetConst";

const { TYPE_1, TYPE_2, TYPE_3, TYPE_4 } = BanquetConst;

interface Face {
  /** Empty for whom no table knows. */
  readonly name: string;
  readonly head: string;
}

const nobody: Face = { name: "", head: "" };

const faces: Readonly<Record<number, (occasion: proto.BanquetObj) => Face>> = {
  [TYPE_1]: ({ name, sId, sex, job }) => ({
    name,
    head: getPupilHead(sId, PupilConst.MAXTRAINNUM, sex, CGraduateJob.take(job)?.job),
  }),
  [TYPE_2]({ id }) {
    const hero = CGuest.take(id);
    return hero ? { name: hero.guestName, head: PathConfig.getHeadIcon(hero.head) } : nobody;
  },
  [TYPE_3]({ id }) {
    const confidant = CBeauty.take(id);
    return confidant ? { name: confidant.beautyName, head: PathConfig.getHeadIcon(confidant.head) } : nobody;
  },
  [TYPE_4]({ id }) {
    const house = CMansion.take(CMove.take(id)?.house_id ?? 0);
    return house
      ? { name: new MoveHouseVo(id).getMansionName(), head: PathConfig.getHeadIcon(house.painting) }
      : nobody;
  },
};

/** Who or what a feast is for. */
export const faceOf = (occasion: proto.BanquetObj): Face => faces[occasion.objType]?.(occasion) ?? nobody;
