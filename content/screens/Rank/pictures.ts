import { across, blur, disc, down, edge, line, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { flag } from "../../art/motifs/contests";
import { hero, lady } from "../../art/motifs/folk";
import { ingots } from "../../art/motifs/money";
import { make } from "../../art/parts/Part";
import { inked } from "../../art/volume";

const { gold, wood, clay, jade, cinnabar } = ramps;

/** What a board is about, for rows and plates. */
const sign = (body: string) => make(64, 64, put("translate(3 3) scale(.58)", inked(body)));

/** A bronze tripod with incense, for players who pay their respects. */
function tripod() {
  const bronze = ["#ffe6a0", "#d9962f", "#8a5216", "#4a2408"] as const;
  const leg = (x: number, lean: number) =>
    shape(
      `M${x - 15} 186Q${x - 13 + lean} 226 ${x - 17 + lean} 268H${x + 17 + lean}Q${x + 13 + lean} 226 ${x + 15} 186z`,
      across(bronze[1], `${bronze[2]}@60`, bronze[3]),
      edge(2.4),
    );
  const ear = (x: number) =>
    shape(
      `M${x - 19} 92V44Q${x - 19} 36 ${x - 11} 36H${x + 11}Q${x + 19} 36 ${x + 19} 44V92H${x + 7}V50H${x - 7}V92z`,
      lit(bronze[0], bronze[1], bronze[2]),
      edge(2.4),
    );
  const stick = (x: number, top: number) =>
    line(`M${x} 92V${top}`, wood[3], 6) +
    line(`M${x} 92V${top}`, cinnabar[1], 3) +
    disc(x, top, 4, "#ffb45a") +
    line(`M${x} ${top - 8}q-12 -14 0 -28t2 -30`, "#ffffff", 4, `opacity=".55" ${blur(2)}`);
  return make(
    270,
    286,
    oval(138, 270, 112, 13, "#3a0f12", `opacity=".5" ${blur(5)}`) +
      leg(135, 0) +
      [104, 135, 166].map((x, i) => stick(x, i === 1 ? 62 : 70)).join("") +
      ear(52) +
      ear(218) +
      leg(66, -6) +
      leg(204, 6) +
      shape(
        "M30 102H240Q244 186 196 204Q135 218 74 204Q26 186 30 102z",
        lit(bronze[0], `${bronze[1]}@28`, `${bronze[2]}@66`, bronze[3]),
        edge(2.6),
      ) +
      put("translate(57 122)", fretBand(156)) +
      oval(135, 166, 30, 24, lit(jade[0], jade[1], jade[3]), edge(2)) +
      oval(135, 166, 17, 13, lit(gold[0], gold[2]), edge(1.6)) +
      shape("M20 84H250Q256 96 250 108H20Q14 96 20 84z", down(gold[0], `${gold[1]}@40`, clay[2]), edge(2.4)) +
      line("M28 90H242", "#fffbe0", 2.4, 'opacity=".8"'),
  );
}

const fretBand = (width: number) =>
  Array.from({ length: Math.floor(width / 26) }, (_, i) =>
    put(`translate(${i * 26} 0)`, line("M2 20V2H22V18H8V9H15", gold[0], 2.4, 'opacity=".75"')),
  ).join("");

/** The arrow for a place that has risen or fallen. */
const arrow = (up: boolean) =>
  make(
    48,
    48,
    put(
      up ? "" : "translate(0 48) scale(1 -1)",
      shape(
        "M24 4L44 25H32V43H16V25H4z",
        lit(
          ...(up ? ([jade[0], jade[1], jade[2]] as const) : (["#ffd0b8", cinnabar[1], cinnabar[2]] as const)),
        ),
        edge(2.2),
      ),
    ),
  );

export default {
  tripod: tripod(),
  arrowUp: arrow(true),
  arrowDown: arrow(false),
  P_paihangbang_small_1: sign(ingots()),
  P_paihangbang_small_2: sign(hero()),
  P_paihangbang_small_3: sign(lady()),
  P_paihangbang_small_4: sign(flag()),
};
