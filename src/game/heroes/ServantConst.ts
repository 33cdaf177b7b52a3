import { PathConfig } from "../../core/text/PathConfig";
import { TOP_LEVEL } from "./limits";

export const ServantConst = {
  ServantMaxLv: TOP_LEVEL,
  kuangUrl: (quality: number) => `${PathConfig.image}servant/kuang/MK_pinzhiK_${quality}.png`,
};
