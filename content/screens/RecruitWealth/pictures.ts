import { across, blur, box, cloud, disc, down, edge, line, lit, put } from "../../art/draw";
import { ramps } from "../../art/look";
import { gift, order } from "../../art/motifs/offers";
import { make } from "../../art/parts/Part";
import { sign } from "../../art/parts/signs";

const { gold, jade, cinnabar } = ramps;

/** A proclamation of silk between two gilded rollers, which can be stretched to any length. */
function edict() {
  const [w, h] = [750, 240];
  const roller = (y: number) =>
    box(14, y + 12, w - 28, 40, 20, "#0a0306", `opacity=".5" ${blur(6)}`) +
    box(30, y, w - 60, 42, 12, down("#f3c25a", "#fff0b8@22", "#d9962f@60", "#8a5216"), edge(2.4)) +
    Array.from({ length: 9 }, (_, i) =>
      put(`translate(${66 + i * 71} ${y + 10}) scale(.5)`, cloud("#8a5216", 3)),
    ).join("") +
    [18, w - 18]
      .map(
        (x) =>
          box(x - 15, y - 6, 30, 54, 9, down(jade[0], `${jade[1]}@35`, jade[3]), edge(2.2)) +
          disc(x, y + 21, 7, lit(gold[0], gold[2]), edge(1.5)),
      )
      .join("");
  return make(
    w,
    h,
    box(34, 30, w - 60, h - 60, 6, "#05080c", `opacity=".55" ${blur(9)}`) +
      box(40, 20, w - 80, h - 48, 0, across("#ffe6a0", "#f3bf58@50", "#c98a34"), edge(2)) +
      [50, w - 50].map((x) => line(`M${x} 20V${h - 28}`, "#a5601c", 2, 'opacity=".6"')).join("") +
      box(
        66,
        20,
        w - 132,
        h - 48,
        0,
        across("#fffdf4", "#fbf0d2@50", "#f3e2b8"),
        'stroke="#a5601c" stroke-width="2.4"',
      ) +
      box(73, 20, w - 146, h - 48, 0, "none", `stroke="${cinnabar[1]}" stroke-width="1.6" opacity=".6"`) +
      box(40, 48, w - 80, 24, 0, down("#5a2f1470", "#5a2f1400")) +
      roller(8) +
      roller(h - 60),
    [60, 90, 60, 80],
  );
}

/** The order that is sold, as large as somebody's head. */
const great = () =>
  make(
    200,
    290,
    line("M94 190Q82 230 94 276M100 192v88M106 190Q118 230 108 274", cinnabar[1], 5) +
      put("scale(2)", order()),
  );

export default {
  edict: edict(),
  greatOrder: great(),
  signGift: make(96, 96, put("scale(.889) translate(4 4)", gift())),
  signShop: sign("shop", cinnabar),
};
