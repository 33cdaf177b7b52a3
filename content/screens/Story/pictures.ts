import { begonia, blur, box, disc, down, edge, glow, lit, oval, put, shape } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold, wood, paper, cinnabar, rose } = ramps;

/** A hand scroll, open between its two rods: what is spoken is written on it. */
function speech() {
  const [w, h] = [300, 260];
  const rod = (x: number) =>
    box(x - 13, 16, 26, h - 32, 3, lit(wood[0], `${wood[1]}@40`, wood[3]), edge(2)) +
    box(x - 9, 20, 4, h - 40, 2, "#ffd9a0", 'opacity=".55"') +
    [`translate(${x} 6)`, `translate(${x} ${h - 6}) scale(1 -1)`]
      .map((end) =>
        put(
          end,
          box(-10, -2, 20, 14, 4, lit(gold[0], gold[1], gold[3]), edge(1.6)),
          box(-16, 10, 32, 10, 3, lit(gold[0], gold[1], gold[2]), edge(1.6)),
        ),
      )
      .join("");
  const hem = (y: number) => box(18, y, w - 36, 13, 0, lit(cinnabar[1], cinnabar[2]));
  return make(
    w,
    h,
    box(16, 34, w - 26, h - 50, 6, "#0d0408", `opacity=".55" ${blur(6)}`) +
      box(
        18,
        26,
        w - 36,
        h - 52,
        0,
        down("#fffdf4", "#fbf0d4@50", "#eed8a8"),
        `stroke="${paper[3]}" stroke-width="1.6"`,
      ) +
      hem(26) +
      hem(h - 39) +
      box(18, 38, w - 36, 3, 0, gold[2]) +
      box(18, h - 42, w - 36, 3, 0, gold[2]) +
      box(32, 41, 14, h - 83, 0, "#8a5216", 'opacity=".16"') +
      box(w - 46, 41, 14, h - 83, 0, "#8a5216", 'opacity=".1"') +
      rod(22) +
      rod(w - 22),
    60,
  );
}

/** The speaker's name, on lacquer. */
function namePlate() {
  const [w, h] = [240, 76];
  return make(
    w,
    h,
    shape(
      begonia(8, 8, w - 16, h - 18, 11),
      "#0d0408",
      `opacity=".5" ${blur(4)} transform="translate(3 5)"`,
    ) +
      shape(
        begonia(6, 4, w - 12, h - 14, 12),
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.5"`,
      ) +
      shape(begonia(10, 8, w - 20, h - 22, 10), down("#d8503c", cinnabar[2], cinnabar[3])) +
      shape(
        begonia(14, 12, w - 28, h - 30, 8),
        "none",
        `stroke="${gold[1]}" stroke-width="1.3" opacity=".8"`,
      ),
    [40, 26, 40, 30],
  );
}

/** A blossom of five petals; it swells to tell the player to go on. */
const blossom = () =>
  [0, 72, 144, 216, 288]
    .map((turn) => put(`rotate(${turn})`, oval(0, -13, 10.5, 12, lit(rose[0], rose[1], rose[2]), edge(1.8))))
    .join("") + disc(0, 0, 6, lit(gold[0], gold[1], gold[2]), edge(1.4));

export default {
  speech: speech(),
  namePlate: namePlate(),
  /** A veil that gets darker towards the bottom, so that figure and scroll stand out before the town. */
  speechVeil: make(20, 400, box(0, 0, 20, 400, 0, down("#24103066", "#24103080@45", "#1a0a14e0"))),
  speakerLight: make(300, 300, disc(150, 150, 148, glow("#fff3d0d8", "#ffe0a078@45", "#ffd08000"))),
  goOn: make(56, 56, put("translate(28 29)", blossom())),
};
