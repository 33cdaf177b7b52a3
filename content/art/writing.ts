import { down, put } from "./draw";
import { ramps } from "./look";
import { make } from "./parts/Part";

const { gold } = ramps;

/** Large golden writing on no ground: it stands over the rays of light. */
export const goldenWriting = (words: string) =>
  make(
    440,
    110,
    put(
      "translate(220 80)",
      `<text font-size="68" font-weight="900" text-anchor="middle" letter-spacing="8" font-family="Noto Serif TC" fill="${down("#ffffff", gold[0], gold[1], gold[2])}" stroke="#7a1d12" stroke-width="12" stroke-linejoin="round" paint-order="stroke">${words}</text>`,
    ),
  );
