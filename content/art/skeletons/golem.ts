import { disc, glow, line, oval, put, shape, solid } from "../draw";
import { type Ramp, ramps } from "../look";

const { stone, leaf } = ramps;
const dark: Ramp = [stone[1], stone[2], stone[3], "#2f2a26"];
const ember = "#ffb347";

const crack = (d: string) =>
  line(d, "#b8401c", 9, 'opacity=".55"') + line(d, ember, 4) + line(d, "#fff3b0", 1.6);
const moss = (d: string) => solid(d, leaf, 2.4);
const eye = (side: number) =>
  disc(42 * side, -22, 34, glow("#ffcf6ad0", "#ff8a2a00")) +
  shape(`M${14 * side} -14L${62 * side} -36L${58 * side} -8L${24 * side} -4z`, ember) +
  disc(40 * side, -19, 6, "#fff6cf");

const limbs =
  solid("M40 780L150 760L196 850L178 1030L196 1066H44L24 960z", dark, 5) +
  solid("M186 210L268 236L306 330L268 446L196 420L150 300z", stone, 5) +
  solid("M206 446L276 440L306 540L286 640L212 640L188 540z", dark, 5) +
  solid("M200 640L296 632L316 730L268 806L196 790L172 706z", stone, 5) +
  line("M214 732L220 786M246 738L248 796", stone[3], 4);

/** A man of boulders with embers inside; as tall as a person, and as wide as the picture lets him be. */
export const golem = (): string =>
  oval(0, 1062, 240, 36, "#2a150d", 'opacity=".3"') +
  limbs +
  put("scale(-1 1)", limbs) +
  solid(
    "M-170 150L-60 110L80 116L188 160L226 330L190 520L204 690L120 820L-110 826L-206 700L-186 520L-228 330z",
    stone,
    6,
  ) +
  shape("M-150 170L-60 126L70 132L20 300L-120 330z", "#ffffff", 'opacity=".22"') +
  shape("M190 520L204 690L120 820L-110 826L-60 700L100 640z", stone[3], 'opacity=".3"') +
  crack("M-40 300L10 380L-30 450L40 540L10 640M10 380L90 400L128 360M-30 450L-110 470") +
  solid("M-104 -110L-30 -150L70 -138L118 -70L112 40L60 112L-62 116L-116 36z", stone, 6) +
  shape("M-92 -98L-28 -136L40 -128L-20 -60L-96 -40z", "#ffffff", 'opacity=".25"') +
  shape("M-104 -46L-10 -28L0 -20L10 -28L106 -52L100 -26L12 -2H-12L-98 -22z", stone[3], 'opacity=".55"') +
  eye(1) +
  eye(-1) +
  line("M-46 58L-20 48L0 60L24 48L48 58", stone[3], 8) +
  moss(
    "M-112 -92Q-70 -176 0 -168Q84 -172 120 -74Q84 -104 58 -92Q34 -118 6 -98Q-26 -120 -50 -94Q-84 -112 -112 -92z",
  ) +
  moss(
    "M-250 232Q-222 176 -150 170Q-110 178 -104 214Q-130 204 -146 226Q-176 208 -196 238Q-226 222 -250 232z",
  ) +
  moss("M130 176Q200 160 262 240Q226 230 212 248Q190 220 166 232Q150 200 130 176z");
