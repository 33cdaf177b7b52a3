import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

/** The boards of the whole game: `RankUtil.Model.getMyRank(RankTypeEnum.rank_pupil)`. */
export class RankUtil extends featureFace(CtrlConst.RankCtrl) {}
