import { PathConfig } from "../../core/text/PathConfig";

export const ServantConst = {
  /** Breakthroughs beyond it come only with added levels. */
  ServantMaxLv: 750,
  kuangUrl: (quality: number) => `${PathConfig.image}servant/kuang/MK_pinzhiK_${quality}.png`,
};
