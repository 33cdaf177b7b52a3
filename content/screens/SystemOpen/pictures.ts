import { down, put } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold } = ramps;

/** Large golden writing on no ground: it stands over the rays of light. */
const title = (words: string) =>
  make(
    440,
    110,
    put(
      "translate(220 80)",
      `<text font-size="68" font-weight="700" text-anchor="middle" letter-spacing="8" font-family="Noto Sans SC" fill="${down("#ffffff", gold[0], gold[1], gold[2])}" stroke="#7a1d12" stroke-width="12" stroke-linejoin="round" paint-order="stroke">${words}</text>`,
    ),
  );

export default {
  GN_mingzi: title("新功能開啟"),
  GN_mingzi2: title("新產業開啟"),
};
