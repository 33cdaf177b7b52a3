import { cssColor } from "../../platform/text/color";

/** The colours that the code sets. Names with `_STR` are for markup. */
export class ColorUtil {
  /** Enough, in progress. */
  static readonly C_40ad66 = 0x40ad66;
  /** Not enough. */
  static readonly C_ea3f3f = 0xea3f3f;
  /** A requirement that isn't met. */
  static readonly C_ce3b3b = 0xce3b3b;
  static readonly C_985D36 = 0x985d36;
  static readonly C_eff3e4 = 0xeff3e4;
  static readonly C_A2B0BC = 0xa2b0bc;
  static readonly YELLOW = 0xffe14d;

  static readonly C_40AD66_STR = "#40ad66";
  static readonly C_EA3F3F_STR = "#ea3f3f";
  static readonly C_dd6b31_STR = "#dd6b31";
  static readonly C_623C2D_STR = "#623c2d";
  static readonly C_985d36_STR = "#985d36";

  static readonly toHex = cssColor;
}
