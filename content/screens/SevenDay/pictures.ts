import { across, begonia, blur, box, disc, down, edge, glow, line, lit, oval, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold, cinnabar } = ramps;

/** One storey of the tower of days: roof, balcony, a window with the day in it. */
const storey = (state: "on" | "open" | "locked") => {
  const [w, h] = [214, 148];
  const dim = state === "locked";
  const tiles: Ramp = dim
    ? ["#7f8fc0", "#46548c", "#2c3766", "#161c3c"]
    : state === "on"
      ? ["#ffe9a6", "#f3b64a", "#c9781f", "#7a3f0c"]
      : ["#9fe0c8", "#3f9c86", "#226a60", "#0f3d3a"];
  const timber: Ramp = dim ? ["#7a6a96", "#4c4272", "#322b54", "#1a1634"] : cinnabar;
  const trim: Ramp = dim ? ["#a6a8d0", "#7074a8", "#4a4e84", "#2a2c54"] : gold;
  const window = dim
    ? down("#1c2450", "#2a3468")
    : state === "on"
      ? down("#fffdf2", "#fff3cc@50", "#ffdf96")
      : down("#fff0bc", "#ffd27c@60", "#f2a24a");
  const ribs = Array.from({ length: 15 }, (_, i) => {
    const u = (i - 7) / 7;
    return `M${107 + u * 62} 7Q${107 + u * 74} 24 ${107 + u * 100} 40`;
  }).join("");
  return make(
    w,
    h,
    (state === "on" ? oval(107, 90, 106, 62, glow("#ffe9a0d0", "#ffc04a70@55", "#ffb03a00")) : "") +
      // walls and window
      box(26, 40, 162, 92, 0, down(timber[2], timber[1], timber[2]), edge(2.2)) +
      [30, 172]
        .map((x) => box(x, 40, 12, 92, 2, across(timber[0], timber[1], timber[3]), edge(1.6)))
        .join("") +
      shape(begonia(46, 52, 122, 68, 10), lit(trim[0], trim[1], trim[2]), edge(1.6)) +
      shape(begonia(50.5, 56.5, 113, 59, 9), window) +
      (dim
        ? line(
            "M69 57V115M88 57V115M126 57V115M145 57V115M51 76H163M51 96H163",
            "#4a568c",
            1.8,
            'opacity=".5"',
          )
        : line("M58 57V115M156 57V115", "#c9803a", 1.6, 'opacity=".5"')) +
      box(26, 40, 162, 13, 0, down("#120608b0", "#12060800")) +
      // balcony
      box(12, 126, 190, 9, 3, lit(trim[0], trim[1], trim[2]), edge(1.8)) +
      box(12, 135, 190, 13, 0, down(timber[2], timber[3]), edge(1.8)) +
      Array.from({ length: 11 }, (_, i) => box(18 + i * 17.3, 137, 6, 9, 1, trim[2])).join("") +
      // roof
      shape(
        "M40 4H174Q184 26 212 34Q204 46 190 46H24Q10 46 2 34Q30 26 40 4z",
        down(tiles[0], `${tiles[1]}@34`, tiles[2]),
        edge(2.4),
      ) +
      line(ribs, tiles[3], 2, 'opacity=".5"') +
      box(34, 1, 146, 8, 4, lit(trim[0], trim[1], trim[2]), edge(1.8)) +
      line("M8 37Q60 43 107 43T206 37", trim[1], 3.4) +
      [10, 204]
        .map(
          (x) => line(`M${x} 38v9`, trim[3], 2) + disc(x, 50, 4.5, lit(trim[0], trim[1], trim[3]), edge(1.2)),
        )
        .join(""),
  );
};

/** The ornament on the topmost roof. */
const spire = () =>
  make(
    214,
    96,
    shape("M84 92Q96 66 98 56H116Q118 66 130 92z", lit(gold[0], gold[1], gold[3]), edge(2.2)) +
      [50, 38, 27]
        .map((y, i) => oval(107, y, 17 - i * 4, 6.5, lit(gold[0], gold[1], gold[3]), edge(1.8)))
        .join("") +
      disc(107, 12, 9, lit("#ffc0a0", cinnabar[1], cinnabar[2]), edge(2)) +
      disc(104, 9, 2.6, "#fff"),
  );

/** Lacquer with a gold rim, for lists that leave room for the place beside them. */
const tray = () =>
  make(
    160,
    160,
    box(8, 10, 148, 146, 14, "#05030a", `opacity=".55" ${blur(5)}`) +
      shape(
        begonia(5, 4, 150, 148, 14),
        lit(gold[0], gold[1], gold[2]),
        `stroke="${gold[3]}" stroke-width="1.4"`,
      ) +
      shape(begonia(9, 8, 142, 140, 13), down("#4a2318", "#34170f@24", "#1f0d08")) +
      shape(begonia(14, 13, 132, 130, 11), "none", `stroke="${gold[2]}" stroke-width="1.2" opacity=".5"`),
    [40, 40, 40, 40],
  );

export default {
  storey: storey("open"),
  storeyOn: storey("on"),
  storeyLocked: storey("locked"),
  spire: spire(),
  tray: tray(),
  /** Points from the chosen storey to the list. */
  pointer: make(36, 44, shape("M4 4L32 22L4 40L10 22z", lit(gold[0], gold[1], gold[2]), edge(2.2))),
};
