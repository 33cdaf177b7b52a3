import { blur, disc, edge, lit, oval, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make, type Part } from "../../art/parts/Part";

const { gold, rose, paper } = ramps;
const MIDDLE = 60;

/** The cloth of each title, from the lowest to the highest. */
const cloths: readonly Material[] = ["clay", "leaf", "jade", "sky", "plum", "rose", "cinnabar"];
/** From these titles on a crest has leaves at its sides, and a crown. */
const [LEAVES, CROWN] = [3, 5];

const leaf = (side: number, turn: number) =>
  put(
    `translate(${MIDDLE} 64) scale(${side} 1) rotate(${turn})`,
    shape("M0 -54Q13 -43 0 -26Q-13 -43 0 -54z", lit(gold[0], gold[1], gold[2]), edge(1.6)),
  );

/** The crest of a title: the higher, the richer. */
export function crest(title: number): Part {
  const cloth = ramps[cloths[title - 1] ?? "clay"];
  const petals = Array.from({ length: 5 + title }, (_, i) =>
    put(
      `rotate(${(i * 360) / (5 + title)} ${MIDDLE} 64)`,
      oval(MIDDLE, 31, 13, 12, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.5"`),
    ),
  );
  return make(
    120,
    120,
    disc(MIDDLE + 3, 69, 42, "#1a0a14", `opacity=".4" ${blur(4)}`) +
      (title >= LEAVES ? [70, 92, 114].flatMap((turn) => [leaf(1, turn), leaf(-1, turn)]).join("") : "") +
      petals.join("") +
      disc(MIDDLE, 64, 33, lit(gold[0], gold[1], gold[3]), `stroke="${gold[3]}" stroke-width="1.5"`) +
      disc(MIDDLE, 64, 28.5, lit(cloth[1], cloth[2], cloth[3])) +
      put(
        `translate(${MIDDLE - 23} 41) scale(.43)`,
        motifs.plum(title > 5 ? gold : title > 2 ? paper : rose),
      ) +
      (title >= CROWN ? put(`translate(${MIDDLE - 25} -2) scale(.46)`, motifs.crown(gold)) : ""),
  );
}
