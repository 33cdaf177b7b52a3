// Pictures for the countries of the hunt.
import { blur, disc, down, edge, line, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";
import { letter } from "../../art/volume";

const { gold, cinnabar, stone, wood } = ramps;

/** The rim of the round window through which a country is seen. */
const rim = make(
  260,
  260,
  disc(133, 136, 119, "none", `stroke="#05080c" stroke-width="20" opacity=".5" ${blur(4)}`) +
    disc(130, 130, 119, "none", 'stroke="#2b120e" stroke-width="20"') +
    disc(130, 130, 119, "none", `stroke="${gold[2]}" stroke-width="15"`) +
    disc(129, 129, 120, "none", `stroke="${gold[0]}" stroke-width="3.5"`) +
    disc(131, 131, 114, "none", `stroke="${gold[3]}" stroke-width="2.5"`),
);

const banner = ([, main, deep, dark]: Ramp, sign: string) =>
  make(
    84,
    120,
    shape("M12 8H16V118H10V8z", lit(wood[1], wood[2]), edge(2)) +
      shape("M16 14Q46 4 76 16V84L58 70L46 88L32 72L16 86z", lit(main, `${deep}@50`, dark), edge(2.4)) +
      letter(sign, 46, 42, 34, gold[0]),
  );

const seal = (scale: number) =>
  make(
    150 * scale,
    76 * scale,
    put(
      `scale(${scale}) rotate(-8 75 38)`,
      shape("M14 14H136V62H14z", down("#c8342ae8", "#9c231ee8"), 'stroke="#ffd9a8" stroke-width="4"'),
      letter("已清剿", 75, 38, 34, "#ffe9b8"),
    ),
  );

/** An arrow that flies to the right; its origin is its middle. */
const arrow = make(
  116,
  28,
  line("M10 14H92", "#2b120e", 8) +
    line("M10 14H92", wood[1], 4.5) +
    shape("M86 3L114 14L86 25L92 14z", lit("#ffffff", "#a3b1bb@50", "#5c6a76"), edge(2)) +
    shape("M4 3H28L36 14L28 25H4L12 14z", lit(cinnabar[0], cinnabar[1], cinnabar[2]), edge(2)),
);

export const huntPictures = {
  arrow,
  windowRim: rim,
  G_XB_qizhi1: banner(stone, "封"),
  G_XB_qizhi2: banner(cinnabar, "獵"),
  cleared: seal(1),
  greatSeal: seal(2.8),
};
