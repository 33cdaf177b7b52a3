// What stands over the result of a fight: sun, ribbons, banners.
import { blur, disc, down, edge, glow, line, lit, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { make, type PartTable } from "./Part";
import { serif } from "./places";

const { gold, cinnabar, wood, silver } = ramps;

const SUN = 260;

function sunlight() {
  const rays = Array.from({ length: 18 }, (_, i) =>
    put(
      `translate(${SUN} ${SUN}) rotate(${i * 20 + 4})`,
      shape("M-9 -110L-34 -256H34L9 -110z", down("#ffe9a000", "#ffe9a0a0")),
    ),
  );
  const light = disc(SUN, SUN, 258, glow("#ffe08ad0", "#ffb04a70@50", "#ff9a3a00"));
  return make(2 * SUN, 2 * SUN, light + rays.join(""));
}

const sun = () =>
  make(
    330,
    330,
    disc(170, 173, 154, "#3a0f0a", `opacity=".5" ${blur(4)}`) +
      disc(165, 165, 154, lit(gold[0], gold[1], gold[2], gold[3]), edge(2.6)) +
      disc(165, 165, 140, lit("#fffbe6", "#ffdf8a@40", "#f09a3a"), `stroke="${gold[3]}" stroke-width="2.5"`),
  );

/** A wide ribbon whose ends fold back behind it, around the middle of its upper edge. */
export function ribbon(half: number, [, main, deep, dark]: Ramp, rim: Ramp): string {
  const band = (g: number) =>
    `M${-half - g} ${26 - g}Q0 ${-g} ${half + g} ${26 - g}V${102 + g}Q0 ${76 + g} ${-half - g} ${102 + g}z`;
  const tail = (side: number) =>
    put(
      `scale(${side} 1)`,
      shape(
        `M${half - 34} 52L${half + 66} 42L${half + 44} 82L${half + 70} 124L${half - 34} 122z`,
        lit(main, deep, dark),
        `stroke="${rim[2]}" stroke-width="4"`,
      ),
    );
  return [
    tail(-1),
    tail(1),
    shape(band(4), lit(rim[0], rim[1], rim[3]), edge(2)),
    shape(band(-1), lit(main, `${deep}@54`, dark)),
    shape(band(-7), "none", `stroke="${rim[1]}" stroke-width="2" opacity=".75"`),
  ].join("");
}

/** A ribbon bent like an arch, 620 wide, for letters that stand on it. */
export const arch = () =>
  shape(
    "M70 78L10 70L30 104L8 138L84 140zM550 78L610 70L590 104L612 138L536 140z",
    lit(cinnabar[1], cinnabar[2], cinnabar[3]),
    edge(2.6),
  ) +
  shape("M56 56Q310 26 564 56V138Q310 108 56 138z", lit(gold[0], gold[1], gold[2]), edge(2.6)) +
  shape("M62 62Q310 33 558 62V131Q310 102 62 131z", down("#e8503c", cinnabar[2], cinnabar[3])) +
  shape(
    "M70 69Q310 41 550 69V123Q310 95 70 123z",
    "none",
    `stroke="${gold[1]}" stroke-width="1.6" opacity=".7"`,
  );

/** The lower end of a banner that flies, and of one that is torn from fights. */
const hems = {
  whole: "L104 190L78 168L52 196L26 168L2 190z",
  torn: "L96 150L82 128L70 168L54 132L40 176L24 140L8 160z",
};

/** The banner of the merchants on its pole, whose top is at (0, 0). */
export function banner(hem: keyof typeof hems, cloth: Ramp, rim: Ramp): string {
  return [
    line("M0 -30V270", "#2b120e", 12),
    line("M0 -30V270", wood[1], 7.5),
    line("M-1.5 -28V268", wood[0], 2),
    shape("M0 -66Q13 -46 0 -30Q-13 -46 0 -66z", lit(silver[0], silver[1], silver[3]), edge(2)),
    put(
      "translate(3 0)",
      shape(`M0 0Q30 -12 56 2T104 -2${hems[hem]}`, lit(cloth[1], `${cloth[2]}@50`, cloth[3]), edge(2.4)),
      disc(52, 70, 33, "none", `stroke="${rim[1]}" stroke-width="3"`),
      serif("商", 52, 86, 46, rim[0], cloth[3], 5),
    ),
  ].join("");
}

/** A flag that the winner has planted. */
const flag = (x: number, lean: number) =>
  make(200, 360, put(`translate(${x} 74) rotate(${lean})`, banner("whole", cinnabar, gold)));

export const outcome: PartTable = {
  winnerLight: sunlight,
  winnerSun: sun,
  winnerRibbon: () => make(552, 136, put("translate(276 4)", ribbon(200, cinnabar, gold))),
  winnerFlagLeft: () => flag(84, -13),
  winnerFlagRight: () => flag(24, 9),
};
