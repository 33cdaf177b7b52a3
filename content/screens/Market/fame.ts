// The evening of the best: a rostrum and two banners for each kind of trade.
import { blur, box, disc, down, edge, line, lit, oval, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make, type Part } from "../../art/parts/Part";
import { inkSeal } from "../../art/parts/places";
import { letter } from "../../art/volume";

const { gold, wood, plum, leaf, sky, cinnabar, jade } = ramps;

/** By `CMerchants.type`. */
const trades: readonly (readonly [sign: string, cloth: Ramp])[] = [
  ["仕", plum],
  ["農", leaf],
  ["匠", sky],
  ["商", gold],
  ["軍", cinnabar],
];

export const rostrumSize = { width: 470, height: 176 };

/** A counter whose cloth says who stands behind it. */
function rostrum([, main, deep, dark]: Ramp): Part {
  const { width, height } = rostrumSize;
  const [left, right, low] = [24, width - 24, height - 26];
  const count = 13;
  const scallop = (right - left) / count;
  const hem = Array.from({ length: count }, () => `q${-scallop / 2} 17 ${-scallop} 0`).join("");
  const cloth = `M${left} 30H${right}V${low}${hem}z`;
  return make(
    width,
    height,
    oval(width / 2 + 6, height - 14, width / 2 - 22, 12, "#120608", `opacity=".5" ${blur(4)}`) +
      shape(cloth, lit(main, `${deep}@55`, dark), edge(2.4)) +
      put("translate(0 -7)", line(`M${right - 3} ${low}${hem}`, gold[1], 3)) +
      box(left, 34, right - left, 16, 0, down("#1a080890", "#1a080800")) +
      box(4, 6, width - 8, 30, 6, lit("#e09a5c", `${wood[1]}@40`, wood[2]), edge(2.6)) +
      box(10, 9, width - 20, 3, 1.5, "#ffe2b0", 'opacity=".8"'),
  );
}

function banner(sign: string, [, main, deep, dark]: Ramp): Part {
  const outline = "M12 16H84V172L48 196L12 172z";
  return make(
    100,
    210,
    put("translate(6 7)", shape(outline, "#12060a", `opacity=".5" ${blur(4)}`)) +
      shape(outline, lit(main, `${deep}@50`, dark), edge(2.4)) +
      shape("M19 22H77V168L48 187L19 168z", "none", `stroke="${gold[1]}" stroke-width="2" opacity=".85"`) +
      disc(48, 92, 32, dark, 'opacity=".5"') +
      disc(48, 92, 32, "none", `stroke="${gold[1]}" stroke-width="2.4"`) +
      letter(sign, 48, 92, 46, "#fff1c4") +
      box(3, 6, 90, 13, 5, lit(gold[0], gold[1], gold[3]), edge(2)),
  );
}

export const fame = {
  praised: inkSeal("已讚", cinnabar[2]),
  /** The stamp for a seat that the player has kept. */
  kept: inkSeal("守住", jade[2]),
  ...Object.fromEntries(
    trades.flatMap(([sign, cloth], i) => [
      [`rostrum${i + 1}`, rostrum(cloth)],
      [`trade${i + 1}`, banner(sign, cloth)],
    ]),
  ),
};
