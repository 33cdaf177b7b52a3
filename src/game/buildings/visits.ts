import { ColorUtil } from "../../core/text/ColorUtil";
import { HtmlUtil } from "../../core/text/HtmlUtil";

/** Green for what visitors bring, red for what they spoil. */
export const inColour = (text: string, isGain: boolean): string =>
  HtmlUtil.createColor2(text, isGain ? ColorUtil.C_40AD66_STR : ColorUtil.C_EA3F3F_STR);
