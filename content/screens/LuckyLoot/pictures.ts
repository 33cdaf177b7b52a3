import { clipped, disc, down, edge, glow, line, lit, mix, oval, put, shape } from "../../art/draw";
import { quality, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { sign } from "../../art/parts/signs";
import { lanternBig } from "../../art/places/common";
import { lotus, wishTwig } from "../../art/places/wishingPond";

const { gold, cinnabar } = ramps;

/** A ball of glass around what may be won, in the colour of its quality: dark in the middle, with a bright rim. */
function wish(level: number) {
  const [light, main, deep, dark] = quality(level);
  const middle = 107;
  return make(
    214,
    214,
    disc(middle, middle, 107, glow(`${light}00`, `${main}00@60`, `${main}90@80`, `${main}00`)) +
      disc(
        middle,
        middle,
        85,
        glow(`${mix(deep, "#10204a", 0.35)}e8`, `${mix(deep, "#10204a", 0.2)}f0@60`, main),
      ) +
      disc(middle, middle, 85, "none", `stroke="${dark}" stroke-width="9"`) +
      disc(middle, middle, 85, "none", `stroke="${lit("#ffffff", light, main)}" stroke-width="5"`),
  );
}

/** The gleam of the glass, over what is in the ball. */
const gleam = make(
  214,
  214,
  shape("M41 86A69 69 0 0 1 97 40Q69 59 57 93Q47 97 41 86z", "#ffffff", 'opacity=".5"') +
    line("M145 173A76 76 0 0 0 174 138", "#ffffff", 6, 'opacity=".6"'),
);

// --- luck: light in a ball of glass, 109 wide, whose middle is at (74, 74) ---

const R = 54.5;

const luckSeat = make(
  148,
  156,
  disc(74, 74, 74, glow("#7ff5e080", "#7ff5e000")) +
    shape("M26 112Q74 140 122 112L112 146H36z", lit(gold[0], gold[1], gold[3]), edge(2.4)) +
    shape(
      "M20 100q14 4 20 18M128 100q-14 4 -20 18",
      "none",
      `stroke="${gold[2]}" stroke-width="7" stroke-linecap="round"`,
    ) +
    disc(74, 74, R + 4, lit("#e8f6ff", "#7fa6c8", "#2a4070"), edge(2.4)) +
    disc(74, 74, R, lit("#22386a", "#101c44")),
);

const luckWater = make(
  109,
  109,
  clipped(
    "luck",
    disc(R, R, R, "#000"),
    disc(R, R, R, down("#b8fff0", "#3fd0b8@40", "#0f7f8c")),
    disc(R, R + 20, 50, glow("#e8fff880", "#e8fff800")),
  ),
);

const luckGleam = make(
  109,
  109,
  shape("M14 42A44 44 0 0 1 46 11Q30 26 24 46Q18 50 14 42z", "#ffffff", 'opacity=".7"'),
);

export default {
  XY_PP_3: wish(3),
  XY_PP_4: wish(4),
  XY_PP_5: wish(5),
  XY_PP_6: wish(6),
  wishGleam: gleam,
  luckSeat,
  luckWater,
  luckSurface: make(109, 18, oval(R, 9, 53, 8, down("#ffffff", "#c8fff4"))),
  luckGleam,
  /** Its cord is tied at (85, 40). */
  lantern: make(170, 176, lanternBig(85, 40, 0.84, 20)),
  signShop: sign("shop", cinnabar),
  lotus: make(140, 110, put("translate(70 66)", lotus)),
  wishTwig: make(220, 260, put("translate(20 -80)", wishTwig)),
};
