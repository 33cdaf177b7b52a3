// What stands over the result of a fight.
import { blur, disc, down, edge, glow, line, lit, put, shape } from "../draw";
import { ramps } from "../look";
import { make, type Part, type PartTable } from "./Part";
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

/** A wide ribbon whose ends fold back behind it. */
function ribbon() {
  const [half, x] = [200, 276];
  const band = (g: number) =>
    `M${-half - g} ${26 - g}Q0 ${-g} ${half + g} ${26 - g}V${102 + g}Q0 ${76 + g} ${-half - g} ${102 + g}z`;
  const [, main, deep, dark] = cinnabar;
  const tail = (side: number) =>
    put(
      `scale(${side} 1)`,
      shape(
        `M${half - 34} 52L${half + 66} 42L${half + 44} 82L${half + 70} 124L${half - 34} 122z`,
        lit(main, deep, dark),
        `stroke="${gold[2]}" stroke-width="4"`,
      ),
    );
  return make(
    2 * x,
    136,
    put(
      `translate(${x} 4)`,
      tail(-1),
      tail(1),
      shape(band(4), lit(gold[0], gold[1], gold[3]), edge(2)),
      shape(band(-1), lit(main, `${deep}@54`, dark)),
      shape(band(-7), "none", `stroke="${gold[1]}" stroke-width="2" opacity=".75"`),
    ),
  );
}

/** The banner of the merchants, planted by whoever has won. */
function flag(lean: number): Part {
  const cloth = "M0 0Q30 -12 56 2T104 -2L104 190L78 168L52 196L26 168L2 190z";
  return make(
    200,
    360,
    put(
      `translate(${lean < 0 ? 84 : 24} 74) rotate(${lean})`,
      line("M0 -30V270", "#2b120e", 12),
      line("M0 -30V270", wood[1], 7.5),
      line("M-1.5 -28V268", wood[0], 2),
      shape("M0 -66Q13 -46 0 -30Q-13 -46 0 -66z", lit(silver[0], silver[1], silver[3]), edge(2)),
      put(
        "translate(3 0)",
        shape(cloth, lit(cinnabar[1], `${cinnabar[2]}@50`, cinnabar[3]), edge(2.4)),
        disc(52, 70, 33, "none", `stroke="${gold[1]}" stroke-width="3"`),
        serif("商", 52, 86, 46, gold[0], cinnabar[3], 5),
      ),
    ),
  );
}

export const outcome: PartTable = {
  winnerLight: sunlight,
  winnerSun: sun,
  winnerRibbon: ribbon,
  winnerFlagLeft: () => flag(-13),
  winnerFlagRight: () => flag(9),
};
