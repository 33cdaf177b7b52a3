// A ladder of levels: free gains on paper, paid ones on gilded lacquer, a cord with seals between them.
import { across, begonia, blur, box, disc, down, edge, lit, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { make, type PartTable } from "./Part";

const { gold, cinnabar, wood, paper } = ramps;

/** The disc behind the number of a level: gold if the level is reached, wood if it lies ahead. */
const ladderSeat = (isReached: boolean, size = 76) =>
  make(
    size,
    size,
    put(
      `scale(${size / 76})`,
      disc(39, 42, 31, "#0d0402", `opacity=".5" ${blur(3)}`) +
        shape(
          "M38 4L52 12L66 14L67 30L73 40L65 51L62 66L47 67L38 74L28 67L13 66L11 51L3 40L9 30L10 14L24 12z",
          isReached ? lit(gold[0], gold[1], gold[2]) : lit("#d9c7a8", "#a58a66", "#6e5540"),
          `stroke="${isReached ? gold[3] : wood[3]}" stroke-width="1.6"`,
        ) +
        disc(
          38,
          39,
          23,
          isReached ? lit("#d8503c", cinnabar[2], cinnabar[3]) : lit("#6a5140", "#3c281c"),
          `stroke="${isReached ? gold[3] : wood[3]}" stroke-width="1.4"`,
        ),
    ),
  );

const ladderLine = (isReached: boolean) =>
  make(
    14,
    40,
    box(
      1,
      -4,
      12,
      48,
      0,
      isReached ? across(gold[0], gold[1], gold[2]) : across("#7a5b46", "#4a3022"),
      edge(1.6),
    ),
    [6, 8, 6, 8],
  );

function half(fill: readonly string[], rim: Ramp, thread: string) {
  const [w, h] = [120, 112];
  return make(
    w,
    h,
    box(6, 8, w - 12, h - 14, 10, "#0d0402", `opacity=".4" ${blur(3)}`) +
      shape(
        begonia(4, 3, w - 8, h - 12, 10),
        lit(rim[0], rim[1], rim[2]),
        `stroke="${rim[3]}" stroke-width="1.4"`,
      ) +
      shape(begonia(7, 6, w - 14, h - 18, 9), down(...fill)) +
      shape(
        begonia(11, 10, w - 22, h - 26, 7),
        "none",
        `stroke="${thread}" stroke-width="1.2" opacity=".55"`,
      ),
    [30, 30, 30, 34],
  );
}

export const ladder: PartTable = {
  ladderSeat: () => ladderSeat(false),
  ladderSeatOn: () => ladderSeat(true),
  levelBoard: () => ladderSeat(true, 150),
  ladderLine: () => ladderLine(false),
  ladderLineOn: () => ladderLine(true),
  halfFree: () => half(["#fffdf4", "#f8ebcb", "#efdbb0"], paper, "#b08450"),
  halfPaid: () => half(["#8c2c22", "#6a1a18", "#470d12"], gold, gold[1]),
};
