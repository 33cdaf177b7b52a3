import { box, down, edge, lit, put } from "../../art/draw";
import { ramps } from "../../art/look";
import { calendar } from "../../art/motifs/daily";
import { ingots } from "../../art/motifs/money";
import { gift, lotusCrown, luckyBag, redPacket } from "../../art/motifs/offers";
import { make } from "../../art/parts/Part";
import { sign } from "../../art/pictures/features";
import { inked } from "../../art/volume";

const { gold, paper } = ramps;

const tab = (...what: Parameters<typeof sign>[0]) => make(108, 108, put("translate(4 4)", sign(what)));

export default {
  XS_xianshifuli: tab("offer", gift, "首"),
  X_icon_zunxiang: tab("offer", lotusCrown),
  X_icon_tehui: tab("offer", () => luckyBag("惠")),
  X_icon_meiri: tab("offer", redPacket, "coin"),
  X_icon_leiji: tab("offer", ingots, "up"),
  X_icon_leiitan: tab("offer", calendar),
  captionOn: make(
    100,
    30,
    box(1, 2, 98, 26, 13, lit(gold[0], gold[1], gold[2]), edge(1.4)) +
      box(4, 5, 92, 20, 10, down("#fffdf2", paper[1])),
    [16, 12, 16, 12],
  ),
  guest: make(40, 40, put("scale(.4)", inked(lotusCrown()))),
  /** Below the eave, where a scene of its own begins. */
  eaveShade: make(40, 70, box(0, 0, 40, 70, 0, down("#2a0a24d0", "#2a0a2400"))),
};
